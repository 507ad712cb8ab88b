namespace Faye;

/// <summary>A connection to the server. Once it has ended, it isn't reopened.</summary>
public interface ISocket
{
    event Action Opened;
    event Action<string> Received;

    /// <summary>Raised when the connection broke, was closed by the server, or couldn't be opened. May be raised more than once.</summary>
    event Action<string> Ended;

    void Connect();

    void Send(string text);

    /// <summary>Closes the connection after everything sent so far has gone out.</summary>
    void Close();
}
