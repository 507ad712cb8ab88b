@echo off
rem Runs all tests. Arguments select some, as for ./test, which describes them.
setlocal
cd /d "%~dp0"
call tools\machine.cmd
if not %errorlevel% == 0 exit /b 1
dotnet build Tarvo.slnx -c Release -v q -nologo
if %errorlevel% == 0 tools\TestRun\bin\Release\net10.0\TestRun.exe %*
set result=%errorlevel%
rem After a double click, the window would close before the results can be read.
if "%~1" == "" pause
exit /b %result%
