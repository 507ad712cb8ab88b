using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class LinkEffectDetailDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly LinkEffectSimpleListItemView _header = new();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);

    public LinkEffectDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _infiniteScroll.Place.Stretch(66, 176, 78, 250);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(
            Ui.Panel(
                    "リンク効果",
                    _header.Spot(66, 64, LinkEffectSimpleListItemView.Width, LinkEffectSimpleListItemView.Height),
                    _infiniteScroll,
                    buttons
                )
                .Sized(LinkEffectSimpleListItemView.Width + 132, 930)
        );
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;

    public void Initialize(LinkEffectDetailDialogData data, IReadOnlyList<IReadOnlyList<SealMaster>> rows)
    {
        _header.SetData(data, detailButtonActive: false);
        _infiniteScroll.Fill(ObjectTemplate.Of<LinkPossibleSealListItemPresenter>());
        _infiniteScroll.UpdateItemData(rows);
    }
}
