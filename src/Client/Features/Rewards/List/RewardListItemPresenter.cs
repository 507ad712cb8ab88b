/*
 * Drives one reusable row of rewards, shown at once or revealed icon by icon. CreateChildItems
 * must run once before the first UpdateItem, and colours and animation status must be set before
 * the data, because UpdateItem reads them while it loads the row. If that row is the one at
 * _animationIndex, UpdateItem also starts SetActiveIcons. The caller raises _nowPlaying through
 * SetNowPlaying and SetActiveIcons clears it, so GetNowPlaying can be used to wait for the end of
 * a reveal.
 */
using SkiaSharp;
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A row of rewards in a list; it can reveal them one by one.</summary>
public sealed class RewardListItemPresenter : BasePresenter, IScrollItem
{
    const int WAIT_TIME = 90;
    const int NoRow = -1;

    readonly RewardListItemView _view = new();
    readonly List<RewardListIconPresenter> _rewardIconPresenters = [];
    IReadOnlyDictionary<RewardItemPartDTO, SKColorF>? _numTextColorDic;
    int _animationIndex = NoRow;
    bool _animationPlay;
    bool _nowPlaying;

    public RewardListItemPresenter() => _view.Object.Add(this);

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    public void CreateChildItems(int horizontalCount) => _rewardIconPresenters.AddRange(_view.CreateChildItems(horizontalCount));

    public void SetNumTextColorDic(IReadOnlyDictionary<RewardItemPartDTO, SKColorF> colors) => _numTextColorDic = colors;

    public void UpdateItem(object itemData, int index)
    {
        _view.UpdateItem(index);
        var row = (IReadOnlyList<RewardItemPartDTO?>)itemData;
        foreach (var (place, icon) in _rewardIconPresenters.Index())
        {
            // The row must have an entry or null for each icon, which Rows ensures by padding; a
            // shorter one would fail here.
            var entry = row[place];
            // With play on and an _animationIndex of 2, rows 0 and 1 show at once, while row 2 and
            // those below stay hidden until their turn. With -1 and play on, all rows stay hidden.
            icon.UpdateAnimationStatus(_animationPlay && index >= _animationIndex);
            var color = default(SKColorF);
            // A null entry is tested first, because a dictionary lookup with a null key throws.
            // Without a dictionary the comparison gives false, and the default colour is used.
            var isColored = entry is not null && _numTextColorDic?.TryGetValue(entry, out color) == true;
            icon.UpdateData(entry, isColored, color);
            // Hides the slot and not the icon, whose own Active state belongs to the reveal.
            icon.Object.Parent!.Active = entry is not null;
        }
        // Comes after the loop, which has just hidden the icons that are to be revealed.
        if (index == _animationIndex)
            SetActiveIcons().Forget();
    }

    /// <param name="index">The row that reveals its icons now; -1 for none.</param>
    public void UpdateAnimationStatus(int index, bool play) => (_animationIndex, _animationPlay) = (index, play);

    public void SetNowPlaying(bool isPlaying) => _nowPlaying = isPlaying;

    public bool GetNowPlaying() => _nowPlaying;

    public async Task SetActiveIcons()
    {
        // Fall isn't awaited, so the next icon can start while the last one is still falling.
        // Hidden slots are waited for too, so a row with two rewards takes as long as a full one.
        foreach (var icon in _rewardIconPresenters)
        {
            icon.SetActiveIcon(true);
            _ = icon.Fall();
            await Wait.Delay(WAIT_TIME, token: Gone);
        }
        _nowPlaying = false;
    }

    /// <summary>Splits a list into rows. The last one is filled up with null.</summary>
    public static IReadOnlyList<IReadOnlyList<RewardItemPartDTO?>> Rows(IReadOnlyList<RewardItemPartDTO> entries, int horizontalCount) =>
        [
            .. entries
                .Chunk(horizontalCount)
                .Select(IReadOnlyList<RewardItemPartDTO?> (row) => [.. row, .. new RewardItemPartDTO?[horizontalCount - row.Length]]),
        ];
}
