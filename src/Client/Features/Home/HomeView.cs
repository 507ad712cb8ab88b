using Mirel.Engine;
using Mirel.MVRP.View;
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>Where everything stands on the home screen, and how it comes and goes.</summary>
public sealed class HomeView : BaseView
{
    readonly SceneObject _campaignParent = new("Campaign");

    readonly UIActivePresenter _wayBack = new();

    public HomeView()
    {
        Place.Stretch();
        var left = new LeftButtonsView();
        var (leftButtons, header) = (new LeftButtonsPresenter(left), new HeaderMenuPresenter());
        var (seals, backgrounds, back) = (new SealSettingPresenter(), new BackgroundSettingPresenter(), _wayBack);

        var limitedColumn = SideButton.Column();
        left.CollectorRankButton.Place.Pin(0, 1).At(608, -30);
        _campaignParent.Place.Pin(1, 0).At(-456, 164).Sized(230, 68);

        var component = new ViewComponent(
            Coming("PlayerInfo", ComponentChild.MoveTo.Down, new PlayerInfoPresenter(), left.CollectorRankButton),
            Coming("HeaderMenu", ComponentChild.MoveTo.Down, header),
            Coming(
                "Side",
                ComponentChild.MoveTo.Right,
                new NotificationPresenter().OnScreen(24, 230, 136, 700),
                SideButton.Column([.. left.Column, limitedColumn]).OnScreen(160, 230, 136, 700),
                new LimitedTimeButtonsPresenter(limitedColumn),
                left
            ),
            Coming(
                "Contents",
                ComponentChild.MoveTo.Up,
                left.ShopButton.OnScreen(1888 - MenuMainButtonsView.BarEnd, 948, MenuMainButtonsView.BarEnd, 100, LayoutAlign.LowerRight),
                _campaignParent,
                Contents
            ),
            Coming(
                "Banners",
                ComponentChild.MoveTo.Left,
                new MiniIconsParentPresenter().OnScreen(760, 140, 404, 110, LayoutAlign.UpperRight),
                new BannerCarouselPresenter(BannerEnum.POSITION.left, BannerList).OnScreen(1188, 122, 340, 156, LayoutAlign.UpperRight),
                new BannerCarouselPresenter(BannerEnum.POSITION.right).OnScreen(1548, 122, 340, 156, LayoutAlign.UpperRight),
                BannerList.OnScreen(1188, 122, 340, 156, LayoutAlign.UpperRight)
            ),
            OnDemand(SealSettingPresenter.PartName, seals),
            OnDemand(BackgroundSettingPresenter.PartName, backgrounds),
            OnDemand(UIActivePresenter.PartName, back)
        );
        this.With(component);
        foreach (var part in component.ComponentChildren)
            this.Put(part.Child);
        leftButtons.SetUp(component);
        header.SetUp(component);
        seals.Setup(component);
        backgrounds.Setup(component);
        back.Setup(component);
    }

    public MenuMainButtonsPresenter Contents { get; } = new(isHome: true);
    public BannerListPresenter BannerList { get; } = new();

    /// <summary>The player has put the buttons away.</summary>
    public bool IsPictureAlone => _wayBack.Object.ActiveInTree;

    public void CreateCampaignButton() => vInstantiate(SharedParts.CampaignButton, _campaignParent);

    static ComponentChild Coming(string name, ComponentChild.MoveTo way, params ReadOnlySpan<SceneObject> parts) =>
        new(Part(name, parts))
        {
            InMove = way,
            InScale = ComponentChild.ScaleTo.None,
            OutMove = ComponentChild.MoveTo.None,
            OutScale = ComponentChild.ScaleTo.None,
            MoveDelta = 48,
            Duration = .2f,
        };

    static ComponentChild OnDemand(string name, SceneObject part)
    {
        var child = Part(name, part);
        child.Active = false;
        return new(child)
        {
            Silent = true,
            InMove = ComponentChild.MoveTo.Up,
            InScale = ComponentChild.ScaleTo.None,
            OutMove = ComponentChild.MoveTo.Down,
            OutScale = ComponentChild.ScaleTo.None,
            MoveDelta = 48,
            Duration = .2f,
        };
    }

    static SceneObject Part(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var part = Ui.Layer(name, parts);
        part.Add(new CanvasGroup());
        return part;
    }
}
