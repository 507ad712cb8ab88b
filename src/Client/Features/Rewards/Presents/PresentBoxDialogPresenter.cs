/*
 * Runs the present box dialog between the model, which talks to the server, and the view. Open
 * waits for the model, builds the reusable cells and only then subscribes to the model's updates
 * and the view's controls. Each update, and each switch between presents and history, ends in
 * OnUpdateViewCommand, which picks the list by _isHistory. Accepting one or all goes through the
 * model, and a non-null answer is passed to the result presenter to be shown.
 */
using Mirel.MVRP.Data;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lists the presents, which the player can accept one by one or all at once, and those accepted recently.</summary>
public sealed class PresentBoxDialogPresenter : BaseDialogPresenter<PresentBoxDialogView>
{
    /// <summary>The maximum number of presents that are shown, and that are accepted at once.</summary>
    const int SHOW_LIMIT_COUNT = 100;

    [Inject]
    readonly PresentBoxDialogModel _model;

    readonly PresentBoxResultPresenter _resultPresenter = new();
    readonly ScrollTextController _scrollTextController = new();
    bool _isHistory;

    public PresentBoxDialogPresenter()
    {
        _view.With(_resultPresenter).With(_scrollTextController);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data) => Open().Forget();

    async Task Open()
    {
        await _model.Initialize();
        // The player may have closed the dialog during the wait; then there is nothing left to
        // build or subscribe to.
        if (IsGone)
            return;
        var names = new List<ScrollText>();
        _view.CreatePresentInfoItems(cell =>
        {
            names.Add(cell.ScrollText);
            // Cells are reused while scrolling, so the present comes with the tap instead of being
            // fixed when the cell is made.
            cell.ReceiveButtonObservable.FirstOfEach(.5f).Subscribe(present => OnClickReceiveButton(present).Forget());
        });
        _scrollTextController.InitializeScrollText(names);
        _model.UpdateViewCommand.Subscribe(_ => OnUpdateViewCommand()).AddTo(this);
        _view.SortToggleObservable.Subscribe(OnChangeValueSortToggle).AddTo(this);
        _view.ReceiveHistoryToggleObservable.Subscribe(OnChangeValueReceiveHistoryToggle).AddTo(this);
        _view.AllReceiveButtonObservable.FirstOfEach(.5f).Subscribe(_ => OnClickReceiveAllButton().Forget()).AddTo(this);
    }

    void OnUpdateViewCommand()
    {
        // An answer may arrive after the player has switched to the history.
        IReadOnlyList<PresentDTO> shown = [.. (_isHistory ? _model.ReceivedPresents : _model.Presents).Take(SHOW_LIMIT_COUNT)];
        if (_isHistory)
            _view.UpdateHistory();
        else
            _view.UpdateContent(shown.Count, _model.TotalCount);
        _view.UpdateItems(shown);
    }

    void OnChangeValueSortToggle(bool isOn)
    {
        _view.ChangeToggleImage(isOn);
        _model.SetIsAscending(isOn);
    }

    void OnChangeValueReceiveHistoryToggle(bool isOn)
    {
        // Set before the refresh below, which reads it to choose the list.
        _isHistory = isOn;
        _view.UpdateReceiveHistoryToggleText(isOn);
        OnUpdateViewCommand();
    }

    async Task OnClickReceiveButton(PresentDTO present)
    {
        if (await _model.ReceivePresent(present) is { } result)
            _resultPresenter.ShowAnimations(result, false);
    }

    async Task OnClickReceiveAllButton()
    {
        // Taken before the request, from the old total: with 130 presents, 130 - 100 = 30 should
        // remain. If the answer reports 42, some stayed in the box and the result says so. An
        // answer without PresentBoxes compares as false.
        var afterCount = _model.TotalCount - Math.Min(SHOW_LIMIT_COUNT, _model.TotalCount);
        if (await _model.ReceivePresentAll() is { } result)
            _resultPresenter.ShowAnimations(result, afterCount < result.PresentBoxes?.TotalCount);
    }
}
