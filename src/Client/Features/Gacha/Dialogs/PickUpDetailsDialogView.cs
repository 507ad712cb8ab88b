using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.Master;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class PickUpDetailsDialogView : DialogView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList();
    readonly CustomButton _closeButton = Ui.Quiet("とじる");

    public PickUpDetailsDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.Place.Stretch(56, 176, 76, 64);
        Body(Ui.Dialog("ピックアップ", 1100, 860, Ui.Buttons(_closeButton)).Put(_infiniteScroll));
    }

    public Observable<Unit> OutOfDialogCloseButtonObservable => _closeButton.Clicked;

    public void CreatePickUpDetailCells() => _infiniteScroll.Fill(ObjectTemplate.Of<PickUpDetailCellPresenter>());

    public void UpdateItems(IReadOnlyList<IReadOnlyList<ItemMaster>> entries) => _infiniteScroll.UpdateItemData(entries);
}
