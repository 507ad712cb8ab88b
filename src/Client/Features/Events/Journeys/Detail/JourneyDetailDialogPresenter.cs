/*
 * Drives the journey dialog in two modes: an overview, from which the party is sent off, and an
 * edit mode, in which the unit chosen in the list goes into the selected slot. The slots' own
 * presenters change the party when UnitListModel's selection changes; this class then rates it
 * anew. Pressing a slot enters edit mode, confirming or going back leaves it, and the edited units
 * are reset once the dialog is answered.
 */
using Mirel.MVRP.Data;
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a journey's conditions and rewards, lets the player put a party together, and sends it off.</summary>
public sealed class JourneyDetailDialogPresenter : BaseDialogPresenter<JourneyDetailDialogView>
{
    const string CONFIRM_PARTY_NUM_DIALOG_DATA_KEY = "CONFIRM_PARTY_NUM";
    const string NobodyMessage = "キャラクターを編成してください";
    const string EverybodyAwayMessage = "出かけられるユニットがいません";

    [Inject]
    readonly JourneyDetailDialogModel _model;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly JourneyDirectionModel _journeyDirectionModel;

    public override void Initialize(DialogData? data)
    {
        _view.Initialize(_model.SelectedJourney);
        _model.SetEditMode(false);
        // Subscribe the slots first: when this dialog gets the list's selection, the party must be up to date.
        foreach (var (index, slot) in _view.Slots.Index())
        {
            slot.Initialize(_model.UnitIn(index));
            slot.OnClickObservable.Subscribe(OnClickJourneyUnit).AddTo(this);
        }
        _model.OnChangeEditModeObservable.Subscribe(_view.ChangeEditMode).AddTo(this);
        _unitListModel.SelectedUnitObservable.Subscribe(OnChangeSelectUnit).AddTo(this);
        _view.StartButtonObservable.FirstOfEach(.5f).Subscribe(_ => OnClickStartButton()).AddTo(this);
        _view.AutoFormationButtonObservable.FirstOfEach(.5f).Subscribe(_ => OnAutoFormation()).AddTo(this);
        _view.PartyResetButtonObservable.FirstOfEach(.5f).Subscribe(OnReset).AddTo(this);
        _view.UnitRemoveButtonObservable.Subscribe(_ => OnRemoveUnit()).AddTo(this);
        _view.EditConfirmButtonObservable.Subscribe(_ => OnConfirmEdit()).AddTo(this);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _view.CloseRequested = OnBackKey;
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // Runs after whichever button closed the dialog, so that no slot selection or unfinished
        // party is left in the model.
        _model.SetSelectedPositionIndex(JourneyDetailDialogModel.NoPosition);
        _model.ResetEditJourneyUnits(inEdit: false);
        return button;
    }

    void OnBackKey()
    {
        if (_model.IsEditMode)
            OnConfirmEdit();
        else
            Answer(ButtonMode.CLOSE);
    }

    // --- the party

    void OnClickJourneyUnit(int index)
    {
        // Must be worked out before the calls below change what it compares. It is true only when
        // moving from one slot to another in edit mode; opening the edit from the overview doesn't
        // refresh the list here.
        var isAnotherSlot = _model.IsEditMode && index != _model.SelectedPositionIndex;
        if (!_model.IsEditMode)
            _model.SetEditMode(true);
        // The index goes first: the slot at that index then finds its own unit selected and does
        // nothing. With the order turned round, the slot selected before would take the new slot's
        // unit.
        _model.SetSelectedPositionIndex(index);
        _unitListModel.FirstSelectUnit = _unitListModel.SelectedUnit = _model.UnitIn(index);
        if (isAnotherSlot)
            _unitListModel.UpdateFilteredUnits(keepScrollPos: true);
    }

    /// <summary>Keeps the unit selected when the list is sorted again.</summary>
    void OnChangeSelectUnit(UnitDTO? unit)
    {
        _unitListModel.FirstSelectUnit = unit;
        UpdateGreatSuccessability();
    }

