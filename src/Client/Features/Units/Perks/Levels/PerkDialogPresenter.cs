/*
 * Shows a unit's perk levels and starts what can be done with them. PerkDialogModel supplies the
 * unit's id, so it must be set up before the dialog opens. OnUpdateUnitDTO copies the models'
 * state into the fields and redraws everything, once on opening and again at each server change,
 * which also drops level steps that were only previewed. A grant leads through the catalyst dialog
 * to an animation request on SceneModel, and that request closes this dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PerkGrant;
using Tarvo.Shared;
using Tarvo.View;
using LevelState = Tarvo.Data.DTO.PerkLevelDTO.LEVEL_STATE;

namespace Tarvo.Presenter;

/// <summary>Raises a unit's perk level, grants it a perk for each level that it has reached, and resets its perks.</summary>
public sealed partial class PerkDialogPresenter : BaseDialogPresenter<PerkDialogView>
{
    /// <summary>
    /// Key under which the constructor registers the reset message and OnClickResetPerkButton finds
    /// it again.
    /// </summary>
    const string PerkResetMessage = "PERK_RESET_MESSAGE";
    const string NothingToGrant = "付与上限に達しています";

    static readonly ObjectTemplate _catalystDialog = ObjectTemplate.Of<PerkTableItemSelectDialogPresenter>();
    static readonly ObjectTemplate _selectDialog = ObjectTemplate.Of<PerkSelectDialogPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkDialogModel _perkDialogModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    readonly ContentListViewModel _perkListModel = new(ObjectTemplate.Of<UnitPerkStatusCellPresenter>());
    UnitDTO _selectedUnit = new();

    /// <summary>The highest perk level that the unit's special ability allows now, and the highest that it can ever allow.</summary>
    int _limitLevel,
        _maxLevel;

    public PerkDialogPresenter() =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = PerkResetMessage,
                TitleText = "天啓のリセット",
                MessageText = "このユニットの天啓をすべて外します。\n天啓Lvはそのままですが、\n使った触媒は戻りません。",
                Buttons = ButtonMode.CANCEL | ButtonMode.DECIDE,
                DecButtonLabel = "外す",
            }
        );

    /// <summary>
    /// Looked up anew at each access, so it follows the model. It is null for a unit without perk
    /// data; PerkLevels then reads as empty and the badge gets index -1.
    /// </summary>
    PerkGrantUnitDTO? PartyEntry => _perkGrantModel.GetDtoUnitData(_selectedUnit.Id);
    List<PerkLevelDTO> PerkLevels => PartyEntry?.PerkLevels ?? [];
    /// <summary>
    /// A level that is still being selected doesn't count, so a draw without a decision doesn't
    /// enable the reset.
    /// </summary>
    bool HasConfirmedPerk => PerkLevels.Exists(static level => level.State == LevelState.Confirmed);

    public override void Initialize(DialogData? data)
    {
        _selectedUnit = _unitModel.GetUnitByID(_perkDialogModel.SelectedUnitID)
            ?? throw new InvalidOperationException($"The player has no unit {_perkDialogModel.SelectedUnitID}.");
        _view.Initialize(_selectedUnit.UnitMaster);
        _view.PerkList.Initialize(_perkListModel);
        _view.Badge.Initialize(BadgePresenter.BadgeType.Perk_Grant_Select, $"{PartyEntry?.Index ?? -1}");
        // Comes after the list has been given its model, because the refresh updates the list's
        // rows.
        OnUpdateUnitDTO();

        // This stream and the next two belong to injected models, which may outlive the dialog.
        // AddTo(this) ends the subscriptions with it.
        _unitModel.ServerChangedObservable.Subscribe(_ => OnUpdateUnitDTO()).AddTo(this);
        // PerkPickDirectionPresenter acts on the same request and opens the perks again after its
        // animation. Skip(1) keeps a request replayed on subscription from closing the dialog as
        // soon as it opens.
        _sceneModel.StartAnimationObservable.Skip(1).Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        _sceneModel.ShowDiffTextObservable.Skip(1).WhereNotNull().Subscribe(text => CreateEnhancedDiff(text).Forget()).AddTo(this);
        _view.GrantButtonObservable.Subscribe(_ => OnClickPerkGrantButton());
        _view.GrantButtonNotInteractableObservable.Subscribe(_ => ShowToast(NothingToGrant));
        // Taps on the disabled button are merged in, so that the handler can answer them with a
        // toast.
        _view.ResetButtonObservable.Merge(_view.ResetButtonNotInteractableObservable).Subscribe(_ => OnClickResetPerkButton());
        _view.UnitDetailButtonObservable.Subscribe(_ => OnClickUnitDetailButton());
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        ListenToLevelUpButton();
        // Comes last, so that a choice left open appears over a dialog that is already filled.
        PerkSelectOpen();
    }

    /// <summary>Shows the unit's state on the server, and discards the previewed steps.</summary>
    void OnUpdateUnitDTO()
    {
        // Keeps the last known unit if the model no longer returns it.
        _selectedUnit = _unitModel.GetUnitByID(_selectedUnit.Id) ?? _selectedUnit;
        // Takes the first item of this kind. The model must return at least one, or the indexer
        // throws.
        _reinforceItem = _itemModel.GetItemsByKind(ItemMaster.ITEM_KIND.PerkExpItem)[0];
        (_reinforcedLevel, _useItemCount) = (_selectedUnit.PerkLevel, 0);
        // Both limits must be set before the calls below: UpdatePerkList builds its rows from
        // them, and IsLimitLevel and IsLevelMax compare against them.
        _limitLevel = _activeAbilityMasterModel.PerkLevelLimit(_selectedUnit);
        _maxLevel = _activeAbilityMasterModel.PerkLevelMax(_selectedUnit);
        UpdatePerkList(_reinforcedLevel);
        _view.SetResetButtonInteractable(HasConfirmedPerk);
        _view.LevelBar.Initialize(_selectedUnit, _limitLevel, _perkGrantMasterModel.PerkLevelMasters);
        _view.SetItem(_reinforceItem.ItemMaster);
        _view.UpdateLevelUpContents(ItemsLeft, IsLimitLevel);
        _view.UpdateLevelMaxContents(IsLevelMax);
    }

    void UpdatePerkList(int level)
    {
        // Makes a row for each level up to the maximum. With level 3, a limit of 5 and a maximum
        // of 10, rows 1 to 3 are unlocked, 4 and 5 are locked but released, and 6 to 10 are locked
        // and not released.
        var rows = Enumerable
            .Range(1, _maxLevel)
            .Select(targetLevel => new UnitPerkListViewContentData
            {
                PassiveAbilityMaster = PerkAt(targetLevel),
                Level = targetLevel,
                IsLock = level < targetLevel,
                IsReleased = _limitLevel >= targetLevel,
            })
            .ToList();
        // One reached level without a perk is enough. LevelUp passes a previewed level here, so
        // the button can be enabled before the server knows of that level; OnClickPerkGrantButton
        // therefore asks the model again.
        _view.SetPerkGrantButtonInteractable(rows.Exists(static row => row is { IsLock: false, PassiveAbilityMaster: null }));
        _perkListModel.SetData(rows);
        _view.PerkList.UpdateItemData();
    }

    /// <summary>
    /// Null if the model has no entry for the level or its perk code is null or empty.
    /// UpdatePerkList treats such a level as open for a grant.
    /// </summary>
    PassiveAbilityMaster? PerkAt(int level) =>
        _perkGrantModel.GetPerkLevel(_selectedUnit.Id, level) is { PassiveAbilityCode: { Length: > 0 } code }
            ? _passiveAbilityMasterModel.GetMaster(code)
            : null;

    /// <summary>Opens the choice again if the player hasn't decided on the perks that were drawn.</summary>
    void PerkSelectOpen()
    {
        // Takes the lowest undecided level: with 2 and 4 open, it shows 2. A match proves that
        // PartyEntry isn't null, since PerkLevels would otherwise be empty.
        if (PerkLevels.Where(static level => level.State == LevelState.Selecting).MinBy(static level => level.Level) is { } drawn)
            ShowDialog(new PerkSelectDialogData { PerkGrantUnitData = PartyEntry!, TargetLevel = drawn.Level }, _selectDialog);
    }

    void OnClickPerkGrantButton()
    {
        // The model decides here, not the button's state. If it finds no level, the button is
        // disabled and a toast says so.
        if (_perkGrantModel.GetGrantableLevel(_selectedUnit.Id) is not { } grantable)
        {
            _view.SetPerkGrantButtonInteractable(false);
            ShowToast(NothingToGrant);
            return;
        }
        // The callback uses the level found before the catalyst dialog opened. Its request starts
        // the animation and, through the subscription in Initialize, closes this dialog.
        ShowDialog(new DialogData(), _catalystDialog, () =>
            _sceneModel.StartAnim(new() { UnitId = _selectedUnit.Id, TargetLevel = grantable.Level })
        );
    }

    void OnClickResetPerkButton()
    {
        // Checked again because taps on the disabled button arrive too. Nothing is redrawn after
        // the reset here; that is left to ServerChangedObservable.
        if (HasConfirmedPerk)
            ShowSimpleDialog(GetSimpleMessageDialogData(PerkResetMessage)!, () => _perkGrantModel.PerkReset(_selectedUnit.Id).Forget())
                .Forget();
        else
            ShowToast("天啓が付与されていません");
    }

    void OnClickUnitDetailButton()
    {
        _detailDialogModel.Unit = _selectedUnit;
        ShowModelDialog(_detailDialogModel);
    }

    async Task CreateEnhancedDiff(string text)
    {
        // Held through the frame's wait and the whole text, since Play is awaited below.
        using var hold = HoldScreen();
        await Wait.NextFrame(Gone);
        _view.PlayDiffSE();
        await _view.EnhancedDiffPool.Play(text);
    }

    void ShowToast(string message) => Utility.ShowToast(message, Object.Id);
}
