using System.Runtime.InteropServices;
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Desktop;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Server.Files;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.View.Title;

// A start without arguments leaves the console alone: play.cmd's own closes once the game is there.
var isRead = !OperatingSystem.IsWindows() || (args.Length > 0 ? WindowsConsole.TryJoin() : WindowsConsole.IsThere);

if (Arguments.Read(args) is not { } arguments)
{
    Console.Error.WriteLine(Arguments.Help);
    return args is ["--help"] or ["-h"] ? 0 : 2;
}

if (arguments.RegisterLinks)
{
    var obstacle = LinkHandler.Register(arguments.Server);
    Tell(obstacle ?? "Browsers hand the game's links to this program now.");
    return obstacle is null ? 0 : 1;
}

NativeHeap.Prepare();
if (arguments.Server is not null)
    NativeHeap.KeepPicturesApart();
Log.Output = arguments.Log;

// What the machine lacks is told also without the developers' messages.
var complaints = arguments.Log ? null : Log.Listen(static (level, text) => _ = level > LogLevel.Info && Tell(text));

var device = ClientSettings.DeviceFolderFor(arguments.Server);
var folder = Path.Combine(UserFolders.Data, "tarvo", device);
if (arguments.Link is not null)
{
    var isHeard = InstancePipe.TrySend(folder, arguments.Link);
    if (!isHeard)
        Tell("The game isn't running, so nobody waits for this link.");
    return isHeard ? 0 : 1;
}

// What takes its time and needs no window is done while that opens.
var settings = new ClientSettings();
var drawing = Task.Run(() => arguments.Drawing ?? Enum.Parse<DrawingMode>(settings.Own.Drawing));
var storage = Task.Run(() => Storage.Open(folder, Path.Combine(UserFolders.Cache, "tarvo", "downloads", device)));
var screens = Task.Run(ClientStart.GatherScreens);
var claim = Task.Run(() => FolderClaim.TryTake(folder));
var letters = Task.Run(static () => Fonts.HasJapanese);
var painting = Task.Run(WindowIcon.Paint);
GameServer? running = null;
var server = arguments.Server is null ? Task.Run(StartServer) : null;
try
{
    using var window = new DesktopWindow("ホシハリのくに", drawing: () => drawing.GetAwaiter().GetResult());
    // The title begins under this very sky.
    window.Paint(SplashScreenView.DrawFirst);
    Log.Info("The first picture is on the screen.");

    storage.GetAwaiter().GetResult();
    using var stage = new Stage();
    stage.Shared.Use(settings);
    ClientStart.Prepare(screens.Result);
    using var reports = stage.Shared.Get<CrashReportManager>().ReportUncaught();
    using (var icon = painting.Result)
        window.SetIcon(icon);
    var links = stage.Shared.Get<QUILLONCallbackReceiver>();
    var isRunningAlready = claim.Result is null;
    settings.HasPlayedElsewhere = SystemModel.HasOtherLogin(folder);
    using var pipe = isRunningAlready ? null : InstancePipe.TryOpen(folder, Receive);
    using var sound = AudioOutput.Open();
    // Without Japanese ones the window would be full of boxes; the line that says so has been written by now.
    if (!letters.Result)
    {
        ShowUnread(Fonts.Hint);
        return 1;
    }
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);

    if (isRunningAlready)
        (settings.IsRunningAlready, settings.ServerStart) = (true, Task.FromCanceled(new(canceled: true)));
    else if (server is null)
        settings.ServerAddress = arguments.Server!.AbsoluteUri.TrimEnd('/');
    else
        settings.ServerStart = server;
    // No empty picture comes between the sky and the title.
    for (var title = ClientStart.Open(); !title.IsCompleted; )
        stage.Step(TimeSpan.Zero);
    GameLoop.Run(window, stage, drawn: () => complaints?.Dispose());
    return 0;

    void Receive(string link)
    {
        MainThread.Post(window.Raise);
        links.NativeDelegate(link);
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
    ShowUnread(error.Message);
    return 1;
}
finally
{
    await EndServer();
    // Not earlier, or the next start would take this server for one that was started alone.
    (await claim)?.Dispose();
}

async Task StartServer()
{
    if (await claim is null)
        return;
    var options = new GameServerOptions { Progress = text => settings.ServerNews = text, Painted = part => settings.ServerProgress = part };
    GameServer? own = null;
    while (own is null)
    {
        if (await AddressOfOther(options) is { } address)
        {
            settings.ServerAddress = address;
            NativeHeap.KeepPicturesApart();
            return;
        }
        try
        {
            own = await GameServer.StartAsync(options);
        }
        catch (StateFolderInUseException)
        {
            // Another was started in this very moment.
        }
    }
    settings.ServerAddress = own.Address;
    // The first time it paints its world, which may take longer than a client waits for an answer.
    await own.Get<AssetLibrary>().Catalog();
    // Nobody waits for one that paints to end: nobody plays on it yet, and it would finish its pictures first.
    running = own;
    NativeHeap.KeepPicturesApart();
    if (settings.ServerProgress > 0)
        NativeHeap.Tidy();
}

// A server that was started alone, so that others can play on it, too, tells where it answers once its world is painted. None when none runs.
async Task<string?> AddressOfOther(GameServerOptions options)
{
    for (var turn = 0; PlayerStore.IsInUse(options.StateFolder); turn++)
    {
        if (AddressIn(options.AddressFile) is { } address)
            return address;
        if (turn == 20)
            settings.ServerNews = "このパソコンのゲームサーバーを待っています…";
        await Task.Delay(TimeSpan.FromSeconds(.2));
    }
    return null;
}

static string? AddressIn(string file)
{
    try
    {
        return File.ReadAllText(file) is var text && Device.IsWebAddress(text) ? text : null;
    }
    catch (Exception error) when (error is IOException or UnauthorizedAccessException)
    {
        return null;
    }
}

async Task EndServer()
{
    try
    {
        if (running is not null)
            await running.DisposeAsync();
    }
    catch (Exception error)
    {
        Tell($"The game server failed: {error.Message}");
    }
}

// Why the game ends is told even where no console is.
void ShowUnread(string text)
{
    if (!isRead)
        DesktopWindow.ShowError("ホシハリのくに", text);
}

static bool Tell(string text)
{
    Console.Error.WriteLine(text);
    return true;
}
