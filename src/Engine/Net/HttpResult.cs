namespace Mirel.Engine;

/// <summary>How an exchange ended.</summary>
public enum HttpResult
{
    Success,

    /// <summary>No complete response: no connection, an aborted or interrupted transfer, or a timeout.</summary>
    ConnectionError,

    /// <summary>The server answered with a status of 400 or more.</summary>
    ProtocolError,

    /// <summary>The response came, but couldn't be stored.</summary>
    StorageError,
}
