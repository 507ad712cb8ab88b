/*
 * Takes one unit of the player from its arrival on the field to its celebration on the result.
 * Initialize finds the unit by party and slot name and starts creating its figure; AssetLoaded
 * then looks up the effects, the gauge and the ace's aura, and InAnimation waits for the loading
 * to finish. Arrival, departure and the move onto the result let Prepare choose a path from the
 * master rows. The end runs in a fixed order: ResultOutAnimation, MoveToResultPlace,
 * ResultMoveAnimation, and Celebrate when the last path is nearly over.
 */
using System.Numerics;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>A slot in one of the player's parties, with its unit. An empty slot does nothing.</summary>
public sealed class PlayerUnitPresenter() : BaseUnitPresenter(new UnitView(), FighterPaths.OfPlayer())
{
    /// <summary>
    /// Speeds in the master rows are percentages: 150 plays a path at 1.5 times its speed.
    /// </summary>
    const float HUNDRED_FRACTION = 100;

    /// <summary>The longest wait for a unit to fall, including the hit before it. Some falls are never shown.</summary>
    const double LongestFallSeconds = 3;

    [Inject]
    readonly PlayerPartyModel _battlePartyModel;

    [Inject]
    readonly UnitBattleInAnimationMasterModel _unitBattleInAnimationMasterModel;

    [Inject]
    readonly UnitBattleOutAnimationMasterModel _unitBattleOutAnimationMasterModel;

    [Inject]
    readonly UnitBattleResultAnimationMasterModel _unitBattleResultAnimationMasterModel;

    PARTY_INDEX _partyIndex;
    POSITION_INDEX _partyPositionIndex;
    /// <summary>
    /// Looked up only for the ace, so it stays null in the other parties.
    /// </summary>
    AceEffectView? _aceEffectView;

    /// <summary>Set it before the unit is initialised.</summary>
    internal Formation Formation { private get; set; } = null!;

    /// <summary>
    /// Null in an empty slot, and until Initialize has found the unit.
    /// </summary>
    public PlayerUnitModel? PlayerUnitModel => _baseUnitModel as PlayerUnitModel;
    public bool IsTargetLeaderSkill => PlayerUnitModel?.IsTargetLeaderSkill ?? false;

    public void Initialize(PARTY_INDEX partyIndex)
    {
        _partyIndex = partyIndex;
        // Cleared before loading starts, so that InAnimation waits for this figure and not for an
        // earlier one.
        _motionPlaying = _isPoison = _isLoaded = false;
        // Must come before CreateUnitSD, which looks the unit up by party and position.
        SetPositionIndex();
        CreateUnitSD();
    }

    /// <summary>Gathers the unit with all others around one point, at the same size.</summary>
    public void MoveToResultPlace()
    {
        // With the slot itself at zero, the offsets from the formation count from the same point
        // for every unit.
        Object.Parent!.Place.LocalPosition = default;
        if (PlayerUnitModel is not { } unit)
            return;
        _unitView.Place.AnchoredPosition = Formation.OnResult(unit);
        // Cancels the size that the unit had on the field: at size 1.6 the scale becomes 0.625,
        // and their product is 1. Only the party's scale is left to decide how large the unit
        // appears.
        _unitView.Place.LocalScale = new Vector3(1 / _unitView.Size, 1 / _unitView.Size, 1);
    }

    void SetPositionIndex()
    {
        var slot = Object.Parent!.Name;
        // The ace needs no slot name. Otherwise the first matching part of the name decides, and a
        // name that matches nothing keeps the index as it was.
        _partyPositionIndex =
            _partyIndex == PARTY_INDEX.ACE ? POSITION_INDEX.ACE
            : slot.Contains("Front") ? POSITION_INDEX.FRONT
            : slot.Contains("CenterOne") ? POSITION_INDEX.CENTER_ONE
            : slot.Contains("CenterTwo") ? POSITION_INDEX.CENTER_TWO
            : slot.Contains("Back") ? POSITION_INDEX.BACK
            : _partyPositionIndex;
    }

