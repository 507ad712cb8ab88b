@echo off
rem Runs all tests. Arguments choose some, as for ./test, which tells more.
setlocal
cd /d "%~dp0"
call tools\machine.cmd || exit /b
dotnet build Tarvo.slnx -c Release -v q -nologo || exit /b
tools\TestRun\bin\Release\net10.0\TestRun.exe %*