    void OnRemoveUnit()
    {
        // The slot is emptied through the selection: a null SelectedUnit makes the selected slot
        // drop its unit. With nothing to remove, the button only gets the cancel sound.
        if (_model.IsEditMode && _unitListModel.SelectedUnit is not null)
            ClearSelection();
        else
            _view.SetNextSeUnitRemoveButton(CustomButton.SE_TYPE.CANCEL);
    }

    void ClearSelection()
    {
        _unitListModel.SelectedUnit = null;
        _unitListModel.UpdateFilteredUnits(keepScrollPos: true);
    }

    void OnConfirmEdit()
    {
        if (!_model.IsEditMode)
            return;
        // The party stays as edited, since each choice was passed to the model at once.
        _unitListModel.FirstSelectUnit = null;
        _model.SetSelectedPositionIndex(JourneyDetailDialogModel.NoPosition);
        _model.SetEditMode(false);
    }

    void OnReset(bool disable)
    {
        if (disable)
        {
            Utility.ShowToast(NobodyMessage, Object.Id);
            return;
        }

        _model.ResetEditJourneyUnits(inEdit: true);
        // The slots are reread before the selection is cleared. A slot that is already empty
        // ignores the null selection, so the change isn't sent to the model a second time.
        UpdateUnits();
        ClearSelection();
    }

    void OnAutoFormation()
    {
        if (!_model.IsEditMode)
            AutoSetParty().Forget();
    }

    async Task AutoSetParty()
    {
        // The dialog may have been closed during the await, and its slots must not be touched
        // then.
        if (!await _model.AutoSetParty() || IsGone)
            return;
        UpdateUnits();
        if (_model.Party.Count == 0)
            Utility.ShowToast(EverybodyAwayMessage, Object.Id);
    }

    void UpdateUnits()
    {
        foreach (var (index, slot) in _view.Slots.Index())
            slot.UpdateUnit(_model.UnitIn(index));
        UpdateGreatSuccessability();
    }

    void UpdateGreatSuccessability()
    {
        var party = _model.Party.Select(static unit => unit.UnitMaster).ToList();
        // Made into a list, because it is gone through several times: here for the count and again
        // in the view.
        var conditions = _model.Conditions.Select(condition => (condition.Text, IsMet: condition.IsMetBy(party))).ToList();
        _view.UpdateGreatSuccessability(
            JourneyCondition.LevelOf(conditions.Count(static line => line.IsMet), conditions.Count),
            conditions
        );
        _view.SetDisablePartyResetButton(party.Count == 0);
        _view.SetDisableStartButton(party.Count == 0);
    }

    // --- the start

    void OnClickStartButton()
    {
        if (_model.IsEditMode)
            return;
        // An empty party gets a message, a full one leaves at once, and one in between asks first,
        // as empty slots bring no souvenirs.
        var count = _model.Party.Count;
        if (count == 0)
            Utility.ShowToast(NobodyMessage, Object.Id);
        else if (count >= DefineValue.JOURNEY_MAX_ORGANIZE_UNIT)
            StartJourney().Forget();
        else
        {
            var question = new SimpleMessageDialogData
            {
                DataUniqueName = CONFIRM_PARTY_NUM_DIALOG_DATA_KEY,
                TitleText = "確認",
                MessageText = "まだ空きがあります。おみやげは人数分です。\nこのまま出発しますか？",
                Buttons = ButtonMode.BUNDLE_YES_NO,
            };
            AskAndDo(question, StartJourney).Forget();
        }
    }

    /// <summary>The dialog closes even after a refusal, which the player has already been told about.</summary>
    async Task StartJourney()
    {
        // Taken before the await, so that the animation shows the party as it was sent, whatever
        // the model holds afterwards.
        var (master, party) = (_model.SelectedJourney.Master, _model.Party);
        if (await _model.StartJourney())
        {
            _journeyDirectionModel.SetData(master, party);
            _journeyDirectionModel.PlayDirection(JourneyEnum.DIRECTION_ENUM.StartJourney).Forget();
        }
        Answer(ButtonMode.DECIDE);
    }
}
