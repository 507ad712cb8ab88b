namespace Faye;

/// <summary>The channels over which the protocol speaks about itself.</summary>
public static class Channel
{
    public const string HANDSHAKE = "/meta/handshake";
    public const string CONNECT = "/meta/connect";
    public const string SUBSCRIBE = "/meta/subscribe";
    public const string UNSUBSCRIBE = "/meta/unsubscribe";
    public const string DISCONNECT = "/meta/disconnect";
}
