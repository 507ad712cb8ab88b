/*
 * Keeps one card in step with its slot of the edited party. The owner first calls SetNullData,
 * then Initialize once the models are ready; from then on, party changes, unit changes and the
 * scene status refresh the card. The unit is looked up by slot index each time, so an exchange
 * needs no extra bookkeeping here. The buttons fill a dialog model and then show it.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>The card of a slot in the perk party. Leads to its unit's perks and details.</summary>
public sealed class PerkUnitInfoPresenter : BasePresenter
{
    const string SelectingPerkMessage = "SELECTING_PERK_MESSAGE";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly PerkDialogModel _perkDialogModel;

    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    readonly PerkUnitInfoView _view = new();

    public PerkUnitInfoPresenter(int buttonIndex)
    {
        ButtonIndex = buttonIndex;
        _view.Object.Add(this);
        // Initialize looks this entry up by the same name and relies on finding it, so it has to
        // be registered in the constructor.
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = SelectingPerkMessage,
                TitleText = "天啓の選択",
                MessageText = "選んでいる途中の天啓があります。\n続きから選びましょう。",
                Buttons = ButtonMode.NO,
                NoButtonLabel = "続きを選ぶ",
            }
        );
    }

    public int ButtonIndex { get; }

    /// <summary>The unit in this slot of the edited party; 0 for none.</summary>
    long TargetUnitId => _perkGrantModel.GetUnitData(ButtonIndex)?.UnitId ?? 0;

    /// <summary>
    /// Shows the card as empty without reading a model, so it can run before the models are
    /// initialized.
    /// </summary>
    public void SetNullData() => _view.SetUnitInfo(null);

    /// <param name="openMenuIndex">The slot whose unit has candidates to choose from.</param>
    public void Initialize(int openMenuIndex)
    {
        UpdateUnitDetail();
        _view.Badge.Initialize(BadgePresenter.BadgeType.Perk_Grant_Select, $"{ButtonIndex}");
        _view.MenuButtonObservable.Subscribe(_ => OpenPerkDialog());
        _view.DetailButtonObservable.Subscribe(_ => OnClickUnitDetailButton());
        // Either source can change what the card shows: the first when the party changes, the
        // second when the unit's own data does.
        _perkGrantModel.ChangeUnitCommand.Merge(_unitModel.ServerChangedObservable).Subscribe(_ => UpdateUnitDetail()).AddTo(this);
        _sceneModel.OnCurrentStatusObservable.Subscribe(OnCurrentStatus).AddTo(this);
        // At most one card matches, and -1 matches none. The message has only its "no" button, so
        // the deny callback is the one that leads on to the perks.
        if (openMenuIndex == ButtonIndex)
            ShowSimpleDialog(GetSimpleMessageDialogData(SelectingPerkMessage)!, denyCallBack: OpenPerkDialog).Forget();
    }

    public void OpenPerkDialog()
    {
        // The model has to know the unit before the dialog is shown.
        _perkDialogModel.SetUp(TargetUnitId);
        ShowModelDialog(_perkDialogModel);
    }

    void UpdateUnitDetail()
    {
        // An empty slot asks for id 0, and the view then shows its empty text. The level bar is
        // left as it was, because it is hidden along with the names.
        var unit = _unitModel.GetUnitByID(TargetUnitId);
        _view.SetUnitInfo(unit);
        if (unit is not null)
            _view.LevelBar.Initialize(unit, _activeAbilityMasterModel.PerkLevelLimit(unit), _perkGrantMasterModel.PerkLevelMasters);
        UpdateButtonActive();
    }

    void UpdateButtonActive() => _view.SetBottomButtonActive(TargetUnitId != 0);

    void OnCurrentStatus(SceneModel.STATUS status)
    {
        _view.SetButtonActive(status == SceneModel.STATUS.Default);
        // Has to follow SetButtonActive, which also turns the perk button on in Default. For an
        // empty slot this turns it off again.
        UpdateButtonActive();
    }

    void OnClickUnitDetailButton()
    {
        if (_unitModel.GetUnitByID(TargetUnitId) is not { } unit)
            return;
        _detailDialogModel.Unit = unit;
        ShowModelDialog(_detailDialogModel);
    }
}
