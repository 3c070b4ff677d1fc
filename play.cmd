@echo off
rem Starts the game; "play check" and the like run the developer's commands.
setlocal
set "here=%~dp0"
set "built=%here%src\Game\obj\built"
set "program=%here%src\Game\bin\Release\net10.0\Brindlemoor.Game.dll"
rem The build takes seconds to find out that nothing changed.
powershell -NoProfile -Command "$ErrorActionPreference = 'Stop'; Set-Location -LiteralPath $env:here; $null = Get-Item -LiteralPath $env:program; $built = (Get-Item -LiteralPath $env:built).LastWriteTimeUtc; $all = @(Get-Item src/*/*, Directory.* -Exclude bin, obj) + @(Get-Item content); if ($all + @($all | Where-Object PSIsContainer | Get-ChildItem -Recurse) | Where-Object LastWriteTimeUtc -gt $built) { exit 1 }" >nul 2>nul
if errorlevel 1 call :build
if errorlevel 1 (
    rem After a double click the window would close before anybody has read why.
    if "%~1"=="" pause
    exit /b 1
)
dotnet "%program%" %*
exit /b %errorlevel%

:build
dotnet --list-sdks 2>nul | findstr /r "^[1-9][0-9]\." >nul
if errorlevel 1 (
    echo Brindlemoor needs the .NET 10 SDK: https://dotnet.microsoft.com/download
    exit /b 1
)
if not exist "%here%src\Game\obj" mkdir "%here%src\Game\obj"
rem Marked before it begins: what changes meanwhile is built the next time.
echo built> "%built%.new"
if not exist "%program%" echo Building the game. The first time takes a minute or two. 1>&2
dotnet build "%here%src\Game" -c Release -v q -nologo
if errorlevel 1 exit /b 1
move /y "%built%.new" "%built%" >nul
exit /b 0
