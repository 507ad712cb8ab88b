using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Presenter;

namespace Tarvo.View.Shop;

public sealed class ShopListView : BaseView
{
    readonly Signal<string> _shop = new();
    SceneObject? _tabs;

    public ShopListView() => Place.Stretch();

    /// <summary>The code of the shop that the player goes to.</summary>
    public Observable<string> ShopObservable => _shop;

    public void SetShops(IReadOnlyList<ShopDTO> shops, string target)
    {
        var isFirst = _tabs is null;
        _tabs?.Destroy();
        var chosen = Math.Max(0, shops.ToList().FindIndex(shop => shop.Code == target));
        var tabs = shops.Select(static shop => Ui.Tab(shop.ShopMaster.Name)).ToArray();
        var row = Ui.Tabs(tabs);
        _tabs = row.Object;
        this.Put(row.OnScreen(480, 144, 1408, 72));
        foreach (var (place, tab) in tabs.Index())
        {
            tab.SetWithoutNotify(place == chosen);
            var shop = shops[place];
            if (SaleTerm.Text("残り", shop.ExpireAt) is { Length: > 0 } term)
                tab.Badged(Ui.Badge(term));
            tab.Changed.Subscribe(isOn =>
            {
                if (isOn)
                    _shop.Send(shop.Code);
            });
        }
        if (isFirst)
            ListItemAnimationPresenter.StartWave(tabs.Select(static tab => tab.Object), tabs.Length);
    }
}
