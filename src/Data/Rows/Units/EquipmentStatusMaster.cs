/*
 * Adds an equipment code, a level and experience to the stats inherited from StatusMaster, and
 * looks up a single stat by type through a chain that ends in the switch of GetStatusInteger.
 */
namespace Tarvo.Data.Master;

/// <summary>A piece of equipment at one level.</summary>
public sealed class EquipmentStatusMaster : StatusMaster
{
    public string EquipmentCode { get; init; } = "";
    public int Level { get; init; }
    public int Exp { get; init; }

    /// <summary>Returns one of the stats; 0 for any other type.</summary>
    public int GetStatusInteger(StatusType.TYPE type) =>
        type switch
        {
            StatusType.TYPE.Hp => Hp,
            StatusType.TYPE.Mp => Mp,
            StatusType.TYPE.Offense => Offense,
            StatusType.TYPE.DefenseRatio => DefenseRatio,
            StatusType.TYPE.Intellect => Intellect,
            StatusType.TYPE.Agility => Agility,
            StatusType.TYPE.CriticalRatio => CriticalRatio,
            StatusType.TYPE.CriticalDamageRatio => CriticalDamageRatio,
            _ => 0,
        };

    public decimal GetStatus(StatusType.TYPE type) => GetStatusInteger(type);

    /// <summary>
    /// The cast back loses nothing, because GetStatus only widens an int to decimal; an unlisted
    /// type gives 0 here too.
    /// </summary>
    public int GetDisplayStatus(StatusType.TYPE type) => (int)GetStatus(type);
}
