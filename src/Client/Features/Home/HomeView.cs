using Mirel.Engine;
using Mirel.MVRP.View;
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter.Home;

namespace Tarvo.View.Home;

/// <summary>Where everything stands on the home screen, and how it comes and goes.</summary>
public sealed class HomeView : BaseView
{
    public HomeView()
    {
        Place.Stretch();
        var (left, ways) = (new LeftButtonsView(), new HomeWaysView());
        var (leftButtons, header) = (new LeftButtonsPresenter(left), new HeaderMenuPresenter());
        var (seals, backgrounds, back) = (new SealSettingPresenter(), new BackgroundSettingPresenter(), new UIActivePresenter());

        var side = Ui.Column([.. ways.Column, .. left.Column]);
        (side.Spacing, side.Align) = (26, LayoutAlign.UpperCenter);
        var limited = Ui.Row([new LimitedTimeButtonsPresenter(), .. left.Limited]);
        (limited.Spacing, limited.Align) = (26, LayoutAlign.MiddleRight);
        var bar = Ui.Row(ways.PartyButton, ways.UnitButton, ways.SealButton, ways.BookButton, ways.GachaButton, left.ShopButton);
        (bar.Spacing, bar.ExpandWidth, bar.ExpandHeight) = (24, true, true);
        (bar.Place.AnchorMin, bar.Place.AnchorMax, bar.Place.Pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        (bar.Place.SizeDelta, bar.Place.AnchoredPosition) = (new(-64, 100), new(0, 32));
        left.CollectorRankButton.Place.Pin(0, 1).At(608, -30);

        var component = new ViewComponent(
            Coming("PlayerInfo", ComponentChild.MoveTo.Down, new PlayerInfoPresenter(), left.CollectorRankButton),
            Coming("HeaderMenu", ComponentChild.MoveTo.Down, header),
            Coming("Side", ComponentChild.MoveTo.Right, side.OnScreen(24, 180, 136, 740), left, ways),
            Coming("Bar", ComponentChild.MoveTo.Up, bar),
            Coming(
                "Quest",
                ComponentChild.MoveTo.Left,
                ways.QuestButton.OnScreen(1488, 752, 400, 156, LayoutAlign.LowerRight),
                limited.OnScreen(1488, 608, 400, 116, LayoutAlign.LowerRight)
            ),
            Coming(
                "Banners",
                ComponentChild.MoveTo.Left,
                new MiniIconsParentPresenter().OnScreen(1188, 290, 700, 110, LayoutAlign.UpperRight),
                new BannerCarouselPresenter(BannerEnum.POSITION.left).OnScreen(1188, 122, 340, 156, LayoutAlign.UpperRight),
                new BannerCarouselPresenter(BannerEnum.POSITION.right).OnScreen(1548, 122, 340, 156, LayoutAlign.UpperRight)
            ),
            OnDemand(SealSettingPresenter.PartName, seals),
            OnDemand(BackgroundSettingPresenter.PartName, backgrounds),
            OnDemand(UIActivePresenter.PartName, back)
        );
        this.With(component);
        foreach (var part in component.ComponentChildren)
            this.Put(part.Child);
        ways.Object.Add(new HomeWaysPresenter(ways));
        leftButtons.SetUp(component);
        header.SetUp(component);
        seals.Setup(component);
        backgrounds.Setup(component);
        back.Setup(component);
    }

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
