using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The player's progress in a battle pass.</summary>
public sealed class BattlePassDTO : Record
{
    public long Id { get; set; }
    public string BattlePassCode { get; set; } = "";
    public int Level { get; set; }
    public int Exp { get; set; }
    public int WeeklyExp { get; set; }

    /// <summary>The courses that the player has.</summary>
    public IReadOnlyList<BattlePassCourseDTO> BattlePassCourses { get; set; } = [];
    public BattlePassMaster? BattlePassMaster { get; private set; }

    public void SetMaster(BattlePassMaster? master) => BattlePassMaster = master;
}
