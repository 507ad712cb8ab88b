using System.Runtime.InteropServices;
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Desktop;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Shared;
using Tarvo.View.Title;

const string name = "ホシハリのくに";

// Without arguments, don't join the console: that of play.cmd closes once the game is running.
var hasConsole = !OperatingSystem.IsWindows() || (args.Length > 0 ? WindowsConsole.TryJoin() : WindowsConsole.IsThere);

if (Arguments.Read(args) is not { } arguments)
{
    Console.Error.WriteLine(Arguments.Help);
    return args is ["--help"] or ["-h"] ? 0 : 2;
}

if (arguments.RegisterLinks)
{
    var obstacle = LinkHandler.Register(arguments.Server);
    Console.Error.WriteLine(obstacle ?? "Browsers hand the game's links to this program now.");
    return obstacle is null ? 0 : 1;
}

var device = ClientSettings.DeviceFolderFor(arguments.Server);
var folder = Path.Combine(UserFolders.Data, "tarvo", device);
if (arguments.Link is not null)
{
    if (InstancePipe.TrySend(folder, arguments.Link))
        return 0;
    Console.Error.WriteLine("The game isn't running, so nobody waits for this link.");
    return 1;
}

NativeHeap.Prepare();
Log.Output = arguments.Log;

// Report what the machine lacks, even without the developers' messages.
var complaints = arguments.Log ? null : Log.Listen(Complain);

// Do everything that takes time and needs no window while the window opens.
var settings = new ClientSettings();
var drawing = Task.Run(() =>
{
    // Read both settings files now, even if an argument says how to draw: a mistake in them ends the game with a message.
    _ = settings.Shared;
    var usual = Enum.Parse<DrawingMode>(settings.Own.Drawing, ignoreCase: true);
    return arguments.Drawing ?? usual;
});
var storage = Task.Run(() => Storage.Open(folder, Path.Combine(UserFolders.Cache, "tarvo", "downloads", device)));
var screens = Task.Run(ClientStart.GatherScreens);
var claim = Task.Run(() => FolderClaim.TryTake(folder));
var hasLetters = Task.Run(static () => Fonts.HasJapanese);
var icon = Task.Run(WindowIcon.Paint);

// After the window has closed, these end in reverse order. The claim lasts longest: without it, the next start would take this game's
// server for a separate one.
using var release = Disposable.Create(() => claim.Result?.Dispose());
await using var server = new OwnServer(settings);

// Filled once there is a stage. They outlast the window, so that the error that ends the game is reported, too.
using var reports = new SerialDisposable();

if (arguments.Server is null)
{
    // If the game is running already, this start only says so, and needs no server.
    settings.ServerStart = Task.Run(async () =>
    {
        if (await claim is not null)
            await server.Start();
    });
}
else
{
    settings.ServerAddress = arguments.Server.AbsoluteUri.TrimEnd('/');
    NativeHeap.KeepPicturesApart();
}

try
{
    // Don't await anything here: only the thread that opened the window can use it.
    using var window = new DesktopWindow(name, drawing: () => drawing.GetAwaiter().GetResult());
    // The title begins with the same sky.
    window.Paint(SplashScreenView.DrawFirst);
    Log.Info("The first picture is on the screen.");

    storage.GetAwaiter().GetResult();
    using var stage = new Stage();
    stage.Shared.Use(settings);
    ClientStart.Prepare(screens.Result);
    reports.Disposable = stage.Shared.Get<CrashReportManager>().ReportUncaught();
    using (var image = icon.Result)
        window.SetIcon(image);
    settings.IsRunningAlready = claim.Result is null;
    settings.HasPlayedElsewhere = SystemModel.HasOtherLogin(folder);
    var links = stage.Shared.Get<QUILLONCallbackReceiver>();
    using var pipe = settings.IsRunningAlready ? null : InstancePipe.TryOpen(folder, Receive);
    using var sound = AudioOutput.Open();
    // Without Japanese fonts, the window would be full of boxes. The message that says so has been written by now.
    if (!hasLetters.Result)
    {
        ShowUnread(Fonts.Hint);
        return 1;
    }
    using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
    using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);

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
    Console.Error.WriteLine(
        error is InvalidOperationException or InvalidDataException or IOException or UnauthorizedAccessException
            ? error.Message
            : error.ToString()
    );
    ShowUnread(error.Message);
    return 1;
}

static void Complain(LogLevel level, string text)
{
    if (level > LogLevel.Info)
        Console.Error.WriteLine(text);
}

// Shows why the game ends if there is no console to read it in.
void ShowUnread(string text)
{
    if (!hasConsole)
        DesktopWindow.ShowError(name, text);
}
