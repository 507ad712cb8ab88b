using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ItemBoxNoticeDialogView : DialogView
{
    static readonly ObjectTemplate _listItem = ObjectTemplate.Of<ItemBoxNoticeDialogCellPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(14);
    readonly CustomToggle _isShowToggle = Ui.Check("つぎから 知らせない");
    readonly CustomButton _noButton = Ui.Quiet("やめる");
    readonly CustomButton _yesButton = Ui.Primary("つかう");

    public ItemBoxNoticeDialogView()
    {
        this.DarkenBelow();
        _infiniteScroll.Place.Stretch(60, 244, 76, 136);
        _isShowToggle.Place.Pin(.5f, 0).Sized(440, 56).At(0, 176);
        Body(
            Ui.Dialog("アイテムの箱を つかいます", 1080, 860, Ui.Buttons(_noButton, _yesButton))
                .Put(Ui.Text(Type.Small, "たりない ぶんは、箱から 出します。").Spot(60, 64, 960, 56), _infiniteScroll, _isShowToggle)
        );
    }

    public bool IsNoShow => _isShowToggle.IsOn;
    public Observable<Unit> YesButtonObservable => _yesButton.Clicked;
    public Observable<Unit> NoButtonObservable => _noButton.Clicked;

    public void SetItems(IReadOnlyList<ItemBoxListItemData> items)
    {
        _infiniteScroll.Fill(_listItem);
        _infiniteScroll.UpdateItemData(items);
    }
}
