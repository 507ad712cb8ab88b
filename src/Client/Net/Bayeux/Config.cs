namespace Faye;

/// <summary>The client's offer in the handshake.</summary>
public static class Config
{
    public const string BAYEUX_VERSION = "1.0";
    public const string CONNECTION_TYPE = "websocket";
    public const string MANDATORY_CONNECTION_TYPES = $"[\"{CONNECTION_TYPE}\"]";
}
