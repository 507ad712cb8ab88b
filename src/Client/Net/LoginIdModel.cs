using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The device's login id. It alone gives access to the player's account, so only the game server gets it.</summary>
public sealed class LoginIdModel : SavableModel<LoginIdModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("uuid")]
        public string Uuid { get; set; } = "";

        /// <summary>The ids of accounts that this device had before it took over another. They may be the only way back to them.</summary>
        [JsonPropertyName("formerUuids")]
        public List<string> FormerUuids { get; set; } = [];
    }

    /// <summary>Created on first use, but saved only after a successful login.</summary>
    public string UUID
    {
        get
        {
            if (Stored.Uuid.Length == 0)
                Stored.Uuid = Guid.NewGuid().ToString();
            return Stored.Uuid;
        }
    }

    public IReadOnlyList<string> FormerUUIDs => Stored.FormerUuids;

    /// <summary>Identifies the device wherever the id itself mustn't be sent.</summary>
    public string PublicID => CryptoLib.Sha256(UUID);

    /// <param name="uuid">Empty to forget the current login at the player's request.</param>
    /// <returns>False if it couldn't be saved.</returns>
    public bool SetupUUID(string uuid)
    {
        if (uuid.Length > 0 && Stored.Uuid.Length > 0 && Stored.Uuid != uuid)
            Stored.FormerUuids.Add(Stored.Uuid);
        Stored.Uuid = uuid;
        return Save();
    }

    /// <summary>Warns every time, not just once, because losing the login is serious.</summary>
    protected override void TellUnsaved() => _diskNotice.Tell();
}
