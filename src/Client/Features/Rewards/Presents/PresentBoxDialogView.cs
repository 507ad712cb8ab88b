/*
 * Builds the present box dialog and switches it between two modes, presents and history, which
 * share one recycling list. CreatePresentInfoItems makes the cells once; after that, each refresh
 * calls UpdateContent or UpdateHistory for the surroundings and then UpdateItems for the rows. The
 * modes overlap on screen: the count and the history text have the same spot, as do the two notes
 * for an empty list, so these methods must hide one when they show the other.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The list of presents, and the history of accepted ones.</summary>
public sealed class PresentBoxDialogView : DialogView
{
    static readonly ObjectTemplate _presentInfoPrefab = ObjectTemplate.Of<PresentInfoItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _allReceiveButton = Ui.Gold("まとめて受け取る");
    readonly CustomToggle _receiveHistoryToggle = Ui.Chip("受取履歴", hasCheck: false);
    readonly CustomToggle _sortToggle = Ui.Chip("新しい順", hasCheck: false);
    readonly Label _receiveHistoryToggleText;
    readonly Label _sortToggleText;
    readonly Label _presentCountText = Ui.Text(Type.Number);
    readonly HorizontalGroup _presentCount;
    readonly EmptyNote _noPresentMessageObject = Ui.Empty("いまは、プレゼントがありません。");
    readonly EmptyNote _noHistoryNote = Ui.Empty("まだ、なにも受け取っていません。");
    readonly Label _historyAttentionMessageObject = Ui.Text(Type.Note, "最近受け取ったものが並びます。", TextAlign.MiddleLeft);

    public PresentBoxDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // TapsOutside adds its button to the dialog now, before Body below, so that the body
        // covers it and only taps beside the body reach it.
        CloseButtonObservable = this.TapsOutside().Merge(_closeButton.Clicked);
        // The chips own their labels; these references are kept to rewrite the captions when a
        // toggle changes.
        _receiveHistoryToggleText = _receiveHistoryToggle.Object.GetInChildren<Label>(inactive: true)!;
        _sortToggleText = _sortToggle.Object.GetInChildren<Label>(inactive: true)!;
        _presentCount = Ui.Row(Ui.Text(Type.Note, "表示中"), _presentCountText, Ui.Text(Type.Note, "件"))
            .Gap(10)
            .Aligned(LayoutAlign.MiddleLeft);
        _infiniteScroll.InTray(4).Place.Stretch(60, 184, 76, 148);
        _infiniteScroll.ScrollItemOffset = new(0, 16);
        // Both notes lie over the list's area. Which one may appear depends on the mode.
        foreach (var note in (EmptyNote[])[_noPresentMessageObject, _noHistoryNote])
            note.Place.Stretch(60, 184, 60, 136);
        Body(
            Ui.Dialog("プレゼント", 1320, 940, Ui.Buttons(_closeButton, _allReceiveButton))
                .Put(
                    _presentCount.Spot(64, 56, 400, 68),
                    _historyAttentionMessageObject.Hidden().Spot(64, 56, 560, 68),
                    _sortToggle.Spot(724, 56, 250, 64),
                    _receiveHistoryToggle.Spot(1004, 56, 250, 64),
                    _infiniteScroll,
                    _noPresentMessageObject.Hidden(),
                    _noHistoryNote.Hidden()
                )
        );
        // Nothing can be accepted until the server has sent the list.
        _allReceiveButton.Interactable = false;
    }

    public Observable<Unit> CloseButtonObservable { get; }
    public Observable<Unit> AllReceiveButtonObservable => _allReceiveButton.Clicked;
    public Observable<bool> ReceiveHistoryToggleObservable => _receiveHistoryToggle.ValueObservable;
    public Observable<bool> SortToggleObservable => _sortToggle.ValueObservable;

    /// <summary>
    /// Each cell learns its list before setUp runs, so the caller gets a cell that is already
    /// connected.
    /// </summary>
    public void CreatePresentInfoItems(Action<PresentInfoItemPresenter> setUp) => _infiniteScroll.Fill(_presentInfoPrefab, item =>
        {
            var cell = item.Get<PresentInfoItemPresenter>()!;
            cell.SetInfiniteScroll(_infiniteScroll);
            setUp(cell);
        });

    /// <summary>
    /// Call it in both modes: with the history toggle off, it also hides the history note that an
    /// earlier call may have shown.
    /// </summary>
    public void UpdateItems(IReadOnlyList<PresentDTO> presents)
    {
        _infiniteScroll.UpdateItemData(presents);
        _noHistoryNote.Object.Active = _receiveHistoryToggle.IsOn && presents.Count == 0;
    }

    /// <summary>
    /// The first count is what the list shows, the second what the box holds: 130 presents with a
    /// limit of 100 give "100/130". With none shown, the button is disabled and the note appears.
    /// </summary>
    public void UpdateContent(int showPresentCount, int totalPresentCount)
    {
        _allReceiveButton.Interactable = showPresentCount > 0;
        SetNoPresentObjectActive(showPresentCount == 0);
        _presentCountText.Text = $"{showPresentCount}/{totalPresentCount}";
        SetHistory(false);
    }

    /// <summary>
    /// Accepted presents can't be accepted again, so the button is off whatever the list holds. The
    /// note about an empty box is hidden here; UpdateItems decides on the one for the history.
    /// </summary>
    public void UpdateHistory()
    {
        _allReceiveButton.Interactable = false;
        SetNoPresentObjectActive(false);
        SetHistory(true);
    }

    void SetHistory(bool isHistory)
    {
        _historyAttentionMessageObject.Object.Active = isHistory;
        // Sorting is offered for the presents only, so its toggle disappears along with the count.
        _presentCount.Object.Active = _sortToggle.Object.Active = !isHistory;
    }

    public void SetNoPresentObjectActive(bool isActive) => _noPresentMessageObject.Object.Active = isActive;

    /// <summary>
    /// This caption names the order in effect, oldest first when on. The history toggle's caption
    /// below instead names the list that the next tap leads to.
    /// </summary>
    public void ChangeToggleImage(bool isOn) => _sortToggleText.Text = isOn ? "古い順" : "新しい順";

    public void UpdateReceiveHistoryToggleText(bool isOn) => _receiveHistoryToggleText.Text = isOn ? "プレゼント" : "受取履歴";
}
