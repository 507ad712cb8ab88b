/*
 * Gathers the models that injection fills in, so that they can be passed as one argument;
 * BattleEventHandler reads CoreModel and SceneModel while it is being constructed, so injection
 * must have happened before then.
 */
namespace Tarvo.Model.Battle;

/// <summary>All models of a battle, for its scene and for the server's messages.</summary>
public sealed class Models
{
    [Inject]
    public CoreModel CoreModel { get; private set; }

    [Inject]
    public SceneModel SceneModel { get; private set; }

    [Inject]
    public ReconnectModel ReconnectModel { get; private set; }

    [Inject]
    public PlayerPartyModel PlayerPartyModel { get; private set; }

    [Inject]
    public EnemyPartyModel EnemyPartyModel { get; private set; }

    [Inject]
    public SealPoolModel SealPoolModel { get; private set; }

    [Inject]
    public AbilityAnimationModel AbilityAnimationModel { get; private set; }

    [Inject]
    public SpecialAbilityPointModel SpecialAbilityPointModel { get; private set; }
}
