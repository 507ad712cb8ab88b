using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.Battle;

/// <summary>Rewards fall onto the paper, one after the other; the list follows them down.</summary>
public sealed class BattleResultRewardItemDialogView : DialogView
{
    const int WaitMilliSec = 1000;
    const int WaitAllItemDisplayMilliSec = 1000;
    const int ScrollMilliSec = 100;
    const int Columns = 6;
    const float CellWidth = 184;
    const float CellHeight = RewardItemBlinkView.Height + 52;
    const float Gap = 12;

    /// <summary>What two lines hold.</summary>
    const int LongestName = 16;

    /// <summary>The cut row tells that there is more.</summary>
    const float MostRows = 2.5f;

    static readonly ObjectTemplate _rewardItemBlinkPrefab = ObjectTemplate.Of<RewardItemBlinkPresenter>();
    readonly CustomButton _closeButton = Ui.Primary("次へ");
    readonly GridGroup _itemsParent = Ui.Grid(Columns, CellWidth, CellHeight, Gap).Padded(4, Gap).Aligned(LayoutAlign.UpperCenter);
    readonly CustomScrollRect _scrollRect;
    readonly EmptyNote _none = Ui.Empty("今回は、なにもありませんでした。");
    readonly List<CanvasGroup> _cells = [];
    CancellationTokenSource? _cancellationTokenSource;
    int _showCompletedNum;

    public BattleResultRewardItemDialogView()
    {
        _scrollRect = Ui.Scroll(_itemsParent).InTray();
        Body(Ui.Dialog("獲得報酬", Columns * (CellWidth + Gap) + 140, _scrollRect.FillAcross().Hidden(), _none, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;

    /// <summary>A cell that stays hidden until its turn.</summary>
    public RewardItemBlinkPresenter AddItem(string name)
    {
        if (name.Length > LongestName)
            name = name[..(LongestName - 1)] + "…";
        var label = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 4, Color = Palette.Plum }, name);
        var cell = new CanvasGroup().Put(label.Spot(0, RewardItemBlinkView.Height - 4, CellWidth, 54));
        _itemsParent.Put(cell);
        _cells.Add(cell);
        var item = _rewardItemBlinkPrefab.Copy<RewardItemBlinkPresenter>(cell);
        item.Place.Pin(.5f, 1);
        cell.Hidden();
        (_none.Object.Active, _scrollRect.Object.Active) = (false, true);
        _scrollRect.High(Math.Min(MostRows, MathF.Ceiling(_cells.Count / (float)Columns)) * (CellHeight + Gap) + Gap);
        return item;
    }

    /// <summary>What lies over the list is not to be disturbed by the cells that go on appearing.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Ends when the dialog is open; the cells go on appearing.</summary>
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

    /// <summary>A tap shows all rewards at once, and leaves them for a moment.</summary>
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
        cell.Object.Active = true;
        _ = cell.Fall();
    }

    void ScrollToEnd()
    {
        if (_itemsParent.Place.Size.Y > _scrollRect.Place.Size.Y + 1)
            _scrollRect.NormalizedPosition = default;
    }
}
