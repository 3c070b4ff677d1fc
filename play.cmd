@echo off
rem Starts the game; "play check" and the like run the developer's commands.
where dotnet >nul 2>nul || (echo Brindlemoor needs the .NET 10 SDK: https://dotnet.microsoft.com/download & exit /b 1)
dotnet run --project "%~dp0src\Game" -c Release -- %*
