namespace Tarvo.Server.State;

/// <summary>Who may log in as this player. Secrets are stored as digests: the file alone opens no account.</summary>
public sealed class AccountSection
{
    /// <summary>Digests of the ids of the player's devices.</summary>
    public List<string> Devices { get; set; } = [];

    /// <summary>Digests of the latest login tokens, newest last.</summary>
    public List<string> Tokens { get; set; } = [];

    public DateTimeOffset CreatedAt { get; set; }
    public DateTimeOffset LastLoginAt { get; set; }

    /// <summary>The version of the master tables at the last login.</summary>
    public long MasterVersion { get; set; }

    /// <summary>The account service that the player linked; empty for none.</summary>
    public string LinkedTo { get; set; } = "";
    public bool IsLinked => LinkedTo.Length > 0;

    /// <summary>Digest of the code that moves the account to another device.</summary>
    public string TransferCode { get; set; } = "";
}