    void CreateUnitSD()
    {
        if (_battlePartyModel.GetUnit(_partyIndex, _partyPositionIndex) is not { } unit)
            return;
        // Must be set before SetDisposable, which subscribes to this model and relies on it being
        // there.
        _baseUnitModel = unit;
        SetDisposable();
        TakeStand(Formation.Of(unit));
        _unitView.IsCrowded = Formation.IsCrowded;
        CreateUnitSD(unit.BattleSDName, "", unit.UnitMaster?.FormChangeVariationList);
    }

    protected override void SetDisposable()
    {
        base.SetDisposable();
        // Notices are moved to the main thread before the handler starts effects, and the
        // subscription is tied to this presenter.
        PlayerUnitModel!
            .OnPlayingLinkPassiveAbilityMastersObservable.OnMainThread()
            .Subscribe(OnPlayingLinkPassiveAbilityMasters)
            .AddTo(this);
    }

    protected override void AssetLoaded(bool assetLoaded)
    {
        base.AssetLoaded(assetLoaded);
        // After a failed load the lookups below are skipped. Effects, gauge and aura can therefore
        // be null, and code that uses them has to allow for it.
        if (!assetLoaded || PlayerUnitModel is not { } unit)
            return;
        _abilityAnimationPresenter = Find<AbilityAnimationPresenter>();
        _abilityAnimationPresenter?.Initialize(unit.BattleIndex, isPlayer: true, _audioMixerGroup);
        if (_partyIndex == PARTY_INDEX.ACE)
        {
            _aceEffectView = Find<AceEffectView>();
            _aceEffectView?.Initialize();
        }
        _unitHPGaugePresenter = Find<UnitHPGaugePresenter>();
        // The faces already show the HP of the main party and the ace.
        var isView = IsAllOutBattle || _partyIndex is PARTY_INDEX.SUB_ONE or PARTY_INDEX.SUB_TWO;
        _unitHPGaugePresenter?.Initialize(unit, isView, 0);
    }

    // --- movement

    public async Task InAnimation()
    {
        if (_baseUnitModel is null || !_unitView.IsActive)
            return;
        // Without this wait, the unit could spend its whole arrival before its figure is there.
        await Wait.Until(() => _isLoaded, Gone);
        await Move(_unitBattleInAnimationMasterModel.GetUnitBattleInAnimationMasters(UnitCode), FighterPaths.MoveIn);
        _aceEffectView?.StartAceEffect();
    }

    public async Task OutAnimation()
    {
        if (_baseUnitModel is null || !_unitView.IsActive)
            return;
        Find<StartBuffPositionPresenter>()?.FadeOut();
        await Move(_unitBattleOutAnimationMasterModel.GetUnitBattleOutAnimationMasters(UnitCode), FighterPaths.MoveOut);
    }

    string? UnitCode => PlayerUnitModel?.BattlePlayerUnitDTO.UnitCode;

    async Task Move(IReadOnlyList<UnitBattleAnimationMaster>? ways, string usualWay)
    {
        var way = await Prepare(ways, usualWay);
        await PlayMoveAnimation(way);
        // Prepare may have changed the speed for this path. Left as it is, it would also apply to
        // whatever the animator plays next.
        _animatorPresenter.SetAnimatorSpeed(1);
    }

    /// <summary>Picks one of the unit's paths at random, with its speed and delay. A unit without any takes the default one.</summary>
    async Task<string> Prepare(IReadOnlyList<UnitBattleAnimationMaster>? ways, string usualWay)
    {
        if (ways is not { Count: > 0 })
            return usualWay;
        var random = Stage.Current.Random;
        var way = ways[random.Next(ways.Count)];
        // The upper limit of Next is exclusive, hence the + 1. Max covers rows whose maximum is
        // below their minimum: 200 and 0 become Next(200, 201), which gives 200.
        var delay = random.Next(way.DelayMin, Math.Max(way.DelayMin, way.DelayMax) + 1);
        var speed = random.Next(way.SpeedMin, Math.Max(way.SpeedMin, way.SpeedMax) + 1);
        // A speed of zero or less counts as normal speed, so a row can't stop the unit on its way.
        _animatorPresenter.SetAnimatorSpeed(speed > 0 ? speed / HUNDRED_FRACTION : 1);
        await Wait.Delay(delay, token: Gone);
        // A row may name a path that the animator doesn't have. The unit then takes the default
        // one, still with the speed and delay of the row.
        return _animator.Has(way.Name) ? way.Name : usualWay;
    }

