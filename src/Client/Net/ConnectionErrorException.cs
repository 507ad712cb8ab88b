namespace Tarvo.Model;

/// <summary>A call to the server did not succeed, and what asked for it can't go on.</summary>
public sealed class ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND kind, Exception? reason = null)
    : Exception("Connection Error!", reason)
{
    public ServerConfigModel.RESPONSE_STATUS_KIND Kind { get; } = kind;

    /// <summary>
    /// The player has been told, and what broke the call is reported by itself. Otherwise it was a success, but its answer can't be used.
    /// </summary>
    public bool IsTold => Kind != ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS;

    /// <summary>The server has refused nothing, and may even have done what it was asked: there was no answer.</summary>
    public bool IsUnanswered => Kind == ServerConfigModel.RESPONSE_STATUS_KIND.NETWORK_ERROR;
}
