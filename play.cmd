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
dotnet run --project tools\build -c Release
if not %errorlevel%==0 goto failed

:start
rem The program itself would miss an SDK that only PATH knows.
for %%f in (dotnet.exe) do set "DOTNET_ROOT=%%~dp$PATH:f"
out\game\Game.Client.exe %*
if %errorlevel%==0 exit /b

:failed
rem The window of a double click would close before anybody has read why.
pause
exit /b 1
