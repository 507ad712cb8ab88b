namespace Tarvo.Model;

/// <summary>Tracks failures of the client's own steps at startup. Each has a code, which the player sees and the developers get.</summary>
public sealed class ClientErrorHandlingModel
{
    [Inject]
    readonly CrashReportManager _crashReports;
    CancellationTokenSource? _cancellationTokenSource;

    /// <summary>Whether a step has failed whose code has yet to be shown and reported.</summary>
    public bool ProcessFailed { get; private set; }
    public string ClientErrorCode { get; private set; } = "";

    /// <summary>Whether a failed server call counts as a failure of the client's step, until <see cref="ResetErrorStatus"/>.</summary>
    public bool AsClientError { get; private set; }

    public void SetAsClientError() => AsClientError = true;

    public void SetReason(int category, int branchNumber) => ClientErrorCode = ClientErrorEnum.GetErrorCode(category, branchNumber);

    public void SetProcessFailed() => ProcessFailed = true;

    public void SetProcessFailedAndReason(int category, int branchNumber)
    {
        SetProcessFailed();
        SetReason(category, branchNumber);
    }

    public void ResetErrorStatus() => (ProcessFailed, ClientErrorCode, AsClientError) = (false, "", false);

    /// <summary>The error code to append to a dialog's message; empty if there is none.</summary>
    public string GetClientErrorCode() => ProcessFailed && ClientErrorCode.Length > 0 ? $"\n(CE{ClientErrorCode})" : "";

    public void SendClientErrorToCrashReport()
    {
        if (ClientErrorCode.Length > 0)
            Report((_cancellationTokenSource ??= new()).Token).Forget();
    }

    public void CancelSendLogToCrashReport()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource?.Dispose();
        _cancellationTokenSource = null;
    }

    async Task Report(CancellationToken token)
    {
        await Wait.Until(() => _crashReports.InitializeFinished, token);
        _crashReports.SendErrorLog(new InvalidOperationException("CE: " + ClientErrorCode));
        ResetErrorStatus();
    }
}
