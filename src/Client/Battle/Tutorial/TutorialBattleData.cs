namespace Tarvo.Model.Battle;

/// <summary>The start and the result of the recorded battle, as in the tutorial's file.</summary>
public sealed class TutorialBattleData
{
    public BattleStartDTO BattleStart { get; init; } = new();
    public BattleFinishDTO BattleFinish { get; init; } = new();
}
