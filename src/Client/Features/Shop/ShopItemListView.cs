using Mirel.Engine;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Presenter.Shop;

namespace Tarvo.View.Shop;

public sealed class ShopItemListView : BaseView
{
    const int HorizontalCount = 4;

    static readonly ObjectTemplate _itemTemplate = ObjectTemplate.Of<ShopItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(28);
    readonly Label _emptyText = Ui.Text(Type.OnPicture with { Size = 32 }, "いまは 品物が ありません。").Hidden();

    public ShopItemListView()
    {
        Place.Stretch();
        _infiniteScroll.Columns = HorizontalCount;
        this.Put(_infiniteScroll.OnScreen(480, 236, 1408, 836), _emptyText.OnScreen(480, 560, 1408, 60));
    }

    public void Fill(Action<ShopItemPresenter> setUp) => _infiniteScroll.Fill(_itemTemplate, cell => setUp(cell.Get<ShopItemPresenter>()!));

    public void UpdateItems(IReadOnlyList<ShopItemDTO> items, bool isOtherShop)
    {
        _emptyText.Object.Active = items.Count == 0;
        if (isOtherShop)
            _infiniteScroll.UpdateItemData(items);
        else
        {
            _infiniteScroll.ReplaceData(items);
            _infiniteScroll.UpdateScroll();
        }
    }
}
