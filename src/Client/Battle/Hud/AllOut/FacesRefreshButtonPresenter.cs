/*
 * Sets up the redraw button from the quest's settings and opens the unit selection on a click. The
 * battle has to be stopped before the dialog opens, so a click first waits for StopForDialog and
 * then checks again whether the screen is still free.
 */
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.View.AllOutBattle;

namespace Tarvo.Presenter.AllOutBattle;

/// <summary>Pauses the battle, so that the player can replace faces with waiting units, a few times in each battle.</summary>
public sealed class FacesRefreshButtonPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PlayerPartyModel _partyModel;

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    [Inject]
    readonly SpecialAbilityUnitSelectDialogModel _specialAbilityUnitSelectDialogModel;

    readonly FacesRefreshButtonView _view = new();

    public FacesRefreshButtonPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        // A quest without a settings entry counts as 0 redraws, which hides the button and
        // subscribes to nothing.
        var count = _allOutBattleMasterModel.GetAllOutBattleSettingMasterByQuestCode(_sceneModel.CoreModel.QuestCode)?.RepickCount ?? 0;
        _view.SetButtonActive(count > 0);
        if (count < 1)
            return;
        _view.SetFacesRefreshCount(count);
        // The label already shows the full count, so the first value of the stream is skipped.
        _partyModel.OnSpecialRepickCountObservable.Skip(1).OnMainThread().Subscribe(OnChangeRepickCount).AddTo(this);
        _view.OnClickFacesRefreshButtonAsObservable.FirstOfEach(.1f).Subscribe(_ => OnClickFaceRefreshButton().Forget()).AddTo(this);
    }

    void OnChangeRepickCount(int count)
    {
        _view.SetFacesRefreshCount(count);
        // At 0 the button stays visible but can't be pressed.
        if (count < 1)
            _view.SetButtonIntaractable(false);
    }

    /// <summary>If the dialog can't open, ends the pause, which nothing else would end.</summary>
    async Task OnClickFaceRefreshButton()
    {
        if (_dialogManager.IsShowAnyDialog())
            return;
        // The loading display is held only for the request, and is released before the dialog
        // opens or the method returns.
        using (HoldLoading())
            if (!await _sceneModel.StopForDialog())
                return;
        // Another dialog may have opened during the wait, so the check made before it no longer
        // counts.
        if (_dialogManager.IsShowAnyDialog())
            await _sceneModel.UpdatePauseError();
        else
            ShowModelDialog(_specialAbilityUnitSelectDialogModel);
    }
}
