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

// Without arguments, don't join the console: that of play.cmd closes once the game is running.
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

// Report what the machine lacks, even without the developers' messages.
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

// Do everything that takes time and needs no window while the window opens.
var settings = new ClientSettings();
var drawing = Task.Run(() => arguments.Drawing ?? Enum.Parse<DrawingMode>(settings.Own.Drawing, ignoreCase: true));
var storage = Task.Run(() => Storage.Open(folder, Path.Combine(UserFolders.Cache, "tarvo", "downloads", device)));
var screens = Task.Run(ClientStart.GatherScreens);
var claim = Task.Run(() => FolderClaim.TryTake(folder));
var letters = Task.Run(static () => Fonts.HasJapanese);
var painting = Task.Run(WindowIcon.Paint);
GameServer? running = null;

// Disposed after the window, so that the error that ends the game is reported, too.
IDisposable? reports = null;
var server = arguments.Server is null ? Task.Run(StartServer) : null;
try
{
    using var window = new DesktopWindow("ホシハリのくに", drawing: () => drawing.GetAwaiter().GetResult());
    // The title begins with the same sky.
    window.Paint(SplashScreenView.DrawFirst);
    Log.Info("The first picture is on the screen.");

    storage.GetAwaiter().GetResult();
    using var stage = new Stage();
    stage.Shared.Use(settings);
    ClientStart.Prepare(screens.Result);
    reports = stage.Shared.Get<CrashReportManager>().ReportUncaught();
    using (var icon = painting.Result)
        window.SetIcon(icon);
    var links = stage.Shared.Get<QUILLONCallbackReceiver>();
    var isRunningAlready = claim.Result is null;
    settings.HasPlayedElsewhere = SystemModel.HasOtherLogin(folder);
    using var pipe = isRunningAlready ? null : InstancePipe.TryOpen(folder, Receive);
    using var sound = AudioOutput.Open();
    // Without Japanese fonts, the window would be full of boxes. The message that says so has been written by now.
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
    // Finish the title first, so that no empty frame appears between the sky and the title.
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
catch (Exception error)
{
    complaints?.Dispose();
    Log.Exception(error);
    Tell(
        error is InvalidOperationException or InvalidDataException or IOException or UnauthorizedAccessException
            ? error.Message
            : error.ToString()
    );
    ShowUnread(error.Message);
    return 1;
}
finally
{
    reports?.Dispose();
    await EndServer();
    // Not earlier, or the next start would take this server for one that was started separately.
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
            // Another server was started at the same moment.
        }
    }
    settings.ServerAddress = own.Address;
    // The first time, the server paints its pictures, which may take longer than a client waits for a response.
    await own.Get<AssetLibrary>().Catalog();
    // Don't let EndServer wait for a server that is still painting: nobody plays on it yet, and it would finish its pictures first.
    running = own;
    NativeHeap.KeepPicturesApart();
    if (settings.ServerProgress > 0)
        NativeHeap.Tidy();
}

// Returns the address of a server started separately, for other players too, once its pictures are painted; null if none is running.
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

// Shows why the game ends if there is no console to read it in.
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
