using Tarvo.Core.Component;
using Tarvo.Presenter.Gacha;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>The list of featured rewards, only as high as it needs to be.</summary>
public sealed class PickUpDetailsDialogView : DialogView
{
    const float RowStep = 180;
    const float MostHeight = 620;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(24);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _outsideButton = new OutsideButton();

    public PickUpDetailsDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.Put(_outsideButton);
        Body(Ui.Dialog("ピックアップ", 1120, _infiniteScroll, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> OutOfDialogCloseButtonObservable => _outsideButton.Clicked.Merge(_closeButton.Clicked);

    public void CreatePickUpDetailCells(int count)
    {
        _infiniteScroll.Sized(968, Math.Clamp(count * RowStep + 32, RowStep, MostHeight));
        _infiniteScroll.Fill(ObjectTemplate.Of<PickUpDetailCellPresenter>());
    }

    public void UpdateItems(IReadOnlyList<IReadOnlyList<ItemMaster>> entries) => _infiniteScroll.UpdateItemData(entries);
}
