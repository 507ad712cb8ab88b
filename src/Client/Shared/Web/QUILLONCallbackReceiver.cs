namespace Tarvo.Model;

/// <summary>Receives links that lead back into the game. Only current subscribers get them; none is kept for later.</summary>
public sealed class QUILLONCallbackReceiver
{
    public const string Scheme = "zandoro-qp://";

    readonly Signal<string> _nativeResultMessage = new();
    string _message = "";

    /// <summary>Sends whole addresses, on the main thread.</summary>
    public Observable<string> NativeResultMessage => _nativeResultMessage;

    /// <summary>The last message that was handled.</summary>
    public string PreviousMessage { get; set; } = "";

    /// <summary>Takes a link from outside, on any thread. The part after the "?" may be a credential, so it isn't logged.</summary>
    public void NativeDelegate(string resultMessage)
    {
        Log.Info($"QUILLONCallbackReceiver::NativeDelegate  : {resultMessage.Split('?')[0]}");
        MainThread.Post(() =>
        {
            _message = resultMessage;
            _nativeResultMessage.Send(resultMessage);
        });
    }

    public bool IsSamePreviousMessage(string message) => message == PreviousMessage;

    public void ResetPreviousMessage() => PreviousMessage = _message;
}
