rem Shared by play.cmd and test.cmd: checks whether the machine has what they need.
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
rem With the wrong version of the SDK, this ends with a negative number, which "if errorlevel" takes for success.
dotnet --version >nul 2>nul
if %errorlevel% == 0 goto found
rem Windows may find another program's "dotnet" first, which has no SDK, or none if this console was opened before the installation.
set "PATH=%ProgramFiles%\dotnet;%PATH%"
dotnet --version >nul
if %errorlevel% == 0 goto found
echo The .NET 10 SDK is missing: https://dotnet.microsoft.com/download
pause
exit /b 1
:found
rem Programs look for .NET where it is installed for all users, but it may be in a folder of the player's own.
for %%i in (dotnet.exe) do if exist "%%~dp$PATH:ihost\fxr" set "DOTNET_ROOT=%%~dp$PATH:i"
exit /b 0
