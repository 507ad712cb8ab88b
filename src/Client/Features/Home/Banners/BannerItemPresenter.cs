/*
 * Shows one banner, either in the carousel, which calls Initialize and Slide, or as a list cell
 * through UpdateItem. Both ways lead to SetData, which loads the picture. A tap checks that the
 * banner is still available before TransitionPresenter follows its link.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Shows a banner and follows its link.</summary>
public sealed class BannerItemPresenter : BasePresenter, IScrollItem
{
    readonly BannerItemView _view = new();
    readonly TransitionPresenter _transitionPresenter = new();

    [Inject]
    readonly Model.Home.SceneModel _homeSceneModel;

    [Inject]
    readonly AccessPointModel _accessPointModel;

    /// <summary>
    /// An empty banner stands here until the first data arrives, so there is no null to check for.
    /// </summary>
    HomeBannerDTO _banner = new();

    public BannerItemPresenter()
    {
        _view.Object.Add(this);
        _view.Object.Add(_transitionPresenter);
        _view.OnClickButtonObservable.Subscribe(_ => OnClickButton().Forget());
    }

    public BannerItemView View => _view;

    /// <param name="bannerNum">Its index in the carousel.</param>
    public void Initialize(HomeBannerDTO banner, int bannerNum)
    {
        // Puts the banners side by side, so index 2 starts two widths from the left.
        _view.X = bannerNum * _view.Width;
        SetData(banner).Forget();
    }

    public void UpdateItem(object itemData, int index)
    {
        // The same banner again would only hide its picture and load it once more.
        if (itemData is HomeBannerDTO banner && banner != _banner)
            SetData(banner).Forget();
    }

    public Task Slide(float vx, Action completeCallback) => _view.SlideAnimation(vx, completeCallback);

    /// <summary>If the cell gets another banner meanwhile, it only shows that one's picture, whichever is loaded first.</summary>
    async Task SetData(HomeBannerDTO banner)
    {
        _banner = banner;
        // The old picture is hidden at once, so it can't be seen with the new banner's link.
        _view.UpdateImageActive(false);
        var sprite = await _homeSceneModel.GetBannerSprite(banner.AssetURL, Gone);
        if (banner == _banner)
            _view.SetImage(sprite);
    }

    Task OnClickButton()
    {
        // This is checked on the tap, because a banner can run out while it is on screen.
        if (!_homeSceneModel.CheckBannerAvailable(_banner))
            return ShowSimpleMessage("確認", "開催期間が終了しました。");
        var address = _banner.ActionAddress;
        // The token is added only for this kind of link and an address that the model knows as its
        // own. Others are followed unchanged.
        if (_banner.Action == TransitionEnum.TYPE.WebviewWithToken && _accessPointModel.IsOwnAddress(address))
            address += _homeSceneModel.WebviewToken;
        return _transitionPresenter.FollowOrTell(_banner.Action, address);
    }
}
