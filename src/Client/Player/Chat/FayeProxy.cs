using System.Text.Json;
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The live line to one room. It mends itself, and has the model fetch what was said while nobody listened.</summary>
public sealed class FayeProxy(MessageModel model)
{
    Faye.Subscription? _subscription;
    bool _isDown;

    /// <summary>What is said now arrives by itself.</summary>
    public bool IsListening => !_isDown && _subscription is { Subscribed: true };

    /// <exception cref="UriFormatException">The chat's host is no web address.</exception>
    public void OpenChatCh(string channelName)
    {
        Log.Info($"FayeHost:{model.FayeClient.Host}");
        var client = model.FayeClient.Open();
        client.OnTrigger = OnTransport;
        _subscription = client.Subscribe(channelName, Receive, model.CatchUp);
    }

    public void CloseChatCh()
    {
        if (_subscription is not null)
            model.FayeClient.Client?.Unsubscribe(_subscription.Channel);
        model.FayeClient.Disconnect();
        model.FayeClient.Dispose();
    }

    /// <summary>A message that can't be read costs that message alone.</summary>
    void Receive(Faye.Message message)
    {
        try
        {
            model.ReceiveMessageByFaye(message.Data.Deserialize<MessageDTO>(RecordJson.Options)!);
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
