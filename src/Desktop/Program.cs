using System.Runtime.InteropServices;
using Mirel.Engine;
using Tarvo.Desktop;
using Tarvo.Server;

if (Arguments.Read(args) is not { } arguments)
{
    Console.Error.WriteLine(Arguments.Help);
    return args is ["--help"] or ["-h"] ? 0 : 2;
}

Log.Output = arguments.Log;

// What the machine lacks is told also without the developers' messages.
var complaints = arguments.Log ? null : Log.Listen(static (level, text) => _ = level > LogLevel.Info && Tell(text));

// Without Japanese letters the window would be full of boxes; the line that says so has been written by now.
if (!Fonts.HasJapanese)
    return 1;

var server = arguments.Server is null ? Task.Run(() => GameServer.StartAsync()) : null;
try
{
    Storage.Open(Path.Combine(Storage.UsualPath("tarvo"), "client"));
    using var stage = new Stage();
    using var window = new DesktopWindow("Tarvo");
    using var sound = AudioOutput.TryOpen();
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);

    stage.Scenes.Active.Place(new Demonstration(Address()).Object);
    GameLoop.Run(window, stage, drawn: Shown);
    return 0;

    void Shown()
    {
        complaints?.Dispose();
        Log.Info("The first picture is on the screen.");
    }

    void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        window.Quit();
    }
}
catch (Exception error) when (error is InvalidOperationException or IOException or UnauthorizedAccessException)
{
    Tell(error.Message);
    return 1;
}
finally
{
    await EndServer();
}

async Task<Uri> Address() => arguments.Server ?? new Uri((await server!).Address);

async Task EndServer()
{
    try
    {
        if (server is not null)
            await (await server).DisposeAsync();
    }
    catch (Exception error)
    {
        Tell($"The game server failed: {error.Message}");
    }
}

static bool Tell(string text)
{
    Console.Error.WriteLine(text);
    return true;
}
