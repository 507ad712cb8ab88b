rem What play.cmd and test.cmd share: whether the machine has what they need.
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
dotnet --version >nul && exit /b
echo The .NET 10 SDK is missing: https://dotnet.microsoft.com/download
pause
exit /b 1
