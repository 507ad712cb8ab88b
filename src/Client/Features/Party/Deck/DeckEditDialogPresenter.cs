/*
 * Runs the deck editor from opening to closing, around a DeckEditDialogModel that the presenters
 * inside the view share. Those presenters wait until the model is initialized, which happens here
 * in Initialize. The back button asks about unsaved changes before it leaves, while the model's
 * save command leaves at once. When the dialog is disabled, the shared filter returns to the
 * screen below.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Edits a party's seal deck or a saved one. Asks before changes are lost.</summary>
public sealed class DeckEditDialogPresenter : BaseDialogPresenter<DeckEditDialogView>
{
    [Inject]
    readonly DeckEditDialogModel _model;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly SimpleMessageDialogData _confirmationData = Questions.YesNo(
        "デッキが変わっています。\n保存しますか？",
        "保存する",
        "保存しない"
    );
    bool _isLeaving;
    bool _isOverSeals;

    /// <summary>
    /// A close request from the view takes the same way as the back button, so it can't skip the
    /// question about changes.
    /// </summary>
    public DeckEditDialogPresenter() => _view.CloseRequested = () => OnClickBackButton().Forget();

    public override void Initialize(DialogData? data)
    {
        // Remembered on opening, because OnDisabled needs it to choose whose filter to restore.
        _isOverSeals = GetActiveSceneCode() == nameof(SceneCodes.SealList);
        _view.Title.Initialize("シールデッキ編集", SceneHelpEnum.TYPE.DeckEdit);
        _view.Title.BackButtonObservable.Subscribe(_ => OnClickBackButton().Forget());
        DeckEditModelInitialize();
    }

    void DeckEditModelInitialize()
    {
        // Has to come before the subscriptions, since the model creates new commands when it is
        // initialized.
        _model.Initialize();
        _model.SaveCommand.Subscribe(_ => Leave()).AddTo(this);
        // Closes without Leave, so the transition history stays.
        _model.GoDeckListCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // Cleared only after the answer, whichever button it was, so the quest master stays set
        // while the editor is open.
        _model.SetQuestMaster(null);
        return button;
    }

    async Task OnClickBackButton()
    {
        if (_isLeaving)
            return;
        // Ignores further back requests while the question or the saving is still under way. The
        // finally block lifts this even if saving throws, so the player can try again.
        _isLeaving = true;
        try
        {
            await ShowConfirmDialog();
            Leave();
        }
        finally
        {
            _isLeaving = false;
        }
    }

    /// <summary>Asks whether to save changes. If saving fails, this throws, and the editor stays open.</summary>
    Task ShowConfirmDialog() => _model.IsModified() ? AskAndDo(_confirmationData, _model.SaveDeck) : Task.CompletedTask;

    void Leave()
    {
        _model.RemoveTransitionHistory();
        Answer(ButtonMode.CLOSE);
    }

    /// <summary>Makes the list of decks below the current dialog again.</summary>
    public void ShowDeckList() => _model.RemoveTransitionHistory();

    public override void OnShowOverredLayer() => _model.IncrementOverlayDialogCount();

    public override void OnHideOverredLayer() => _model.DecrementOverlayDialogCount();

    /// <summary>Gives the screen below its list and its filter back.</summary>
    protected override void OnDisabled()
    {
        _model.EndScene();
        if (_isOverSeals)
            _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.SealList);
        else
            _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.PartyEdit);
    }
}
