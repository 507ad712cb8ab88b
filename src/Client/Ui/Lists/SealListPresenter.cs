/*
 * Shows the model's filtered seals as rows of HorizontalCount cells and writes the tapped seal
 * back to the model. Initialize runs once on start: it subscribes, creates enough rows to cover
 * the view, fills them and starts their entrance animation. Later lists replace the data, and
 * changed records are written into the visible cells without scrolling. Code that needs the cells,
 * such as a caller of MarkSelected, waits for EndInitializeObservable.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The player's seals, several in a row. The list model provides them, and gets the one that the player taps.</summary>
public sealed class SealListPresenter : BasePresenter
{
    [Inject]
    readonly SealListModel _sealListModel;

    readonly SealListView _view = new(ObjectTemplate.Of<SealListItemPresenter>());
    readonly List<SealListItemPresenter> _rows = [];
    readonly ReactiveProperty<bool> _endInitialize = new(false);
    readonly CompositeDisposable _disposable = [];

    public SealListPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Sets the cells created per row, the length of each chunk of data and the row to scroll to,
    /// which must all agree.
    /// </summary>
    public int HorizontalCount { get; init; } = 5;

    /// <summary>Whether the rows exist.</summary>
    public Observable<bool> EndInitializeObservable => _endInitialize;

    protected override void OnStarted() => Initialize().Forget();

    protected override void OnDisabled() => _disposable.Clear();

    async Task Initialize()
    {
        await Wait.NextFrame(Gone);
        _disposable.Add(_sealListModel.FilteredSealsObservable.Subscribe(seals => OnUpdateFilteredSeals(seals, isTargetFirst: false)));
        _disposable.Add(_sealListModel.SortFilterSealsObservable.Subscribe(seals => OnUpdateFilteredSeals(seals, isTargetFirst: true)));
        _disposable.Add(_sealListModel.UpdateSealsCommand.Subscribe(OnUpdateSeals));
        _view.ScrollViewInitialize();
        var count = _view.GetScrollItemCount();
        for (var i = 0; i < count; i++)
        {
            var item = _view.CreateScrollItem();
            var row = item.Get<SealListItemPresenter>()!;
            row.SetInfiniteScroll(_view.GetInfiniteScroll());
            row.CreateChildSeals(HorizontalCount, _sealListModel.CurrentSceneCategory);
            _disposable.Add(row.OnClickSealIcon.Subscribe(OnSelectedSealIcon));
            _view.AddScrollItem(item, i);
            _rows.Add(row);
        }
        // Fills the rows, which exist only now, with the seals that the model already holds.
        OnUpdateFilteredSeals(_sealListModel.FilteredSeals, isTargetFirst: false);
        _view.UpdateScroll();
        // Set after the loop, since MarkSelected goes through _rows and would reach no cell before
        // it.
        _endInitialize.Value = true;
        // Ordered by position, highest first, because a recycled row's place in _rows need not be
        // its place on the screen.
        var frames = _rows
            .OrderByDescending(static row => row.Place.Position.Y)
            .SelectMany(static row => row.Object.GetAllInChildren<ISealListItemFrame>());
        ListItemAnimationPresenter.StartWave(frames.OfType<Component>().Select(static frame => frame.Object), HorizontalCount);
    }

    /// <summary>Makes the cells follow a selection. They exist only after the end of initialization.</summary>
    public void MarkSelected(Observable<SealDTO?> selected, SealDTO? now)
    {
        // Includes inactive frames, because a cell that is empty now can get a seal when its row
        // is reused.
        foreach (var row in _rows)
        foreach (var frame in row.Object.GetAllInChildren<SealListItemFrame_SingleSelectPresenter>(inactive: true))
            frame.SubscribeSelectedSeal(selected, now);
    }

    void OnSelectedSealIcon(SealDTO seal) => _sealListModel.SelectedSeal = seal;

    /// <param name="isTargetFirst">Whether to show the start of the list, as after a search, rather than the selected seal.</param>
    void OnUpdateFilteredSeals(IReadOnlyList<SealDTO> filteredSeals, bool isTargetFirst)
    {
        var chosen = isTargetFirst ? null : _sealListModel.SelectedSeal?.SealCode;
        // Turns the seal's index into its row: with 5 per row, index 12 gives row 2. A seal that
        // the filter has left out gives -1, and SealListView shows the start for any target of 0
        // or less.
        var target = chosen is null ? 0 : filteredSeals.ToList().FindIndex(seal => seal.SealCode == chosen) / HorizontalCount;
        // Twelve seals become rows of 5, 5 and 2, the last with three nulls added. No seals give
        // no rows, which makes the view show its note.
        _view.UpdateItemData(CreateSealList(filteredSeals), target);
    }

    /// <summary>Fills up the last row with null.</summary>
    IReadOnlyList<IReadOnlyList<SealDTO?>> CreateSealList(IReadOnlyList<SealDTO> filteredSeals) =>
        [
            .. filteredSeals
                .Chunk(HorizontalCount)
                .Select(row => (IReadOnlyList<SealDTO?>)[.. row, .. Enumerable.Repeat<SealDTO?>(null, HorizontalCount - row.Length)]),
        ];

    void OnUpdateSeals(IReadOnlyList<SealDTO> seals)
    {
        // The existing cells change at once, while the replaced data serves the rows that are
        // filled when the list next moves. Both are needed, or scrolling would bring back old
        // records.
        _rows.ForEach(row => row.UpdateItem(seals));
        _view.UpdateReplaceItemData(CreateSealList(_sealListModel.FilteredSeals));
    }
}
