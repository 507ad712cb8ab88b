using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The device's login: whoever has this id has the player's account, so it goes to the game server alone.</summary>
public sealed class LoginIdModel : SavableModel<LoginIdModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("uuid")]
        public string Uuid { get; set; } = "";

        /// <summary>Accounts that this device had before it took over another: there may be no other way back to them.</summary>
        [JsonPropertyName("formerUuids")]
        public List<string> FormerUuids { get; set; } = [];
    }

    /// <summary>Made when there is none; kept on the device only once a login has succeeded.</summary>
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

    /// <summary>Tells devices apart wherever the id itself must not go.</summary>
    public string PublicID => CryptoLib.Sha256(UUID);

    /// <param name="uuid">Empty forgets the login that there is, as the player wished.</param>
    /// <returns>False when the device couldn't keep it.</returns>
    public bool SetupUUID(string uuid)
    {
        if (uuid.Length > 0 && Stored.Uuid.Length > 0 && Stored.Uuid != uuid)
            Stored.FormerUuids.Add(Stored.Uuid);
        Stored.Uuid = uuid;
        return Save();
    }

    /// <summary>It matters too much to be told only once.</summary>
    protected override void TellUnsaved() => _diskNotice.Tell();
}
