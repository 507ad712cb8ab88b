namespace Tarvo.Model.Battle;

/// <summary>Leads a new player through the recorded battle: pauses it, explains, and lets it continue.</summary>
public interface ITutorialBattleGuide
{
    TutorialEnum.BATTLE_STATE BattleState { get; }

    /// <summary>Called when the battle has reached the next point to explain, and after the result.</summary>
    void Next();
}
