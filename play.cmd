@echo off
rem Starts the game. "play.cmd --help" tells what it understands.
setlocal
cd /d "%~dp0"
rem Explorer takes this file alone out of a ZIP, and Windows can't make a network folder the current one.
if not exist tools\machine.cmd (
    echo The rest of the game isn't here. If this is a ZIP, extract all of it first.
    echo If this is a network folder, copy the game to a drive of this machine.
    pause
    exit /b 1
)
call tools\machine.cmd
if not %errorlevel% == 0 exit /b 1
rem A build can't replace the files of a game that is open, perhaps in another account, or that only others may write to.
rem Opening the program to add nothing shows that, and Windows tells what stands in the way.
set free=yes
if exist out\game\Tarvo.exe (
    set free=
    >>out\game\Tarvo.exe set free=yes
) else (
    echo Building the game; the first time takes a while.
)
if not defined free (
    echo So the game starts as it was last built.
    goto start
)
dotnet publish src\Desktop -c Release -v q -nologo -p:PublishDir=..\..\out\game\
if not %errorlevel% == 0 (
    pause
    exit /b 1
)
:start
rem This window closes once the game is there, unless somebody is to read what the game says.
if "%~1" == "" (start "" out\game\Tarvo.exe) else out\game\Tarvo.exe %*
