namespace Tarvo.Model;

/// <summary>What the client tells the server of its machine.</summary>
public sealed class ClientConfigModel
{
    public enum OS_TYPE
    {
        EDITOR,
        IOS,
        ANDROID,
        BRANDOCK_APPS,
    }

    /// <summary>The server knows no desktop; it serves this kind's content.</summary>
    public OS_TYPE OSType => OS_TYPE.ANDROID;
}
