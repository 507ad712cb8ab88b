/*
 * Builds the widgets of the money shop and lays them out in one of two forms: a short two-column
 * row for a battle pass, or four-column shelves with the buttons at the side. SetTitle has to come
 * first, since it puts the list into the panel. Fill then arranges the panel and gives the list
 * its cells, and UpdateItemData supplies the products, as often as they change. _hasList is kept
 * between updates and decides whether the scroll position is carried over.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Presenter.Shop;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class PaymentShopDialogView : DialogView
{
    const int HorizontalCount = 4;
    const float Gap = 28;
    /// <summary>
    /// Four cards have three gaps between them, so the gap after the last card is taken off. With
    /// cards 300 wide this would be 4 * 328 - 28 = 1284.
    /// </summary>
    const float ListWidth = HorizontalCount * (GoodsCardView.Width + Gap) - Gap;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly EmptyNote _emptyNote = Ui.Empty("いま購入できる商品はありません。").Hidden();
    readonly Image _appPayImage = new();
    readonly CustomButton _appPayTransitionButton;
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Panel _panel = Ui.Panel("ジェム購入");
    bool _hasList;

    public PaymentShopDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // The image starts hidden and is shown by SetAppPayButtonImage, so the button isn't
        // visible before it has a sprite.
        _appPayTransitionButton = Ui.Touchable(_appPayImage.Named("AppPay").Hidden());
        _emptyNote.Place.Stretch();
        Body(_panel);
    }

    public CurrencyHeaderPresenter CurrencyHeader { get; } = new(2);
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> AppPayTransitionButtonObservable => _appPayTransitionButton.Clicked;

    /// <summary>A pass has a product or two, so its shop is one short row.</summary>
    public void SetTitle(bool isBattlePass)
    {
        // UpdateItemData centres short lists by this number, so it has to be set before the first
        // products arrive.
        _infiniteScroll.Columns = isBattlePass ? 2 : HorizontalCount;
        _panel.Title = isBattlePass ? "バトルパス購入" : "ジェム購入";
        _infiniteScroll.Put(_emptyNote);
        _appPayImage.Wide(226).High(88);
        CurrencyHeader.Wide(CurrencyInfoItemView.Width * 2).High(CurrencyInfoItemView.Height);
        if (isBattlePass)
            LayOutRow();
        else
            LayOutShelves();
    }

    void LayOutRow()
    {
        var top = Ui.Row(_appPayImage, Ui.Spacer(), CurrencyHeader);
        // Two cards and the one gap between them, to match the two columns set in SetTitle.
        var list = _infiniteScroll.Wide(GoodsCardView.Width * 2 + Gap).Grow();
        _panel.Sized(1080, 860).Holding(Ui.Column(top, list, new LegalNoticesPresenter(), _closeButton.Wide(360).High(96)).Gap(24));
    }

    /// <summary>The buttons are beside the list, so that two full rows of goods are visible.</summary>
    void LayOutShelves()
    {
        var shelves = Ui.Column(CurrencyHeader, _infiniteScroll.Wide(ListWidth).Grow()).Aligned(LayoutAlign.UpperLeft);
        var side = Ui.Column(
                _appPayImage,
                Ui.Spacer(),
                new LegalNoticesPresenter(isStacked: true),
                _closeButton.Wide(LegalNoticesPresenter.StackWidth).High(96)
            )
            .Gap(40)
            .Padded(new Padding(0, 0, 76, 36));
        _panel.Sized(1856, 976).Holding(Ui.Row(shelves.FillAcross(), side.FillAcross()).Gap(48), new Padding(44, 44, 36, 20));
    }

    public void Fill(Action<PaymentShopItemPresenter> setUp)
    {
        // Arranged before the list is filled, so that the list already has its place and size when
        // its cells are set up.
        Stage.Arrange(_panel.Object);
        _infiniteScroll.Fill(ObjectTemplate.Of<PaymentShopItemPresenter>(), cell => setUp(cell.Get<PaymentShopItemPresenter>()!));
    }

    /// <summary>The first list starts at the top. After a purchase, the list keeps its position.</summary>
    public void UpdateItemData(IReadOnlyList<PaymentDTO> items)
    {
        _emptyNote.Object.Active = items.Count == 0;
        // The position is read before the new items replace the old ones, and restored after that.
        // The value 1 is the top of the list.
        var position = _hasList ? _infiniteScroll.SaveCurrentMovePos() : 1;
        _hasList = true;
        // Centre the products if they don't fill a row.
        var missing = Math.Max(0, _infiniteScroll.Columns - items.Count);
        // Each missing card moves the row by half a cell. With 4 columns, 3 products and cards 300
        // wide, the shift is 1 * 328 / 2 = 164; with 4 or more products it is 0.
        _infiniteScroll.ScrollItemOffset = _infiniteScroll.ScrollItemOffset with { X = missing * (GoodsCardView.Width + Gap) / 2 };
        _infiniteScroll.UpdateItemData(items);
        _infiniteScroll.MovePos(position);
    }

    public void SetAppPayButtonImage(Sprite sprite) => (_appPayImage.Sprite, _appPayImage.Object.Active) = (sprite, true);
}
