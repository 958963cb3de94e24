@echo off
rem Builds the game where its sources changed, and starts it. Arguments go to the game.
cd /d "%~dp0"
where dotnet >nul 2>nul || (echo Please install the .NET 10 SDK. & exit /b 1)
echo Building the game (1 of 3)
dotnet publish client -c Release -r win-x64 --self-contained false -p:PublishReadyToRun=true -o out\game --nologo -v q || exit /b 1
echo Building the local server (2 of 3)
dotnet publish server -c Release -r win-x64 --self-contained false -p:PublishReadyToRun=true -o out\game\server --nologo -v q || exit /b 1
echo Making models, pictures and sounds (3 of 3)
dotnet run -c Release --project tools\content || exit /b 1
out\game\Game.Client.exe %*
