using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A picture that the player can send.</summary>
public sealed class StampDTO : Record
{
    public string Code { get; set; } = "";

    /// <summary>Whether the player hasn't seen it yet.</summary>
    public bool IsNew { get; set; }
    public StampMaster? Master { get; private set; }

    public void SetMaster(StampMaster? master) => Master = master;

    public void HideNew() => IsNew = false;
}
