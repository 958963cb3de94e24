@echo off
rem Builds the game where its sources changed, and starts it. Arguments go to the game.
setlocal
cd /d "%~dp0"
set DOTNET_CLI_UI_LANGUAGE=en
set DOTNET_NOLOGO=1
set build=tools\build\bin\Release\net10.0\Game.Build.dll

if not exist %build% goto build
dotnet %build% --check 2>nul
if %errorlevel%==0 goto start

:build
dotnet --version >nul 2>nul
if not %errorlevel%==0 echo Please install the .NET 10 SDK: https://dotnet.microsoft.com/download& goto failed
rem Two first starts at once may take each other's files here. All that follows waits for its turn.
set make=dotnet build tools\build -c Release --nologo -v q -nr:false
%make% >nul 2>nul
if %errorlevel%==0 goto made
ping -n 3 127.0.0.1 >nul
%make%
if not %errorlevel%==0 goto failed
:made
dotnet %build%
if not %errorlevel%==0 goto failed

:start
rem The program itself would miss an SDK that only PATH knows.
for %%f in (dotnet.exe) do if exist "%%~dp$PATH:fhost\fxr" set "DOTNET_ROOT=%%~dp$PATH:f"
out\game\Game.Client.exe %*
if %errorlevel%==0 exit /b

:failed
rem The window of a double click would close before anybody has read why.
pause
exit /b 1
