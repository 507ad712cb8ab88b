/*
 * Feeds the balloons of one unit from two sources: ability records name the ability in use, and
 * stance changes name the one being prepared. A null stance or a displayed HP of 0 hides the
 * current balloon. Initialize has to come first, since it stores the unit and settings that the
 * handlers read and makes the subscriptions.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows which ability a unit uses, and which one an enemy is preparing.</summary>
public sealed class SpeechBalloonPresenter : BasePresenter
{
    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    readonly SpeechBalloonView _speechBalloonView;
    BaseUnitModel _unitModel = null!;
    BattleConfigDTO _battleConfigDTO = null!;

    public SpeechBalloonPresenter(bool hangsDown) => (_speechBalloonView = new(hangsDown)).Object.Add(this);

    public void Initialize(BaseUnitModel unitModel, BattleConfigDTO battleConfigDTO)
    {
        (_unitModel, _battleConfigDTO) = (unitModel, battleConfigDTO);
        _speechBalloonView.Initialize();
        // Skips the first stance delivered, so only later ones open or close a balloon.
        unitModel.OnStanceInfoObservable.Skip(1).OnMainThread().Subscribe(OnStanceInfo).AddTo(this);
        _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(OnAbilityAnimationInfo).AddTo(this);
        // A fallen unit has nothing more to say.
        unitModel
            .OnDisplayHPObservable.Where(static hp => hp == 0)
            .OnMainThread()
            .Subscribe(_ => _speechBalloonView.SetActiveSpeechBallon(false))
            .AddTo(this);
    }

    public void SetActiveView(bool isActive) => _speechBalloonView.SetActiveView(isActive);

    /// <summary>Whether the unit belongs to a sub party and the player has hidden the texts of those.</summary>
    internal static bool IsHidden(BaseUnitModel unit, bool showsSubParties) =>
        !showsSubParties && unit is PlayerUnitModel { PartyIndex: not (PARTY_INDEX.MAIN or PARTY_INDEX.ACE) };

    void OnAbilityAnimationInfo(ListAdd<BattleAbilityAnimationInfo> added)
    {
        var record = added.Value;
        // A record without an actor gives null here and fails the comparison. Special abilities
        // and those with an empty name get no balloon either. The 0 passed below asks the view for
        // its usual time.
        if (
            record.ActionInfo.Actor?.BattleIndex == _unitModel.BattleIndex
            && !IsHidden(_unitModel, _battleConfigDTO.SubPartyAbilityBalloon)
            && record.ActiveAbilityMaster is { Special: false, Name.Length: > 0 } ability
        )
            _speechBalloonView.SetText(ability.Name, 0, ability.Code);
    }

    void OnStanceInfo(StanceInfo? stance)
    {
        // A null stance closes the balloon, but a stance whose code has no ability leaves it as it
        // is.
        if (stance is null)
            _speechBalloonView.SetActiveSpeechBallon(false);
        else if (_abilityAnimationModel.GetActiveAbilityMaster(stance.AbilityCode) is { } ability)
            _speechBalloonView.SetAbilityVoice(ability);
    }
}
