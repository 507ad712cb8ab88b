namespace Tarvo.Model.Battle;

/// <summary>Leads a new player through the recorded battle: stops it, explains, and lets it go on.</summary>
public interface ITutorialBattleGuide
{
    TutorialEnum.BATTLE_STATE BattleState { get; }

    /// <summary>The battle has come to the next thing that needs words; after the result, to what follows the battle.</summary>
    void Next();
}
