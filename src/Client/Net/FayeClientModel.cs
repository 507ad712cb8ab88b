namespace Tarvo.Model;

/// <summary>The chat server's address, and the client that is connected to it.</summary>
public sealed class FayeClientModel
{
    [Inject]
    readonly ClientSettings _settings;

    string? _host;

    public string Host => _host ?? _settings.Own.ChatHost;

    /// <summary>Null while no chat room is open.</summary>
    public Faye.Client? Client { get; private set; }

    /// <summary>The options for clients opened from now on.</summary>
    public Faye.ClientOptions Options { get; set; } = new();

    public void SetHost(string fayeHost) => _host = fayeHost;

    public Faye.Client Open()
    {
        Dispose();
        return Client = new Faye.Client(Host, Options, new Faye.Logger(Faye.Logger.LogLevel.Fatal));
    }

    public void Disconnect() => Client?.Disconnect();

    public void Dispose()
    {
        Client?.Dispose();
        Client = null;
    }
}
