using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A shop that is open to the player.</summary>
public sealed class ShopDTO : Record
{
    public string Code { get; set; } = "";

    [JsonPropertyName("expire_at")]
    public string ExpireAtText { get; set; } = "";

    public bool HaveFreeItem { get; set; }

    /// <summary>Null if the shop doesn't close.</summary>
    [JsonIgnore]
    public DateTime? ExpireAt { get; private set; }

    public ShopMaster ShopMaster { get; private set; } = null!;

    public override void OnAfterDeserialize() => ExpireAt = ExpireAtText.ToOptionalDateTime();

    public void SetMaster(ShopMaster master) => ShopMaster = master;
}
