/*
 * Holds the recycling list of gacha cells at the left of the screen. ScrollViewInitialize must run
 * before the list is given data, and GachaTabPresenter does so when it is first enabled.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Gacha;

namespace Tarvo.View.Gacha;

public sealed class GachaTabView : BaseView
{
    static readonly ObjectTemplate _tabButtonPrefab = ObjectTemplate.Of<GachaTabItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(14);

    public GachaTabView()
    {
        Place.Stretch();
        this.Put(_infiniteScroll.OnScreen(28, 150, 322, 650, LayoutAlign.MiddleLeft));
    }

    /// <summary>
    /// Creating a GachaTabItemPresenter also creates its view on the same object, so Get finds it.
    /// </summary>
    public void ScrollViewInitialize() =>
        _infiniteScroll.Fill(_tabButtonPrefab, cell => cell.Get<GachaTabItemView>()!.SetInfiniteScroll(_infiniteScroll));

    public void UpdateItemData(IReadOnlyList<GachaMaster> gachas) => _infiniteScroll.UpdateItemData(gachas);

    public void MoveAt(int index) => _infiniteScroll.MoveAt(index);
}
