/*
 * Builds the whole tree of the home screen in the constructor. Parts are grouped under names as
 * children of one ViewComponent: those from Coming slide in by a short way, those from OnDemand
 * start inactive. Once the component exists, it goes to the presenters that work with it. The
 * campaign button is added later, by a call from outside, and whether the picture stands alone is
 * read from the part that leads back.
 */
using Mirel.MVRP.View;
using Tarvo.Presenter;
using Tarvo.Presenter.Home;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>Lays out the home screen, and defines how its parts appear and disappear.</summary>
public sealed class HomeView : BaseView
{
    /// <summary>Small enough to fit between the rail and the usual place of a seal.</summary>
    const float CampaignScale = .86f;

    /// <summary>
    /// Made empty and placed by the constructor, so that SetUpCampaignButton can fill it at a later
    /// time without changing the layout.
    /// </summary>
    readonly SceneObject _campaignParent = new("Campaign");

    /// <summary>
    /// Kept as a field, unlike the other two parts on demand, since IsPictureAlone reads its state
    /// later.
    /// </summary>
    readonly UIActivePresenter _wayBack = new();

    public HomeView()
    {
        Place.Stretch();
        var left = new LeftButtonsView();
        var (leftButtons, header) = (new LeftButtonsPresenter(left), new HeaderMenuPresenter());
        var (seals, backgrounds, back) = (new SealSettingPresenter(), new BackgroundSettingPresenter(), _wayBack);

        // The same rail goes to LimitedTimeButtonsPresenter below, which puts its left buttons
        // among the fixed ones.
        var leftRail = ButtonRail.Column(left.Column);
        Contents.AddButton(left.ShopButton);
        // The scale applies to whatever is put inside: 230 by 68 is drawn at about 198 by 58.
        _campaignParent.Place.Pin(1, 0).At(-206, 346).Sized(230, 68).LocalScale = new(CampaignScale, CampaignScale, 1);

        var component = new ViewComponent(
            Coming("PlayerInfo", ComponentChild.MoveTo.Down, new PlayerInfoPresenter(left.CollectorRankButton)),
            Coming("HeaderMenu", ComponentChild.MoveTo.Down, header),
            Coming("Side", ComponentChild.MoveTo.Right, leftRail.At(HomePlaces.LeftRail), new LimitedTimeButtonsPresenter(leftRail), left),
            Coming(
                "Notifications",
                ComponentChild.MoveTo.Left,
                new NotificationPresenter().At(HomePlaces.RightRail),
                new MiniIconsParentPresenter().OnScreen(1308, 124, 404, 110, LayoutAlign.UpperRight)
            ),
            Coming(
                "Banners",
                ComponentChild.MoveTo.Up,
                new BannerCarouselPresenter(BannerEnum.POSITION.left, BannerList).At(HomePlaces.LeftBanner),
                new BannerCarouselPresenter(BannerEnum.POSITION.right).At(HomePlaces.RightBanner)
            ),
            Coming("Contents", ComponentChild.MoveTo.Up, _campaignParent, Contents, BannerList.At(HomePlaces.LeftBanner)),
            OnDemand(SealSettingPresenter.PartName, seals),
            OnDemand(BackgroundSettingPresenter.PartName, backgrounds),
            OnDemand(UIActivePresenter.PartName, back)
        );
        this.With(component);
        // Each part must be in the tree as well as in the component, in this order. A part that is
        // only in the component would have no place on the screen.
        foreach (var part in component.ComponentChildren)
            this.Put(part.Child);
        // These calls need the finished component, so they can't move above its construction.
        leftButtons.SetUp(component);
        header.SetUp(component);
        seals.Setup(component);
        backgrounds.Setup(component);
        back.Setup(component);
    }

    public MenuMainButtonsPresenter Contents { get; } = new(isHome: true);
    public BannerListPresenter BannerList { get; } = new();

    /// <summary>Whether the player has hidden the buttons.</summary>
    public bool IsPictureAlone => _wayBack.Object.ActiveInTree;

    public void SetUpCampaignButton() => vInstantiate(SharedParts.CampaignButton, _campaignParent);

    /// <summary>
    /// Moves a part by 48 in .2 seconds when it comes in. It has no move or scale for going out.
    /// </summary>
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
        // Switched off before it is wrapped, so that the part is hidden until something asks for
        // it.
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

    /// <summary>
    /// The CanvasGroup covers the whole layer, so that the part can be faded as one, however many
    /// objects it holds.
    /// </summary>
    static SceneObject Part(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var part = Ui.Layer(name, parts);
        part.Add(new CanvasGroup());
        return part;
    }
}
