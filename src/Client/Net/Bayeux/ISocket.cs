namespace Faye;

/// <summary>One line to the server, from its opening to its end. It is never opened again.</summary>
public interface ISocket
{
    event Action Opened;
    event Action<string> Received;

    /// <summary>It broke, was closed by the server, or never opened. May come more than once.</summary>
    event Action<string> Ended;

    void Connect();

    void Send(string text);

    /// <summary>What was sent before still goes out.</summary>
    void Close();
}
