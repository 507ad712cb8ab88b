namespace Tarvo.Model.Battle;

/// <summary>How the recorded battle begins and ends, as the tutorial's file has it.</summary>
public sealed class TutorialBattleData
{
    public BattleStartDTO BattleStart { get; init; } = new();
    public BattleFinishDTO BattleFinish { get; init; } = new();
}
