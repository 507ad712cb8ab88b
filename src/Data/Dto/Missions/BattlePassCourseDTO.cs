using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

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
