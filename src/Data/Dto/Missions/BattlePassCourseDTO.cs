using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The player's progress in one course of a pass.</summary>
public sealed class BattlePassCourseDTO : Record
{
    public long Id { get; set; }
    public string BattlePassCourseCode { get; set; } = "";

    /// <summary>The highest level whose reward has been claimed.</summary>
    public int ReceivedLevel { get; set; }
    public BattlePassCourseMaster? BattlePassCourseMaster { get; private set; }

    public void SetMaster(BattlePassCourseMaster? master) => BattlePassCourseMaster = master;
}
