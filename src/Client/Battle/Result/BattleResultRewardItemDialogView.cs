using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.Battle;

/// <summary>Rewards fall onto the paper one after the other, and the list scrolls down with them.</summary>
public sealed class BattleResultRewardItemDialogView : DialogView
{
    const int WaitMilliSec = 1000;
    const int WaitAllItemDisplayMilliSec = 1000;
    const int ScrollMilliSec = 100;
    const int FewColumns = 6;
    const int ManyColumns = 8;
    const float CellWidth = 184;
    const float CellHeight = RewardItemBlinkView.Height + 52;
    const float Gap = 12;

    /// <summary>The number of characters that fit on two lines.</summary>
    const int LongestName = 16;

    /// <summary>Whole rows only, since the list stops at its end.</summary>
    const int MostRows = 2;

    static readonly ObjectTemplate _rewardItemBlinkPrefab = ObjectTemplate.Of<RewardItemBlinkPresenter>();
    readonly CustomButton _closeButton = Ui.Primary("閉じる");
    readonly GridGroup _itemsParent = Ui.Grid(FewColumns, CellWidth, CellHeight, Gap).Padded(4, Gap).Aligned(LayoutAlign.UpperCenter);
    readonly CustomScrollRect _scrollRect;
    readonly Panel _panel;
    readonly EmptyNote _none = Ui.Empty("今回は、なにもありませんでした。");
    readonly List<CanvasGroup> _cells = [];
    CancellationTokenSource? _cancellationTokenSource;
    int _showCompletedNum;

    public BattleResultRewardItemDialogView()
    {
        _scrollRect = Ui.Scroll(_itemsParent).InTray();
        _panel = Ui.Dialog("獲得報酬", WidthOf(FewColumns), _scrollRect.FillAcross().Hidden(), _none, Ui.Buttons(_closeButton));
        Body(_panel);
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;

    /// <summary>Adds a cell, which stays hidden until its turn.</summary>
    public RewardItemBlinkPresenter AddItem(string name)
    {
        if (name.Length > LongestName)
            name = name[..(LongestName - 1)] + "…";
        var label = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 4, Color = Palette.Plum }, name);
        var cell = new CanvasGroup().Put(label.Spot(0, RewardItemBlinkView.Height - 4, CellWidth, 54));
        cell.Place.Stretch();
        _itemsParent.Put(new SceneObject("Place").Put(cell));
        _cells.Add(cell);
        var item = _rewardItemBlinkPrefab.Copy<RewardItemBlinkPresenter>(cell);
        item.Place.Pin(.5f, 1);
        cell.Hidden();
        (_none.Object.Active, _scrollRect.Object.Active) = (false, true);
        var columns = _cells.Count > FewColumns * MostRows ? ManyColumns : FewColumns;
        _itemsParent.Columns = columns;
        // The cells of the first row keep their space, so that none moves aside for the next.
        foreach (var (i, one) in _cells.Index())
            one.Object.Parent!.Active = i < columns;
        _panel.Sized(WidthOf(columns), 0);
        _scrollRect.High(Math.Min(MostRows, (_cells.Count + columns - 1) / columns) * (CellHeight + Gap) + Gap);
        return item;
    }

    static float WidthOf(int columns) => columns * (CellWidth + Gap) + 140;

    /// <summary>Whether something covers the list. The cells then continue to appear without a sound.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Completes when the dialog is open. The cells continue to appear.</summary>
    public async Task ShowDialog()
    {
        await ShowAnimationAsync();
        ShowItems(Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    async Task ShowItems(CancellationToken token)
    {
        while (_showCompletedNum < _cells.Count)
        {
            ShowNext();
            if (!IsCovered)
                this.PlaySound("se_coin").Forget();
            await Wait.Delay(ScrollMilliSec, token: token);
            ScrollToEnd();
            await Wait.Delay(WaitMilliSec - ScrollMilliSec, token: token);
        }
    }

    /// <summary>Shows all rewards at once, and leaves them on the screen for a moment.</summary>
    public async Task AllShowItem()
    {
        _cancellationTokenSource?.Cancel();
        if (_showCompletedNum == _cells.Count)
            return;
        while (_showCompletedNum < _cells.Count)
            ShowNext();
        await Wait.Delay(ScrollMilliSec, token: Gone);
        ScrollToEnd();
        await Wait.Delay(WaitAllItemDisplayMilliSec, token: Gone);
    }

    void ShowNext()
    {
        var cell = _cells[_showCompletedNum++];
        cell.Object.Parent!.Active = cell.Object.Active = true;
        _ = cell.Fall();
    }

    void ScrollToEnd()
    {
        if (_itemsParent.Place.Size.Y > _scrollRect.Place.Size.Y + 1)
            _scrollRect.NormalizedPosition = default;
    }
}
