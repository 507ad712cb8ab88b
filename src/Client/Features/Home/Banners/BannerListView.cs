/*
 * Shows a window that grows from 50 by 50 to the size its banners need, and shrinks back before it
 * is hidden. OpenList comes first and must be awaited, then UpdateItemData fills the list. The
 * window's active state serves as the open state, so IsActiveWindow stays true until the closing
 * animation has ended.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A window that grows out of the carousel and lists all its banners.</summary>
public sealed class BannerListView : BaseView
{
    const float AnimationDuration = .2f;
    const float Gap = 14;
    const float Rim = 24;
    const float MostRows = 4;

    static readonly Vector2 _defaultSize = new(50);
    static readonly Vector2 _bannerSize = new(BannerCarouselView.Width, BannerCarouselView.Height);

    readonly Card _window = Ui.Card();
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly CustomButton _closeButton = Ui.IconButton(Sign.Close, Act.Quiet, 56);

    public BannerListView()
    {
        _infiniteScroll.Place.Stretch(Rim, Rim, 2 * Rim, Rim);
        _closeButton.Place.Pin(1, 1).At(20, 20);
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _window.TakesHits = true;
        _window.Put(_infiniteScroll, _closeButton.Named("CloseBanners")).Named("BannerListWindow").Hidden();
        _window.Place.Pin(0, 0).At(0, -8).Size = _defaultSize;
        this.Put(_window);
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public bool IsActiveWindow => _window.Object.ActiveSelf;

    /// <summary>
    /// Parts deep inside the window count too, because the search goes up through the parents.
    /// </summary>
    public bool Holds(SceneObject part) => part.GetInParents<BannerListView>() == this;

    public Task OpenList(int count)
    {
        _window.Object.Active = true;
        // At most four rows count: with six banners the height is that of four, and the others are
        // reached by scrolling.
        var height = Math.Min(count, MostRows) * (_bannerSize.Y + Gap) + Gap;
        // The width exceeds a banner's by 24 + 48 = 72, as much as the insets of the scroll area
        // take.
        return Resize(new Vector2(_bannerSize.X + Rim, height) + new Vector2(2 * Rim));
    }

    public async Task CloseList()
    {
        // Emptied first, so that no banners remain in the shrinking window.
        _infiniteScroll.UpdateItemData([]);
        await Resize(_defaultSize);
        _window.Object.Active = false;
    }

    /// <summary>Call it when the window has its final size, which determines how many cells it needs.</summary>
    public void UpdateItemData(IReadOnlyList<HomeBannerDTO> banners)
    {
        Stage.Arrange(Object);
        _infiniteScroll.Fill(ObjectTemplate.Of<BannerItemPresenter>());
        _infiniteScroll.UpdateItemData(banners);
    }

    Task Resize(Vector2 size) =>
        Tweens
            .To(() => _window.Place.Size, v => _window.Place.Size = v, size, AnimationDuration)
            .Ease(Ease.OutCubic)
            .Unscaled()
            .With(this)
            .ToTask(Gone);
}
