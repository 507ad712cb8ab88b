@echo off
rem Runs all tests. Arguments choose some, as for ./test, which tells more.
setlocal
cd /d "%~dp0"
call tools\machine.cmd
if not %errorlevel% == 0 exit /b 1
dotnet build Tarvo.slnx -c Release -v q -nologo
if not %errorlevel% == 0 exit /b 1
tools\TestRun\bin\Release\net10.0\TestRun.exe %*
