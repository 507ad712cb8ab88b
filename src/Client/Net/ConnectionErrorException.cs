namespace Tarvo.Model;

/// <summary>Thrown when a server call has failed and its caller can't go on.</summary>
public sealed class ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND kind, Exception? reason = null)
    : Exception("Connection Error!", reason)
{
    public ServerConfigModel.RESPONSE_STATUS_KIND Kind { get; } = kind;

    /// <summary>
    /// Whether the player has already been told, and the cause reported. False if the call succeeded but its response can't be used.
    /// </summary>
    public bool IsTold => Kind != ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS;

    /// <summary>Whether there was no response. The server has refused nothing, and may even have done what it was asked.</summary>
    public bool IsUnanswered => Kind == ServerConfigModel.RESPONSE_STATUS_KIND.NETWORK_ERROR;
}
