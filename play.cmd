@echo off
rem Starts the game. "play.cmd --help" lists its options.
setlocal
cd /d "%~dp0"
rem Opened inside a ZIP, this file is the only one that Explorer extracts. And Windows can't make a network folder the current one.
if not exist tools\machine.cmd (
    echo The rest of the game isn't here. If this is a ZIP, extract all of it first.
    echo If this is a network folder, copy the game to a drive of this machine.
    pause
    exit /b 1
)
call tools\machine.cmd
if not %errorlevel% == 0 exit /b 1
rem A build can't replace files of a game that is running, perhaps in another account, nor files that this account can't write to.
rem Appending nothing to the program finds that out, and Windows says what the problem is.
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
rem Without arguments, this window closes once the game has started. With some, it stays open for the game's output.
if "%~1" == "" (start "" out\game\Tarvo.exe) else out\game\Tarvo.exe %*
