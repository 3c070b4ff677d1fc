@echo off
rem Starts the game; "play check" and the like run the developer's commands.
setlocal
where dotnet >nul 2>nul || (echo Brindlemoor needs the .NET 10 SDK: https://dotnet.microsoft.com/download & exit /b 1)
set "here=%~dp0"
set "built=%here%src\Game\obj\built"
set "program=%here%src\Game\bin\Release\net10.0\Brindlemoor.Game.dll"
rem The build takes seconds to find out that nothing changed.
powershell -NoProfile -Command "$ErrorActionPreference = 'Stop'; Set-Location -LiteralPath $env:here; $null = Get-Item -LiteralPath $env:program; $built = (Get-Item -LiteralPath $env:built).LastWriteTimeUtc; $all = Get-Item src/*/*, content, Directory.* -Exclude bin, obj; if (@($all) + @($all | Get-ChildItem -Recurse) | Where-Object LastWriteTimeUtc -gt $built) { exit 1 }" >nul 2>nul
if errorlevel 1 (
    if not exist "%here%src\Game\obj" mkdir "%here%src\Game\obj"
    rem Marked before it begins: what changes meanwhile is built the next time.
    echo built> "%built%.new"
    dotnet build "%here%src\Game" -c Release -v q -nologo || exit /b 1
    move /y "%built%.new" "%built%" >nul
)
dotnet "%program%" %*
