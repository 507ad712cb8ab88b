using System.Text.Json.Nodes;

namespace Tarvo.Model;

/// <summary>The live connection to one room. It reconnects by itself, and then has the model fetch the missed messages.</summary>
public sealed class FayeProxy(MessageModel model)
{
    Faye.Subscription? _subscription;
    bool _isDown;

    /// <summary>Whether new messages arrive by push.</summary>
    public bool IsListening => !_isDown && _subscription is { Subscribed: true };

    Faye.Client? AppClient => model.FayeClient.Client;

    public void CreateClient()
    {
        Log.Info($"FayeHost:{model.FayeClient.Host}");
        model.FayeClient.Open().OnTrigger = OnTransport;
    }

    /// <exception cref="UriFormatException">The chat's host isn't a web address.</exception>
    public void OpenChatCh(string channelName) => _subscription = AppClient?.Subscribe(channelName, Receive, model.CatchUp);

    /// <summary>Sends a message past the game server, which doesn't record it. Players' own messages are posted there instead.</summary>
    public void Publish(string channelName, JsonNode message) => AppClient?.Publish(channelName, message);

    public void CloseChatCh()
    {
        if (_subscription is not null)
            AppClient?.Unsubscribe(_subscription.Channel);
        Dispose();
    }

    public void Disconnect() => model.FayeClient.Disconnect();

    public void Dispose()
    {
        Disconnect();
        model.FayeClient.Dispose();
    }

    /// <summary>Skips a message that can't be read.</summary>
    void Receive(Faye.Message message)
    {
        try
        {
            model.ReceiveMessageByFaye(new ChatHandlerMessage(message).MessageDTO);
        }
        catch (Exception error)
        {
            model.CrashReports.SendErrorLog(error);
            Log.Exception(error);
        }
    }

    void OnTransport(string eventName)
    {
        var wasDown = _isDown;
        _isDown = eventName == Faye.Client.TransportDown;
        if (_isDown)
        {
            Log.Error("Faye: CONNECTION:DOWN");
            return;
        }
        Log.Info("Faye: CONNECTION:UP");
        // A server that still knows the client doesn't confirm the subscription again, so nothing else would catch up.
        if (wasDown && IsListening)
            model.CatchUp();
    }
}
