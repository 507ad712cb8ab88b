/*
 * Ties one icon to one ability of a unit. Initialize binds both and subscribes to the remaining
 * time, so that the status is read again from the unit with each tick, and to transformations,
 * which swap the ability. The row's presenter selects and uses the icon by its area number.
 * Release ends the subscriptions, and Initialize may follow it to bind another unit.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.Enum.Battle.SpecialAbilityEnum;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows whether a special ability is ready, or what is missing, and uses it.</summary>
public sealed class SpecialAbilityIconPresenter : BasePresenter
{
    const int THOUSAND_FRACTION = 1000;
    const int TEN_FRACTION = 10;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly SpecialAbilityIconView _specialAbilityIconView;
    PlayerUnitModel? _playerUnitModel;
    BattleActiveAbilityDTO? _specialAbility;
    CompositeDisposable? _disposable;

    public SpecialAbilityIconPresenter(SpecialAbilityIconView view, int area)
    {
        (_specialAbilityIconView, SpecialAbilityArea) = (view, area);
        view.Object.Add(this);
    }

    /// <summary>
    /// The place in the row, counted from 1, so that the 0 for "no place" matches no icon.
    /// </summary>
    public int SpecialAbilityArea { get; }

    /// <summary>
    /// None until Initialize has set both the unit and the ability, so an unbound icon is never
    /// available.
    /// </summary>
    STATUS Status =>
        _playerUnitModel is { } unit && _specialAbility is { } ability ? unit.GetSpecialAbilityStatus(ability.Code) : STATUS.None;

    public bool IsAvailableSpecialAbility => Status == STATUS.Available;

    public void Initialize(PlayerUnitModel playerUnitModel, BattleActiveAbilityDTO specialAbility)
    {
        (_playerUnitModel, _specialAbility) = (playerUnitModel, specialAbility);
        // Drops the subscriptions to the previous unit, whose transformations would otherwise
        // still change this icon.
        _disposable?.Dispose();
        _disposable =
        [
            _sceneModel.CurrentRemainingMilliSecObservable.OnMainThread().Subscribe(_ => UpdateStatus()),
            playerUnitModel.OnTransformAbilitiesObservable.OnMainThread().Subscribe(OnTransformAbilities),
        ];
        _specialAbilityIconView.CreateSpecialAbilityIcon(specialAbility.IconName);
    }

    void UpdateStatus()
    {
        var status = Status;
        // Both divisions drop the remainder: a cost of 250 points shows as 25 percent, and 12999
        // milliseconds left show as 12 seconds. Other statuses have no number.
        var number = status switch
        {
            STATUS.BPDeficiency => _specialAbility!.ActiveAbilityMaster.ReduceSpecialPoint / TEN_FRACTION,
            STATUS.CTDeficiency => _specialAbility!.LeftMsec / THOUSAND_FRACTION,
            _ => 0,
        };
        _specialAbilityIconView.UpdateButtonStatus(status, number);
    }

    void OnTransformAbilities((string Before, string After) change)
    {
        // Reacts only if the ability shown here is the one that changes, and if the unit has an
        // ability with the new group code; otherwise the icon keeps its ability.
        if (
            change.Before.Length == 0
            || change.Before != _specialAbility?.GroupCode
            || _playerUnitModel!.BattlePlayerUnitDTO.SpecialAbilities.FirstOrDefault(ability => ability.GroupCode == change.After)
                is not { } changed
        )
            return;
        _specialAbility = changed;
        _specialAbilityIconView.CreateSpecialAbilityIcon(changed.IconName);
        // Shows the new ability's status now instead of at the next tick.
        UpdateStatus();
    }

    /// <summary>
    /// An ability that isn't ready never glows, even with the pointer on it.
    /// </summary>
    public void AreaSelect(bool isSelect) => _specialAbilityIconView.SetActiveSelectiveObject(isSelect && IsAvailableSpecialAbility);

    /// <summary>Uses the ability, unless the player's last command is still being sent.</summary>
    public async Task UseSpecialAbility()
    {
        _specialAbilityIconView.SetActiveSelectiveObject(false);
        if (!IsAvailableSpecialAbility || _playerPartyModel.NowCallingSpecialAbilityCMD)
            return;
        // The flag lies in the party's model, which the icons share, so one command in progress
        // holds back the other abilities too.
        _playerPartyModel.SetNowCallingSpecialAbilityCMD(true);
        try
        {
            await _playerUnitModel!.UseSpecialAbility(_specialAbility!.Code, isManual: true);
        }
        finally
        {
            // Runs even if the command fails or is cancelled; otherwise the flag would stay set
            // and block further use.
            _playerPartyModel.SetNowCallingSpecialAbilityCMD(false);
        }
    }

    public void Release() => _disposable?.Dispose();
}
