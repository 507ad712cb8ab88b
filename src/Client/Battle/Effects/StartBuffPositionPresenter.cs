using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the names of a unit's new buffs, one after the other, once the ability that gives them has hit.</summary>
public sealed class StartBuffPositionPresenter : BasePresenter
{
    const int SpanMilliSec = 1000;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly SceneModel _sceneModel;

    readonly UnitHPGaugePresenter _gauge;
    readonly StartBuffPositionView _startBuffPositionView = new();
    readonly Dictionary<string, int> _awaitingDisplayIndexDic = [];
    BaseUnitModel _baseUnitModel = null!;
    BattleConfigDTO _battleConfigDTO = null!;

    /// <param name="gauge">The gauge of the same unit.</param>
    public StartBuffPositionPresenter(UnitHPGaugePresenter gauge)
    {
        _gauge = gauge;
        _startBuffPositionView.Object.Add(this);
    }

    public void Initialize(BaseUnitModel baseUnitModel, BattleConfigDTO battleConfigDTO)
    {
        (_baseUnitModel, _battleConfigDTO) = (baseUnitModel, battleConfigDTO);
        baseUnitModel
            .OnAddStartBuffInfoAddObservable.OnMainThread()
            .Subscribe(added =>
            {
                if (!SpeechBalloonPresenter.IsHidden(_baseUnitModel, _battleConfigDTO.SubPartyBuff))
                    CreateStartBuff(added.Value).Forget();
            })
            .AddTo(this);
        _sceneModel.OnCurrentWaveObservable.Skip(1).OnMainThread().Subscribe(_ => _startBuffPositionView.Clear()).AddTo(this);
        _abilityAnimationModel
            .OnAbilityAnimationInfoObservable.Where(static added => added.Value.ActiveAbilityMaster is { Special: true })
            .OnMainThread()
            .Subscribe(_ => _startBuffPositionView.FadeAway().Forget())
            .AddTo(this);
        _abilityAnimationModel
            .OnFinalAbilityAnimationInfoObservable.Skip(1)
            .OnMainThread()
            .Subscribe(final => FadeOutAtFinalBlow(final).Forget())
            .AddTo(this);
    }

    /// <summary>Hides the names, so that they don't cover the faces that their unit runs past.</summary>
    public void FadeOut() => _startBuffPositionView.FadeOut();

    protected override void OnFrame() => UpdateIcons();

    void UpdateIcons() => _gauge.ShowsBuffs = !_startBuffPositionView.IsOverIcons;

    /// <summary>Hides the names, so that they don't cover the cheering winners.</summary>
    async Task FadeOutAtFinalBlow(BattleAbilityAnimationInfo? final)
    {
        if (final is null)
            return;
        await Wait.Until(() => final.StartDamageAnimation || final.ForceEnd, Gone);
        _startBuffPositionView.FadeOut();
    }

    async Task CreateStartBuff(BuffInfo buffInfo)
    {
        if (_baseUnitModel.BuffMasterModel.GetBuffMaster(buffInfo.BuffCode) is not { } master)
            return;
        var effect = _activeAbilityMasterModel
            .GetActiveAbilityEffectMasters(buffInfo.CasterAbilityCode)
            .FirstOrDefault(row => row.Kind == master.Kind);
        var code = buffInfo.AbilityCode;
        var turn = _awaitingDisplayIndexDic[code] = _awaitingDisplayIndexDic.TryGetValue(code, out var last) ? last + 1 : 0;
        try
        {
            // One wait for everything: with more frames in between, new icons would flash before the name takes their place.
            BattleAbilityAnimationInfo? record = null;
            await Wait.Until(
                () =>
                    (record ??= _abilityAnimationModel.AbilityAnimationInfo.FirstOrDefault(r => r.ActionInfo.AbilityCode == code))
                        is { } found
                    && (found.StartDamageAnimation || found.ForceEnd)
                    && !_abilityAnimationModel.IsInterrupted(found)
                    && _awaitingDisplayIndexDic.GetValueOrDefault(code) <= turn,
                Gone
            );
            _startBuffPositionView.HasGauge = _gauge.IsView;
            _startBuffPositionView.CreateStartBuff(new BuffViewData(master, buffInfo, effect));
            // At once, since a unit that is hidden for a special ability has no frames.
            UpdateIcons();
            await Wait.Delay(SpanMilliSec, token: Gone);
        }
        finally
        {
            if (--_awaitingDisplayIndexDic[code] < 0)
                _awaitingDisplayIndexDic.Remove(code);
            _baseUnitModel.RemoveStartBuff(buffInfo);
        }
    }
}
