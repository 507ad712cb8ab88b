/*
 * Builds the notice that lists the boxes about to be used, with a check box to silence it.
 * ItemBoxNoticeDialogPresenter passes in the items, and reads IsNoShow after the player has
 * answered.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxNoticeDialogView : DialogView
{
    static readonly ObjectTemplate _listItem = ObjectTemplate.Of<ItemBoxNoticeDialogCellPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    readonly CustomToggle _noShowToggle = Ui.Check("次から知らせない");
    readonly CustomButton _noButton = Ui.Quiet("やめる");
    readonly CustomButton _yesButton = Ui.Primary("使う");

    public ItemBoxNoticeDialogView()
    {
        var note = Ui.Text(Type.Body, "足りない分は、箱から出します。");
        Body(Ui.Dialog("アイテムの箱を使います", 1080, note, _infiniteScroll, _noShowToggle, Ui.Buttons(_noButton, _yesButton)));
    }

    public bool IsNoShow => _noShowToggle.IsOn;
    public Observable<Unit> YesButtonObservable => _yesButton.Clicked;
    public Observable<Unit> NoButtonObservable => _noButton.Clicked;

    public void SetItems(IReadOnlyList<ItemBoxListItemData> items)
    {
        // Two boxes give a height of 2 * 156 + 24 = 336. From four on the height stays at 554.4,
        // which cuts off the fourth row and leaves the rest to scrolling.
        _infiniteScroll.Room(928, Math.Min(items.Count, 3.4f) * 156 + 24);
        _infiniteScroll.Fill(_listItem);
        _infiniteScroll.UpdateItemData(items);
    }
}
