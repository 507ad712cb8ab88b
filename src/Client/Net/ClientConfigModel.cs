namespace Tarvo.Model;

/// <summary>The platform that the client reports to the server.</summary>
public sealed class ClientConfigModel
{
    public enum OS_TYPE
    {
        EDITOR,
        IOS,
        ANDROID,
        BRANDOCK_APPS,
    }

    /// <summary>The server doesn't know desktops, and serves them this platform's content.</summary>
    public OS_TYPE OSType => OS_TYPE.ANDROID;
}
