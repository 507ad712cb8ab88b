/*
 * Pairs an owned background with its master row, which must be attached through SetMaster after
 * loading.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A home background that the player owns.</summary>
public sealed class HomeBackgroundDTO : Record
{
    public long Id { get; set; }
    public long PlayerId { get; set; }
    public string HomeBackgroundCode { get; set; } = "";

    /// <summary>
    /// Declared non-null but null until SetMaster is called; using its members earlier throws a
    /// NullReferenceException.
    /// </summary>
    public HomeBackgroundMaster Master { get; private set; } = null!;

    public void SetMaster(HomeBackgroundMaster master) => Master = master;
}
