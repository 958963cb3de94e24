@echo off
rem Builds the game where its sources changed, and starts it. Arguments go to the game.
cd /d "%~dp0"
where dotnet >nul 2>nul || (echo Please install the .NET 10 SDK. & exit /b 1)
if not exist out\game mkdir out\game

rem Fails when a source is newer than the last build, or there was none.
powershell -NoProfile -Command "$built = Get-Item out/game/.built -Force -ErrorAction Ignore; if (-not $built) { exit 1 }; $new = @(Get-Item *.props, *.targets) + @(Get-ChildItem engine, shared, client, server, content, tools/content -Recurse -File) | Where-Object { $_.LastWriteTime -gt $built.LastWriteTime -and $_.FullName -notmatch '[\\/](bin|obj)[\\/]' }; exit [int][bool]$new" || (
    type nul > out\game\.building
    rem A server that still runs for somebody ends without its program and makes room for the new one.
    if exist out\game\server\Game.Server.dll (move /y out\game\server\Game.Server.dll out\game\server\Game.Server.old >nul & del out\game\server\Game.Server.old >nul 2>nul)
    rem Models, pictures and sounds take longest, so they are made while the programs are built.
    if exist out\game\.content del out\game\.content
    echo Building the tool for models, pictures and sounds, 1 of 4
    dotnet build tools\content -c Release --nologo -v q || exit /b 1
    start "" /b cmd /c "dotnet tools\content\bin\Release\net10.0\Game.Content.dll && (echo made> out\game\.content) || (echo failed> out\game\.content)"
    echo Building the game, 2 of 4
    dotnet publish client -c Release -r win-x64 --self-contained false -p:PublishReadyToRun=true -o out\game --nologo -v q || exit /b 1
    echo Building the local server, 3 of 4
    dotnet publish server -c Release -r win-x64 --self-contained false -p:PublishReadyToRun=true -o out\game\server --nologo -v q || exit /b 1
    echo Making models, pictures and sounds, 4 of 4
    powershell -NoProfile -Command "while ((Get-Content out/game/.content -ErrorAction Ignore) -notmatch '^(made|failed)') { Start-Sleep -Milliseconds 200 }; exit [int]((Get-Content out/game/.content) -notmatch '^made')" || exit /b 1
    move /y out\game\.building out\game\.built >nul
)
out\game\Game.Client.exe %*
