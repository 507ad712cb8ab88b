namespace Mirel.Engine;

/// <summary>How an exchange ended. Decided by what happened, never by the wording of a message.</summary>
public enum HttpResult
{
    Success,

    /// <summary>No complete answer: no connection, an aborted or cut transfer, or too slow.</summary>
    ConnectionError,

    /// <summary>The server answered with a status of 400 or more.</summary>
    ProtocolError,

    /// <summary>The answer came, but could not be stored.</summary>
    StorageError,
}
