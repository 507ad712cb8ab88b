using System.Text.Json.Nodes;

namespace Tarvo.Model;

/// <summary>The live line to one room. It mends itself, and has the model fetch what was said while nobody listened.</summary>
public sealed class FayeProxy(MessageModel model)
{
    Faye.Subscription? _subscription;
    bool _isDown;

    /// <summary>What is said now arrives by itself.</summary>
    public bool IsListening => !_isDown && _subscription is { Subscribed: true };

    Faye.Client? AppClient => model.FayeClient.Client;

    public void CreateClient()
    {
        Log.Info($"FayeHost:{model.FayeClient.Host}");
        model.FayeClient.Open().OnTrigger = OnTransport;
    }

    /// <exception cref="UriFormatException">The chat's host is no web address.</exception>
    public void OpenChatCh(string channelName) => _subscription = AppClient?.Subscribe(channelName, Receive, model.CatchUp);

    /// <summary>Past the game's server, which keeps no record of it. What players say is posted instead.</summary>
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

    /// <summary>A message that can't be read costs that message alone.</summary>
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
        // A server that still knows the client confirms nothing anew.
        if (wasDown && IsListening)
            model.CatchUp();
    }
}
