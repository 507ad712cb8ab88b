namespace Tarvo.Server.State;

/// <summary>Who may act as this player. Secrets are kept as digests: the file alone opens no account.</summary>
public sealed class AccountSection
{
    /// <summary>Digests of the ids of the devices tied to the player.</summary>
    public List<string> Devices { get; set; } = [];

    /// <summary>Digests of the newest login tokens, the last one at the end.</summary>
    public List<string> Tokens { get; set; } = [];

    public DateTimeOffset CreatedAt { get; set; }
    public DateTimeOffset LastLoginAt { get; set; }

    /// <summary>The version of the master tables that the last login brought.</summary>
    public long MasterVersion { get; set; }

    /// <summary>The account service that the player linked; empty for none.</summary>
    public string LinkedTo { get; set; } = "";
    public bool IsLinked => LinkedTo.Length > 0;

    /// <summary>Digest of the words that bring the account to another device.</summary>
    public string TransferCode { get; set; } = "";
}
