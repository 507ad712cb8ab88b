/*
 * Lays out the stamp panel, with tabs at the top, then the recent stamps, and a grid of five
 * columns. CreateRecentItems also places the grid, since its top depends on whether there are
 * recent stamps. Cells from both places report taps through Listen into one signal. Disabling the
 * panel removes all cells, so both Create methods are needed each time it opens.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The stamps of one kind, below a row of those used last.</summary>
public sealed class ChatStampsView : ChatSheet
{
    const int HorizontalCount = 5;
    const float Gap = 16;
    const float Left = 60;
    /// <summary>
    /// 5 * (176 + 16) = 960, and the panel adds 60 on each side for 1080.
    /// </summary>
    const float Width = HorizontalCount * (ChatStampIconView.Size + Gap);
    const float ListEnd = 764;
    static readonly ObjectTemplate _stampPrefab = ObjectTemplate.Of<ChatStampIconPresenter>();

    readonly HorizontalGroup _recentItemsParent = Ui.Row().Gap(Gap).Aligned(LayoutAlign.MiddleLeft);
    readonly SceneObject _recent;
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly EmptyNote _empty = Ui.Empty("このスタンプはまだ持っていません");
    readonly CustomButton _closeButton = Ui.Quiet("戻る");
    /// <summary>
    /// Lets the presenter subscribe once, although the cells come and go.
    /// </summary>
    readonly Signal<StampDTO> _picked = new();

    public ChatStampsView(CustomToggle messageToggle, CustomToggle sealToggle)
    {
        _infiniteScroll.Columns = HorizontalCount;
        _recent = Ui.Layer(
            "Recent",
            Ui.Text(Type.Note, "最近使ったもの", TextAlign.MiddleLeft).Spot(Left + 8, 152, Width, 32),
            _recentItemsParent.Spot(Left, 184, Width, ChatStampIconView.Size)
        );
        Body(
            Ui.Panel(
                    "スタンプ",
                    Ui.Tabs(messageToggle, sealToggle).Spot(Left, 64, Width, 68),
                    _recent,
                    _infiniteScroll.Put(_empty).InTray(12),
                    _closeButton.Spot(Left + (Width - 300) / 2, ListEnd + 24, 300, 76)
                )
                .Sized(Width + 2 * Left, 904)
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>Sends the tapped stamp, from the row or the grid.</summary>
    public Observable<StampDTO> StampObservable => _picked;

    /// <summary>If there are none, the grid fills their space.</summary>
    public void CreateRecentItems(IReadOnlyList<StampDTO> stamps)
    {
        // A change of tab calls this while the old row is still there, and its stamps would
        // otherwise stay in front of the new ones.
        DeleteRecent();
        foreach (var stamp in stamps)
            Listen(_stampPrefab.Copy(_recentItemsParent.Object)).UpdateItem(stamp);
        _recent.Active = stamps.Count > 0;
        // With recent stamps the grid starts at 204 + 176 = 380, which is 20 below their row, and
        // is 764 - 380 = 384 high. Without them it starts at 156 and is 608 high.
        var top = stamps.Count > 0 ? 204 + ChatStampIconView.Size : 156;
        _infiniteScroll.Spot(Left, top, Width, ListEnd - top);
    }

    public void CreateItems(IReadOnlyList<StampDTO> stamps)
    {
        // The cells must exist and be connected to the signal before the stamps are passed in.
        _infiniteScroll.Fill(_stampPrefab, icon => Listen(icon));
        _infiniteScroll.UpdateItemData(stamps);
        _empty.Object.Active = stamps.Count == 0;
    }

    protected override void OnDisabled()
    {
        DeleteRecent();
        DeleteItems();
    }

    void DeleteRecent() => _recentItemsParent.Object.DestroyAllChildren();

    void DeleteItems() => _infiniteScroll.Initialize();

    ChatStampIconPresenter Listen(SceneObject cell)
    {
        var icon = cell.Get<ChatStampIconPresenter>()!;
        // Tied to the cell, so the subscription ends when the cell is destroyed.
        icon.ButtonObservable.Subscribe(_picked.Send).AddTo(icon);
        return icon;
    }
}
