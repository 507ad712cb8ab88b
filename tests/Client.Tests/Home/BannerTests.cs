/*
 * Tests the banners at home and the links behind them. The carousel test picks a carousel by its
 * position and watches View.X, where a value near 0 marks the banner in the middle. The link tests
 * do without taps: they copy a TransitionPresenter onto a carousel's object, call OnTransition
 * directly, and compare its result with what the game then shows or stores. xUnit builds a new
 * instance of the class for each test case, so none shares its HomeGame with another, and Dispose
 * ends it.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter.Home;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Link = Tarvo.Data.Enum.Shared.TransitionEnum.TYPE;

namespace Tarvo.Client.Tests.Home;

public sealed class BannerTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Inactive objects are searched too, and First throws if no carousel has the position. The
    /// rotation test relies on the items coming in the order in which they are shown.
    /// </summary>
    List<BannerItemPresenter> Banners(BannerEnum.POSITION position) =>
        _game
            .Stage.Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<BannerCarouselPresenter>(inactive: true))
            .First(carousel => carousel.Position == position)
            .Object.GetAllInChildren<BannerItemPresenter>();

    [Fact]
    public void Banners_rotate_and_lead_to_what_they_show()
    {
        var banners = Banners(BannerEnum.POSITION.left);
        Assert.True(banners.Count > 1);
        _game.Until(() => banners[0].Object.GetInChildren<Image>() is { Sprite: not null }, "the first picture");
        // With three banners the order is 1, 2, 0, so the round ends where it began.
        foreach (var next in banners.Skip(1).Append(banners[0]))
        {
            _game.Until(() => Math.Abs(next.View.X) < .01f, "the next banner");
            Assert.Single(banners, banner => banner.View.X is > -340 and < 340);
        }
        var first = banners.Find(banner => Math.Abs(banner.View.X) < .01f)!;
        // A drag of 280 to the left has to bring in the following banner; the modulo below wraps
        // from the last one to the first.
        _game.Drag(first.Place.ToWorld(new(320, 0)), first.Place.ToWorld(new(40, 0)));
        _game.Run(1.5);
        Assert.Equal((banners.IndexOf(first) + 1) % banners.Count, banners.FindIndex(banner => Math.Abs(banner.View.X) < .01f));

        var shop = Banners(BannerEnum.POSITION.right)[0];
        _game.Until(() => Math.Abs(shop.View.X) < .01f, "the shop's banner");
        _game.Tap(shop.Object);
        _game.Until(() => _game.Scenes?.ActiveSceneCode == nameof(SceneCodes.Shop), "the shop");
    }

    [Fact]
    public void The_list_shows_the_banners_and_a_click_beside_it_closes_it()
    {
        var list = _game.Find<BannerListPresenter>();
        _game.Tap(_game.Find<View.Home.HomeView>().Object.FindDeep("BannerList")!);
        _game.Run(.5);
        var cells = list.Object.GetAllInChildren<BannerItemPresenter>();
        // The cells were gathered once, half a second after the tap, so this waits for their
        // pictures but not for cells that would come later.
        _game.Until(
            () => cells.Count > 1 && cells.TrueForAll(cell => cell.Object.GetInChildren<Image>()!.Sprite is not null),
            "the pictures"
        );
        _game.Save("banner-list");
        Assert.Distinct(cells.Select(cell => cell.Object.GetInChildren<Image>()!.Sprite));
        _game.Tap(new System.Numerics.Vector2(860, 960));
        _game.Run(.5);
        Assert.False(list.IsOpen);
    }

    [Theory]
    [InlineData(Link.None, "", TransitionResult.Failed, "")]
    [InlineData((Link)24, "", TransitionResult.Failed, "")]
    [InlineData(Link.TowerDetail, "nowhere", TransitionResult.Failed, "をクリアで解放")]
    [InlineData(Link.QuestGroupList, "", TransitionResult.LoadScene, "")]
    [InlineData(Link.MainQuestGroup, "nowhere", TransitionResult.Failed, "")]
    [InlineData(Link.Browser, "https://example.org/", TransitionResult.ShowDialog, "ブラウザで")]
    public void A_link_reports_its_outcome(Link kind, string code, TransitionResult result, string words)
    {
        var links = ObjectTemplate.Of<TransitionPresenter>().Copy<TransitionPresenter>(_game.Find<BannerCarouselPresenter>().Object);
        Assert.Equal(result, _game.Wait(links.OnTransition(kind, code)));
        if (words.Length > 0)
            _game.UntilSeen(words);
    }

    [Theory]
    [InlineData(Link.MainQuestGroup, SceneCodes.MainQuest)]
    [InlineData(Link.QuestGroupList, SceneCodes.MainQuestList)]
    public void A_link_to_a_chapter_opens_its_screen_at_that_chapter(Link kind, SceneCodes screen)
    {
        var masters = _game.Get<Tarvo.Model.Master.QuestMasterModel>();
        var chapter = masters.GetQuestGroupMastersByCategoryCode(masters.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Main)[0].Code)[
            0
        ];
        var links = ObjectTemplate.Of<TransitionPresenter>().Copy<TransitionPresenter>(_game.Find<BannerCarouselPresenter>().Object);
        Assert.Equal(TransitionResult.LoadScene, _game.Wait(links.OnTransition(kind, chapter.Code)));
        // The two screens keep their chapter in different models. Assert.Same asks for the very
        // same master object, and it must be there as soon as the transition reports LoadScene,
        // before Settle lets the screen finish loading.
        Assert.Same(
            chapter,
            screen == SceneCodes.MainQuest
                ? _game.Get<Tarvo.Model.MainQuest.SceneModel>().MainQuestGroupMaster
                : _game.Get<Tarvo.Model.MainQuestList.SceneModel>().FocusQuestGroupMaster
        );
        _game.Settle();
        Assert.Equal(screen.ToString(), _game.Scenes.ActiveSceneCode);
    }
}
