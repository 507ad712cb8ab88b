/*
 * Drives the open pages from the scene model's turn count, side and preview flag, and from updates
 * of the player's seals. A new turn waits for the page animation, empties both pages and builds a
 * line presenter for each line of cells. _listPresenters holds the lines on show, so that a new
 * side or new seals can change them in place. SetUp has to run before the first preview, which is
 * ignored without the component.
 */
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Fills the open pages. A newer turn replaces one that is still being shown.</summary>
public sealed class SealListPresenter : BasePresenter
{
    const string UN_IMPLEMENT = "UN_IMPLEMENT";

    static readonly ObjectTemplate _lineContent = ObjectTemplate.Of<SealLineContentPresenter>();

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly SealLookDialogModel _sealLookDialogModel;

    readonly SealListView _view = new(new SealCategoryTabsPresenter());
    readonly List<SealLineContentPresenter> _listPresenters = [];
    ViewComponent? _viewComponent;
    CancellationTokenSource? _source;

    public SealListPresenter()
    {
        _view.Object.Add(this);
        _simpleMessageDialogDataList.Add(
            new SimpleMessageDialogData
            {
                DataUniqueName = UN_IMPLEMENT,
                TitleText = "シール",
                MessageText = "このシールはまだ島に届いていません。",
                Buttons = ButtonMode.OK,
            }
        );
    }

    /// <summary>Sets the components that are hidden during a seal's preview.</summary>
    public void SetUp(ViewComponent viewComponent) => _viewComponent = viewComponent;

    /// <summary>
    /// The turn count has no Skip, so a value sent on subscription already builds the pages.
    /// Preview and side react only to later values.
    /// </summary>
    public void Initialize()
    {
        _sceneModel.CurrentTurnCountObservable.Subscribe(turn => OnChangeTurnCount(turn.Turn, turn.IsReset).Forget()).AddTo(this);
        _sceneModel.ShowSealPreviewObservable.Skip(1).Subscribe(isOn => OnValueChangedShowSealPreview(isOn).Forget()).AddTo(this);
        _sceneModel.IsBackSideObservable.Skip(1).Subscribe(OnChangeSide).AddTo(this);
        _sealModel.UpdateSealObservable.Subscribe(OnUpdateSeals).AddTo(this);
    }

    async Task OnChangeTurnCount(int turn, bool isReset)
    {
        // Each call takes its own token, so an older call that still awaits its page finds its
        // token cancelled and stops below.
        var token = Tasks.Renew(ref _source, Gone).Token;
        // Emptied before the wait, so that a seal update or a change of side during the animation
        // doesn't reach lines that are about to be destroyed.
        _listPresenters.Clear();
        await _view.UpdateTurnCount(turn, _sceneModel.MaxTurnCount, isReset, token);
        if (token.IsCancellationRequested)
        {
            // It isn't an error if the player turns on before the page has finished.
            Log.Info("非同期を中断しました");
            return;
        }
        // On an animated turn the pages are still folded and faded here, so the lines are
        // exchanged out of sight and ShowPage reveals only the new ones.
        _view.ResetContents();
        SetPage(turn, token);
        _view.ShowPage();
        // The large view reopens by itself only if a seal was selected for reverse lookup and a
        // target page is set. The target page is reset first, so that the next turn doesn't open
        // it again.
        if (turn == 0 || _sceneModel is not { SelectedSeal: not null, ForReverseLookup: true, TargetPage: > 0 })
            return;
        _sceneModel.ResetTargetPage();
        await ReOpenSealLook(isReverseLookup: true);
    }

    void SetPage(int turn, CancellationToken token)
    {
        // Turn 0 has volume 0 and no lines, so both pages stay empty.
        var (volume, lines) = turn == 0 ? (0, []) : _sceneModel.GetLines(turn);
        _view.UpdateVolumeImage(volume);
        foreach (var (index, cells) in lines.Index())
        {
            var line = _view.CreateLineContent(_lineContent, index).Get<SealLineContentPresenter>()!;
            line.CreateLineContent(cells, () => OnClickUnknownCover().Forget(), token);
            _listPresenters.Add(line);
        }
    }

    void OnUpdateSeals(IReadOnlyList<SealDTO> seals)
    {
        if (_sceneModel.CurrentTurnCount == 0)
            return;
        _sceneModel.UpdateSeals(seals);
        var (_, lines) = _sceneModel.GetLines(_sceneModel.CurrentTurnCount);
        foreach (var (line, cells) in _listPresenters.Zip(lines))
            line.UpdateLineContent(cells, Gone);
    }

    void OnChangeSide(bool isBackSide) => _listPresenters.ForEach(line => line.ChangeSide(isBackSide));

    /// <summary>Hides the screen for the preview. Afterwards, shows it again with the dialog that opened the preview.</summary>
    async Task OnValueChangedShowSealPreview(bool isOn)
    {
        if (_viewComponent is not { } screen)
            return;
        if (isOn)
        {
            await screen.HideComponents();
            // The player may have left the preview meanwhile.
            screen.Object.Active = !_sceneModel.ShowSealPreview;
            return;
        }
        screen.Object.Active = true;
        // Not awaited, so the dialog can open while the screen is still coming back.
        screen.ShowComponents().Forget();
        await ReOpenSealLook(isReverseLookup: false);
    }

    Task OnClickUnknownCover() => WithoutSwipes(() => ShowSimpleDialog(GetSimpleMessageDialogData(UN_IMPLEMENT)!));

    Task ReOpenSealLook(bool isReverseLookup) =>
        WithoutSwipes(async () =>
        {
            await _sealLookDialogModel.ReOpen(isReverseLookup);
            await ShowDialogAsync(new(), SealLookDialogModel.Prefab);
        });

    /// <summary>
    /// Swipes stay blocked for as long as the dialog's task runs, and come back even if it throws.
    /// </summary>
    async Task WithoutSwipes(Func<Task> dialog)
    {
        _sceneModel.SetCanSwipe(false);
        try
        {
            await dialog();
        }
        finally
        {
            _sceneModel.SetCanSwipe(true);
        }
    }
}
