/*
 * Offers the candidates drawn for one perk level of a unit. Initialize builds a cell for each
 * through UpdateView, and StartAnim reveals them after a short delay. A tap on a cell marks its
 * perk, and the decide button takes the marked perk to a confirmation dialog. Confirming and
 * redrawing both await PerkGrantModel before they answer CLOSE, so an exception there leaves the
 * dialog open. SceneModel then carries the outcome to other presenters.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PerkGrant;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player keep one of the drawn perks, or draw others. It closes only when the server has done either.</summary>
public sealed class PerkSelectDialogPresenter : BaseDialogPresenter<PerkSelectDialogView, PerkSelectDialogData>
{
    const int RevealMilliSec = 500;

    static readonly ObjectTemplate _confirmDialog = ObjectTemplate.Of<PerkSelectConfirmDialogPresenter>();
    static readonly ObjectTemplate _reDrawDialog = ObjectTemplate.Of<PerkReDrawDialogPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    readonly List<GrantPerkStatusCellPresenter> _cellPresenters = [];
    /// <summary>
    /// Holds an empty DTO until UpdateView puts in the level read from the model. Its RepickCount
    /// decides whether a redraw is still allowed.
    /// </summary>
    PerkLevelDTO _perkLevelData = new();
    UnitDTO? _unitDTO;
    /// <summary>
    /// Null until a cell is tapped, and OnClickDecideButton does nothing while it is.
    /// </summary>
    PassiveAbilityMaster? _marked;

    long TargetUnitId => _data.PerkGrantUnitData.UnitId;
    ApplicationConfigDTO Config => _applicationConfigModel.Config;

    protected override void Initialize(PerkSelectDialogData data)
    {
        // The catalyst has been spent, so the back key mustn't skip the choice.
        _view.RefusesBackKey = true;
        UpdateView();
        _view.OnClickDecideButtonObservable.Subscribe(_ => OnClickDecideButton());
        _view.OnClickDecideButtonNotInteractableObservable.Subscribe(_ => Utility.ShowToast("効果を選んでください", Object.Id));
        // Taps on the disabled button go to the same handler, which then explains with a toast
        // that the limit has been reached.
        _view.OnClickReDrawButtonObservable.Merge(_view.OnClickReDrawButtonNotInteractableObservable).Subscribe(_ => OnClickReDrawButton());
        _view.OnClickUnitDetailButtonObservable.Subscribe(_ =>
        {
            _detailDialogModel.Unit = _unitDTO;
            ShowModelDialog(_detailDialogModel);
        });
    }

    void UpdateView()
    {
        // The level goes into CandidatesOf before the null check below, so that method has to cope
        // with null.
        var level = _perkGrantModel.GetPerkLevel(TargetUnitId, _data.TargetLevel);
        var candidates = _passiveAbilityMasterModel.CandidatesOf(level);
        // Without a candidate, the player couldn't close the dialog.
        if (level is null || candidates.Count == 0)
            throw new InvalidOperationException($"Unit {TargetUnitId} has no candidates at perk level {_data.TargetLevel}.");
        (_perkLevelData, _unitDTO) = (level, _unitModel.GetUnitByID(TargetUnitId));
        _view.SetUnit(_unitDTO, level.Level);
        // Nothing is marked yet. The first tap on a cell enables the button.
        _view.SetDecideButtonActive(false);
        _view.InitializeBeforeInstanceCell();
        foreach (var (index, perk) in candidates.Index())
        {
            // The cell's position among the candidates comes back with its click, and
            // OnClickPerkStatusCell hands it to all cells so that they can update their selection.
            var cell = _view.InstanceStatusCell();
            cell.Initialize(perk, index, _view.CellShineObjParent);
            cell.OnClickSelectButtonObservable.Subscribe(click => OnClickPerkStatusCell(click.Master, click.Index));
            _cellPresenters.Add(cell);
        }
        this.PlaySound("open").Forget();
        // If the table has no more perks than a draw shows, a redraw would only bring the same ones.
        var hasOthers =
            _perkGrantMasterModel.GetPerkTableMasterByCode(level.PerkTableCode)?.ContentMasters.Count > DefineValue.PERK_DRAW_COUNT;
        // With one free redraw configured, the badge shows at a RepickCount of 0 and is gone at 1.
        _view.SetFirstFreeBadgeActive(level.RepickCount < Config.FreeRepickCount);
        // A missing table also makes hasOthers false, because comparing a null count gives false.
        // The button is then hidden, not just disabled.
        _view.SetReDrawButton(level.RepickCount, Config.MaxRepickCount, hasOthers);
        StartAnim().Forget();
    }

    async Task StartAnim()
    {
        // The delay follows Time.Scale: 500 ms at a scale of 1, 1000 ms at 2. Gone lets the wait
        // end with the dialog.
        await Wait.Delay((int)(RevealMilliSec * Time.Scale), token: Gone);
        foreach (var cell in _cellPresenters)
        {
            cell.SetViewActive(true);
            cell.PlayAnimation();
        }
    }

    void OnClickPerkStatusCell(PassiveAbilityMaster perk, int index)
    {
        _marked = perk;
        _view.SetDecideButtonActive(true);
        foreach (var cell in _cellPresenters)
            cell.UpdateView(index);
    }

    void OnClickDecideButton()
    {
        // The callback captures this perk, so what gets confirmed is the one shown in the
        // confirmation, whatever _marked holds by then.
        if (_marked is { } perk)
            ShowDialog(new PerkSelectConfirmDialogData { PassiveAbilityMaster = perk }, _confirmDialog, () => Confirm(perk).Forget());
    }

    async Task Confirm(PassiveAbilityMaster perk)
    {
        // The using declaration releases the hold when the method ends, also when the call throws.
        using var hold = HoldScreen();
        await _perkGrantModel.PerkConfirm(TargetUnitId, _data.TargetLevel, perk.Code);
        Answer(ButtonMode.CLOSE);
        _sceneModel.ShowDiffText(perk.Rarity);
    }

    void OnClickReDrawButton()
    {
        // The count is checked here because taps on the disabled button arrive too. With a maximum
        // of 3, counts 0 to 2 open the dialog and 3 brings the toast.
        if (_perkLevelData.RepickCount < Config.MaxRepickCount)
            ShowDialog(new PerkReDrawDialogData { PerkGrantLevelData = _perkLevelData }, _reDrawDialog, () => ReDraw().Forget());
        else
            Utility.ShowToast("抽選上限に達しています", Object.Id);
    }

    async Task ReDraw()
    {
        using var hold = HoldScreen();
        await _perkGrantModel.PerkRepick(TargetUnitId, _data.TargetLevel);
        // The request names only the unit and the level. PerkPickDirectionPresenter looks up the
        // candidates itself, so the redraw must be complete before this call.
        _sceneModel.StartAnim(new() { UnitId = TargetUnitId, TargetLevel = _data.TargetLevel });
        Answer(ButtonMode.CLOSE);
    }
}
