using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Presenter.Shop;

namespace Tarvo.View.Shop;

/// <summary>The column of tabs at the left.</summary>
public sealed class ShopListView : BaseView
{
    static readonly ObjectTemplate _baseItem = ObjectTemplate.Of<ShopListItemPresenter>();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    bool _hasComeIn;

    public ShopListView()
    {
        // Leave room for the first tab's badge, which sticks out at the top.
        _infiniteScroll.ScrollItemOffset += new System.Numerics.Vector2(0, 22);
        _infiniteScroll.OnScreen(32, 112, ShopListItemView.Width, 944).DownToFoot().Object.Add(this);
    }

    public void Fill(Action<ShopListItemPresenter> setUp) => _infiniteScroll.Fill(_baseItem, cell =>
        {
            var tab = cell.Get<ShopListItemPresenter>()!;
            tab.Initialize(_infiniteScroll);
            setUp(tab);
        });

    /// <summary>The first time, the tabs appear one after the other. Later they change at once.</summary>
    public void UpdateItems(IReadOnlyList<ShopDTO> shops, int selectedIndex)
    {
        _infiniteScroll.SetSelectedIndex(selectedIndex);
        _infiniteScroll.UpdateItemData(shops);
        _infiniteScroll.MoveCenterAt(selectedIndex);
        if (!_hasComeIn)
            ListItemAnimationPresenter.StartWave(_infiniteScroll.ScrollItemObjects, 1);
        _hasComeIn = true;
    }
}
