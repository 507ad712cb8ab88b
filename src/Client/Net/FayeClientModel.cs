using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>Where the chat is.</summary>
public sealed class FayeClientModel
{
    [Inject]
    readonly ClientSettings _settings;
    string? _host;

    public string Host => _host ?? _settings.Own.ChatHost;

    public void SetHost(string fayeHost) => _host = fayeHost;
}
