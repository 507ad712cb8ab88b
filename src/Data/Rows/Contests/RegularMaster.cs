/*
 * Names a piece of recurring content and derives its button and logo assets from one AssetName, so
 * "x" gives "btn_x" and "logo_x".
 */
namespace Tarvo.Data.Master;

/// <summary>Recurring content besides the quests.</summary>
public sealed class RegularMaster : Record
{
    public enum KIND
    {
        DamageChallenge = 0,
        Tower = 1,
        AllOutBattle = 2,
    }

    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public int Priority { get; init; }
    public string AssetName { get; init; } = "";
    public string AggregateAt { get; init; } = ""; // when the results are calculated
    public string AccessEndAt { get; init; } = "";
    /// <summary>
    /// Not interchangeable with RegularContentsMaster.KIND: Tower is 1 here but 11 there, and
    /// AllOutBattle 2 but 101.
    /// </summary>
    public KIND Kind { get; init; }

    public string ButtonAssetName => "btn_" + AssetName;

    public string LogoAssetName => "logo_" + AssetName;

    /// <summary>
    /// Like the access end below, a missing date counts as long past.
    /// </summary>
    public DateTime AggregateAtDateTime => AggregateAt.ToDateTime(DateTime.MinValue);

    public DateTime AccessEndAtDateTime => AccessEndAt.ToDateTime(DateTime.MinValue);
}
