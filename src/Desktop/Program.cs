using System.Runtime.InteropServices;
using Mirel.Engine;
using Tarvo.Desktop;
using Tarvo.Server;
using Tarvo.Shared;

if (Arguments.Read(args) is not { } arguments)
{
    Console.Error.WriteLine(Arguments.Help);
    return args is ["--help"] or ["-h"] ? 0 : 2;
}

Log.Output = arguments.Log;

// What the machine lacks is told also without the developers' messages.
var complaints = arguments.Log ? null : Log.Listen(static (level, text) => _ = level > LogLevel.Info && Tell(text));

// The letters are looked for while the window opens, and the server starts behind the first picture: both take their time.
var letters = Task.Run(static () => Fonts.HasJapanese);
var shown = new TaskCompletionSource();
var server = arguments.Server is null ? StartServer() : null;
try
{
    Storage.Open(Path.Combine(Storage.UsualPath("tarvo"), "client"));
    using var stage = new Stage();
    ClientStart.Prepare();
    using var window = new DesktopWindow("Tarvo");
    using var sound = AudioOutput.TryOpen();
    // Without Japanese ones the window would be full of boxes; the line that says so has been written by now.
    if (!letters.Result)
        return 1;
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);

    stage.Scenes.Active.Place(new Demonstration(Address()).Object);
    GameLoop.Run(window, stage, drawn: Shown);
    return 0;

    void Shown()
    {
        shown.SetResult();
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

async Task<GameServer> StartServer()
{
    await shown.Task;
    return await Task.Run(() => GameServer.StartAsync());
}

async Task<Uri> Address() => arguments.Server ?? new Uri((await server!).Address);

async Task EndServer()
{
    try
    {
        if (server is not null && shown.Task.IsCompleted)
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