    // --- passive abilities

    public async Task PassiveAnimation(string effectName, string passiveAbilitySEName)
    {
        if (IsTargetLeaderSkill && _abilityAnimationPresenter is { } effects)
            await effects.PlayPassiveAbilityAnimation(effectName, passiveAbilitySEName);
    }

    void OnPlayingLinkPassiveAbilityMasters(ListAdd<PassiveAbilityMaster> added) => PlayLinqPassiveAbility(added.Value).Forget();

    async Task PlayLinqPassiveAbility(PassiveAbilityMaster linkPassiveAbilityMaster)
    {
        var se = PlayerUnitModel!.IsPlayLinkSkillSound ? linkPassiveAbilityMaster.Se : "";
        // Removed before the effect plays, and also if the unit has no effects to play it with, so
        // the entry doesn't stay in the model.
        PlayerUnitModel.RemovePlayingLinkPassiveAbilityMasters(linkPassiveAbilityMaster);
        if (_abilityAnimationPresenter is { } effects)
            await effects.PlayPassiveAbilityAnimation(linkPassiveAbilityMaster.EffectName, se);
    }

    // --- the end

    public async Task WaitDeadMotion()
    {
        var left = LongestFallSeconds;
        // Ends when the unit is alive, its view is inactive or the time is used up. An empty slot
        // doesn't match the pattern and ends at once. The time only runs while a fallen unit is
        // still visible, because the earlier conditions are checked first.
        await Wait.While(() => _baseUnitModel is { IsAlive: false } && _unitView.IsActive && (left -= Time.Delta) > 0, Gone);
    }

    public void PlayWinMotion()
    {
        if (_baseUnitModel is null || !_unitView.IsActive)
            return;
        // Set before the motion starts, since the motion's callback clears it. The other way
        // round, a motion that ended at once would leave it set.
        _motionPlaying = true;
        _unitView.PlayMotion(GetMotionName("win"), isLoop: false, isAfterWait: false, () => _motionPlaying = false);
    }

    public void SetCanvasActive(bool isActive)
    {
        if (_baseUnitModel is not null && _unitView.IsActive)
            _unitView.SetCanvasActive(isActive);
    }

    public async Task ResultOutAnimation()
    {
        // Unlike the steps on the field, this doesn't ask whether the view is active: units that
        // are hidden by now take part in the result as well.
        if (_baseUnitModel is null)
            return;
        _aceEffectView?.StopAceEffect();
        _animatorPresenter.PlayAnimation(FighterPaths.ResultOut);
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
    }

    public void ResultMoveAnimation() => MoveToResult().Forget();

    async Task MoveToResult()
    {
        if (_baseUnitModel is null)
            return;
        // Prepare may wait for the delay of the row. Until it returns, the unit stays as it was,
        // and only then is it made visible.
        var way = await Prepare(_unitBattleResultAnimationMasterModel.GetUnitBattleResultAnimationMasters(UnitCode), FighterPaths.ResultIn);
        // A unit whose fall was never shown celebrates with the others, and mustn't fall among them.
        CancelDeadTimer();
        // Must come before SetCanvasActive, which ignores a unit whose view is inactive. The calls
        // after it remove what the unit would otherwise bring along from the field.
        _unitView.SetActive(true);
        _unitView.PlayAuraEffect(false);
        _unitView.DestroyAllEffect();
        SetCanvasActive(false);
        PlayResultMoveAnimation(way);
    }

    /// <summary>Called at the end of the path to the result screen. Units that have lost an all-out battle get there too.</summary>
    void Celebrate()
    {
        // Only a dialog whose IsWin is false means a loss. If no dialog is found among the
        // parents, null doesn't match the pattern and the unit celebrates.
        var isWin = Object.GetInParents<BattleResultModalPresenter>() is not { IsWin: false };
        _unitView.PlayMotion(GetMotionName(isWin ? "win" : "face_sorrow"), isLoop: true, isAfterWait: false);
    }
}
