using System.Globalization;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>Reports errors to the developers and shows push messages to the player, unless the service has failed to start.</summary>
public sealed class CrashReportManager
{
    [Inject]
    readonly IReportService _service;

    [Inject]
    readonly LocalNotification _localNotification;

    IDisposable? _messages;

    /// <summary>Whether the service has started or failed to.</summary>
    public bool InitializeFinished { get; private set; }
    public bool InitializeFailed { get; private set; }

    /// <param name="userId">The login id. Only its hash leaves the game, since the id alone gives access to the account.</param>
    public void initializeCrashReport(string userId) => Start(userId).Forget();

    /// <summary>Shows push messages from now on. Further calls have no effect.</summary>
    public void initializeMessaging() =>
        _messages ??= _service.Messages.Subscribe(message => MainThread.Post(() => OnMessageReceived(message)));

    public void OnMessageReceived(PushMessage message)
    {
        if (!InitializeFailed && message.Notification is var (title, body))
            _localNotification.ShowInformationNotification(title, body);
    }

    public void SendLog(string message)
    {
        if (!InitializeFailed)
            _service.Line(message);
    }

    public void SendErrorLog(Exception exception)
    {
        if (InitializeFailed || exception is OperationCanceledException)
            return;
        Log.Error(exception.ToString());
        _service.Error(exception);
    }

    /// <summary>Also reports unhandled errors, on any thread, until the result is disposed.</summary>
    public IDisposable ReportUncaught()
    {
        Log.Uncaught += Report;
        AppDomain.CurrentDomain.UnhandledException += OnFatal;
        TaskScheduler.UnobservedTaskException += OnUnobserved;
        return Disposable.Create(() =>
        {
            Log.Uncaught -= Report;
            AppDomain.CurrentDomain.UnhandledException -= OnFatal;
            TaskScheduler.UnobservedTaskException -= OnUnobserved;
        });

        void OnFatal(object sender, UnhandledExceptionEventArgs e) => Report(e.ExceptionObject as Exception);

        void OnUnobserved(object? sender, UnobservedTaskExceptionEventArgs e) => Report(e.Exception.GetBaseException());

        void Report(Exception? error)
        {
            if (error is not null && !InitializeFailed)
                _service.Error(error);
        }
    }

    public void SetKey(string key, string value)
    {
        if (!InitializeFailed)
            _service.SetKey(key, value);
    }

    public void SendPurchaseLog(string currency, string productId, double price)
    {
        if (!InitializeFailed)
            _service.Event(
                "purchase",
                new OrderedDictionary<string, string>
                {
                    ["currency"] = currency,
                    ["item_id"] = productId,
                    ["transaction_id"] = Guid.NewGuid().ToString(),
                    ["value"] = price.ToString(CultureInfo.InvariantCulture),
                }
            );
    }

    async Task Start(string userId)
    {
        try
        {
            InitializeFailed = !await _service.Start(CryptoLib.Sha256(userId));
        }
        catch (Exception error)
        {
            Log.Exception(error);
            InitializeFailed = true;
        }
        finally
        {
            InitializeFinished = true;
        }
        if (InitializeFailed)
            Log.Error("Errors can't be reported on this machine.");
    }
}
