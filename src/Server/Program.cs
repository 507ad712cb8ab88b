using System.Net.Sockets;
using System.Runtime.InteropServices;
using Mirel.Engine;
using Tarvo.Server;
using Tarvo.Server.Files;

if (OperatingSystem.IsWindows())
    WindowsConsole.TryJoin();
NativeHeap.Prepare();
var options = new GameServerOptions { Url = "http://127.0.0.1:5080" };
for (var i = 0; i < args.Length; i += 2)
{
    var value = i + 1 < args.Length ? args[i + 1] : "";
    switch (args[i])
    {
        case "--urls" when value.Split(';').All(IsAddress):
            options.Url = value;
            break;
        case "--state" when value.Length > 0:
            options.StateFolder = value;
            break;
        case "--maintenance" when Maintenance.TryParse(value, out var maintenance):
            options.Maintenance = maintenance;
            break;
        default:
            Console.Error.WriteLine(
                "Usage: Tarvo.Server [--urls http://127.0.0.1:5080] [--state FOLDER]\n"
                    + "                    [--maintenance 2026-12-28T02:00/2026-12-28T06:00]"
            );
            return 2;
    }
}

try
{
    var hasPainted = false;
    options.Painted = _ => hasPainted = true;
    await using var server = await GameServer.StartAsync(options);
    // Publish the address only once the world is painted: earlier clients would wait too long.
    await server.Get<AssetLibrary>().Catalog();
    var stopped = new TaskCompletionSource();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
    await File.WriteAllTextAsync(options.AddressFile, server.Address);
    var addresses = string.Join(" and ", server.AddressesFor(Environment.MachineName));
    Console.WriteLine($"The game server answers at {addresses}. Players: {options.StateFolder}");
    if (hasPainted)
    {
        // Painting leaves more than a gigabyte, and a rented machine may have no more. Pictures are freed only after their finalizers.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        NativeHeap.Tidy();
    }
    await stopped.Task;
    // Stopping may take a while, and a game that starts meanwhile mustn't call this server.
    File.Delete(options.AddressFile);
    return 0;

    void Stop(PosixSignalContext signal)
    {
        signal.Cancel = true;
        stopped.TrySetResult();
    }
}
catch (Exception exception)
    when ((exception is AggregateException several ? several.InnerExceptions[0] : exception) is var cause
        && cause is IOException or UnauthorizedAccessException or SocketException or InvalidOperationException or InvalidDataException
    )
{
    Console.Error.WriteLine(cause is SocketException ? $"{options.Url}: {cause.Message}" : cause.Message);
    return 1;
}

static bool IsAddress(string url)
{
    try
    {
        // A mistyped port counts as part of the host name, and for an unknown host name a server listens to the whole world.
        return BindingAddress.Parse(url) is { Scheme: "http", PathBase: "", Port: >= 0 and <= ushort.MaxValue, Host: var host }
            && (host is "*" or "+" || Uri.CheckHostName(host) != UriHostNameType.Unknown);
    }
    catch (FormatException)
    {
        return false;
    }
}
