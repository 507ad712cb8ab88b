rem What play.cmd and test.cmd share: sees whether the machine has what they need.
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
rem With another SDK than the one that is needed it ends with a number below zero, which "if errorlevel" takes for success.
dotnet --version >nul 2>nul
if %errorlevel% == 0 goto found
rem Another program's "dotnet", which has no SDK, may be found first, and a console that is older than the SDK doesn't find it at all.
set "PATH=%ProgramFiles%\dotnet;%PATH%"
dotnet --version >nul
if %errorlevel% == 0 goto found
echo The .NET 10 SDK is missing: https://dotnet.microsoft.com/download
pause
exit /b 1
:found
rem Programs look for .NET where it is installed for all, but it may lie in a folder of the player's own.
for %%i in (dotnet.exe) do if exist "%%~dp$PATH:ihost\fxr" set "DOTNET_ROOT=%%~dp$PATH:i"
exit /b 0
