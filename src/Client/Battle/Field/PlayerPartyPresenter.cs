/*
 * Runs one party on behalf of the whole side: it forwards movement, motions and waits to the units
 * in its slots, and plays the leader's skill itself. Initialize must come first, since it fills
 * the list of units and gives each the formation. The banner is created here but isn't put below
 * this presenter, so whoever builds the screen has to place it through Banner. On the way to the
 * result, the party waits until its units have left, then takes the position and scale from which
 * they arrive again.
 */
using System.Numerics;
using Tarvo.Model.Master;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>One of the player's parties. Passes each call on to its units, and shows the leader's skill.</summary>
public sealed class PlayerPartyPresenter : BasePresenter
{
    /// <summary>The middle of the front row on the result, from the screen's lower left corner.</summary>
    static readonly Vector3 _resultWorldPosition = new(470, 365, 0);

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    readonly PARTY_INDEX _partyIndex;
    readonly PlayerPartyView _playerPartyView;
    readonly AnimatorPresenter _animatorPresenter;
    readonly AbilityAnimationPresenter _abilityAnimationPresenter = new(AbilityAnimationPresenter.KIND.PARTY);
    readonly SceneObject _battlePartyViewGO = new("Units");
    List<PlayerUnitPresenter> _playerUnitPresenters = [];
    float _resultScale;

    /// <param name="slots">Each holds a unit.</param>
    public PlayerPartyPresenter(PARTY_INDEX partyIndex, params ReadOnlySpan<SceneObject> slots)
    {
        _partyIndex = partyIndex;
        _playerPartyView = new PlayerPartyView(partyIndex);
        _animatorPresenter = new AnimatorPresenter(_playerPartyView.Animator);

        this.Put(_battlePartyViewGO.Put(slots), _abilityAnimationPresenter);
    }

    public PARTY_INDEX PartyIndex => _partyIndex;

    /// <summary>The banner with the leader's skill, in front of all units on the field.</summary>
    public PlayerPartyView Banner => _playerPartyView;

    internal void Initialize(Formation formation)
    {
        _resultScale = formation.ResultScale;
        _playerUnitPresenters = _battlePartyViewGO.GetAllInChildren<PlayerUnitPresenter>();
        foreach (var unit in _playerUnitPresenters)
        {
            // Must be set before the unit's Initialize, which asks the formation for its stand.
            unit.Formation = formation;
            unit.Initialize(_partyIndex);
        }
        // Units further down are in front.
        foreach (var slot in _battlePartyViewGO.Children.OrderByDescending(static slot => slot.Place.AnchoredPosition.Y).ToList())
            slot.SetLast();
        _abilityAnimationPresenter.Units = _playerUnitPresenters;
        _abilityAnimationPresenter.Place.LocalScale = AbilityAnimationPresenter.PartyScale;
        _abilityAnimationPresenter.Initialize((int)_partyIndex, isPlayer: true);
    }

    /// <summary>
    /// Starts the step on every unit in the same call, in the order of the list. The task ends when
    /// the last unit is done.
    /// </summary>
    Task All(Func<PlayerUnitPresenter, Task> step) => Task.WhenAll(_playerUnitPresenters.ConvertAll(unit => step(unit)));

    public Task InAnimation() => All(static unit => unit.InAnimation());

    public Task OutAnimation() => All(static unit => unit.OutAnimation());

    public Task MotionPlaying() => All(static unit => unit.MotionPlaying());

    public Task WaitDeadMotion() => All(static unit => unit.WaitDeadMotion());

    /// <param name="heard">The sounds that other parties are already playing.</param>
    public async Task PassiveAnimation(HashSet<string> heard)
    {
        // Without a leader, a code for the leader's skill or a master row for that code, the party
        // shows nothing and the task ends at once.
        var leader = _playerUnitPresenters.Find(static unit => unit.PlayerUnitModel is { LeaderFlag: true })?.PlayerUnitModel;
        if (
            leader is not { PassiveAbilityCode.Length: > 0 }
            || _passiveAbilityMasterModel.GetMaster(leader.PassiveAbilityCode) is not { } ability
        )
            return;
        // The name has to be in place before the banner starts to fade in.
        _playerPartyView.SetPassiveData(ability);
        _animatorPresenter.PlayAnimation("PassiveName");
        // Add returns true only for the first party that brings a sound. If two leaders share one,
        // the second party gets false and hands the empty name to its units.
        var se = heard.Add(ability.Se) ? ability.Se : "";
        var effects = new List<Task>();
        foreach (var unit in _playerUnitPresenters.Where(static unit => unit.IsTargetLeaderSkill))
        {
            effects.Add(unit.PassiveAnimation(ability.EffectName, se));
            // The first target takes the sound and the rest get the empty name, so three targets
            // don't play it three times over.
            se = "";
        }
        // The banner counts as one more effect. The task therefore lasts until the banner is done,
        // even if no unit is a target.
        effects.Add(Wait.Until(() => _animatorPresenter.EndState, Gone));
        await Task.WhenAll(effects);
    }

    public void PlayWinMotion() => _playerUnitPresenters.ForEach(static unit => unit.PlayWinMotion());

    public void SpecialEnd() => _playerUnitPresenters.ForEach(static unit => unit.SpecialEnd());

    public void SetCanvasesActive(bool active) => _playerUnitPresenters.ForEach(unit => unit.SetCanvasActive(active));

    /// <summary>Moves the party off the field, and gathers it where the result screen needs it.</summary>
    public async Task ResultOutAnimation()
    {
        // The party moves only once all its units have left. Changing its place earlier would
        // shift units that are still on their way.
        await All(static unit => unit.ResultOutAnimation());
        (Place.LocalPosition, Place.LocalScale) = (_resultWorldPosition, new(_resultScale, _resultScale, 1));
        foreach (var unit in _playerUnitPresenters)
            unit.MoveToResultPlace();
        // The last child is in front, and the formation puts the main party and the ace in the
        // front row of the result. The sub parties never do this, so it doesn't matter which party
        // leaves first.
        if (_partyIndex is PARTY_INDEX.MAIN or PARTY_INDEX.ACE)
            Object.SetLast();
    }

    public void ResultMoveAnimation() => _playerUnitPresenters.ForEach(static unit => unit.ResultMoveAnimation());
}
