/*
 * Moves a row of banners through a window that is one banner wide, and brings those out of sight
 * round to the other side so that it never ends. OnFrame starts a slide when the timer is full,
 * while OnDrag shifts the banners with the pointer and OnEndDrag lets the most visible one snap
 * into place. All of these go through MoveBannerItems, which keeps the direction in _currentVx for
 * BannerVisibleSet. Nothing moves until Initialize has created the banners.
 */
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>An endless carousel of banners. It moves every five seconds, and the player can drag it.</summary>
public sealed class BannerCarouselPresenter : BasePresenter
{
    const float SCROLL_TIME = 5;
    const float W = BannerCarouselView.Width;

    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    readonly BannerCarouselView _view = new();
    readonly BannerListPresenter? _listPresenter;
    readonly List<BannerItemPresenter> _bannerItems = [];
    float _elapsedTime;
    /// <summary>
    /// The last shift as added to X, so a negative value moves the banners to the left.
    /// </summary>
    float _currentVx;
    bool _isDrag,
        _isInit;

    public BannerCarouselPresenter(BannerEnum.POSITION position, BannerListPresenter? listPresenter = null)
    {
        (Position, _listPresenter) = (position, listPresenter);
        _view.Object.Add(this);
    }

    public BannerEnum.POSITION Position { get; }

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        var isLeft = Position == BannerEnum.POSITION.left;
        _view.Initialize(isLeft);
        // The banners come from the home model, which may still be loading when this is created.
        await Wait.Until(() => _homeSceneModel.Initialized, Gone);
        var banners = _homeSceneModel.GetBannersWithFilter(Position);
        Object.Active = banners.Count > 0;
        foreach (var banner in banners)
        {
            var item = _view.CreateBannerObj();
            item.Initialize(banner, _bannerItems.Count);
            _bannerItems.Add(item);
        }
        if (isLeft)
            _view.CreateCountIcon(banners.Count);
        _view.Drag.OnDragAsObservable.Subscribe(_ => OnDrag()).AddTo(this);
        _view.Drag.OnEndDragAsObservable.Subscribe(_ => OnEndDrag()).AddTo(this);
        _view.ListViewButtonObservable.Subscribe(_ => OnOpenList()).AddTo(this);
        _isInit = true;
    }

    protected override void OnFrame()
    {
        if (!_isInit)
            return;
        // A drag holds the slide back even if the pointer rests for longer than five seconds.
        if (_elapsedTime >= SCROLL_TIME && !_isDrag)
        {
            _elapsedTime = 0;
            MoveBannerItems(W, isTween: true);
        }
        _elapsedTime += Time.Delta;
    }

    void OnOpenList() => _listPresenter?.OpenList(Position).Forget();

    void OnDrag()
    {
        // Running slides must end first, or they would go on changing X during the drag.
        foreach (var item in _bannerItems)
            item.View.CompleteAnimation();
        _elapsedTime = 0;
        MoveBannerItems(_view.DragDiffX, isTween: false);
        // MoveBannerItems does this before the shift. Doing it again places the hidden banners by
        // their new positions.
        UpdateBannersVisible();
        _isDrag = true;
    }

    void OnEndDrag()
    {
        _elapsedTime = 0;
        FixBanner();
        _isDrag = false;
    }

    /// <param name="vx">The distance to the left, at most one banner.</param>
    void MoveBannerItems(float vx, bool isTween)
    {
        // A single banner has no neighbour to follow it, so it stays where it is.
        if (_bannerItems.Count < 2)
            return;
        // The sign turns here: a vx of 340 gives -340, which moves each banner one width to the
        // left.
        _currentVx = -Math.Clamp(vx, -W, W);
        UpdateBannersVisible();
        foreach (var item in _bannerItems)
            MoveBanner(item, isTween).Forget();
    }

    async Task MoveBanner(BannerItemPresenter banner, bool isTween)
    {
        if (isTween)
            await banner.Slide(_currentVx, UpdateBannersVisible);
        else
            banner.View.X += _currentVx;
        // The carousel may have gone while the slide was awaited.
        if (!IsGone)
            _view.SetCurrentCount(GetCurrentIndex());
    }

    /// <summary>Moves banners that are out of sight to where they are needed next.</summary>
    void UpdateBannersVisible()
    {
        for (var i = 0; i < _bannerItems.Count; i++)
            BannerVisibleSet(i, _bannerItems.Count);
    }

    void BannerVisibleSet(int index, int max)
    {
        var item = _bannerItems[index].View;
        if (IsInBanner(item))
            return;
        // The row is a ring: of three banners, the first has the third before it and the second
        // after it. With two, both neighbours are the same banner, and the direction alone decides
        // on which side this one waits.
        var (previous, next) = (_bannerItems[(index + max - 1) % max].View, _bannerItems[(index + 1) % max].View);
        if (!IsInBanner(previous) && !IsInBanner(next))
            item.X = 2 * W;
        else if (IsInBanner(previous) && _currentVx <= 0)
            item.X = previous.X + previous.Width;
        else if (IsInBanner(next) && _currentVx > 0)
            item.X = next.X - item.Width;
    }

    /// <summary>
    /// A banner with one unit or less left at the left edge counts as out of sight, so a rounding
    /// remainder can't keep it from being moved.
    /// </summary>
    static bool IsInBanner(BannerItemView item) => item.X < W && item.X + item.Width > 1;

    /// <summary>
    /// For a banner of width 340, an X of -100 gives 240, and an X of 240 gives 100.
    /// </summary>
    static float GetOccupiedArea(BannerItemView item) =>
        item.X >= W || item.X + item.Width <= 0 ? 0
        : item.X < 0 ? item.X + item.Width
        : W - item.X;

    /// <summary>Moves the banner that is most visible into place.</summary>
    void FixBanner()
    {
        // With the most visible banner at -100, the shift is +100, which brings it to 0.
        if (_bannerItems.MaxBy(static item => GetOccupiedArea(item.View)) is { } most)
            MoveBannerItems(most.View.X, isTween: true);
    }

    int GetCurrentIndex() => _bannerItems.Count == 0 ? 0 : _bannerItems.IndexOf(_bannerItems.MinBy(static item => Math.Abs(item.View.X))!);
}
