rem What play.cmd and test.cmd share: sees whether the machine has what they need.
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
dotnet --version >nul
if not errorlevel 1 exit /b 0
echo The .NET 10 SDK is missing: https://dotnet.microsoft.com/download
pause
exit /b 1
