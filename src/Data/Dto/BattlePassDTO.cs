using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>How far the player has come in a battle pass.</summary>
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

/// <summary>One course of a pass.</summary>
public sealed class BattlePassCourseDTO : Record
{
    public long Id { get; set; }
    public string BattlePassCourseCode { get; set; } = "";

    /// <summary>Rewards are taken up to this level; those above it wait.</summary>
    public int ReceivedLevel { get; set; }
    public BattlePassCourseMaster? BattlePassCourseMaster { get; private set; }

    public void SetMaster(BattlePassCourseMaster? master) => BattlePassCourseMaster = master;
}

/// <summary>Mission rewards that wait on the top of the battle pass.</summary>
public sealed class BattlePassTopDTO : Record
{
    public int MissionRewardReceivableCount { get; init; }
}
