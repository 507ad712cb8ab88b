/*
 * Follows links of each kind from home and checks where they lead: to a screen, to a dialog, to a
 * short message or to an address outside the game. Links to screens go through Visit, which also
 * returns home, so one game can follow many in a row. Codes of towers, passes, stories and events
 * are taken from the running game or its server, since they must exist and be open.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Shop;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Home;
using Tarvo.Presenter.Shared;
using Link = Tarvo.Data.Enum.Shared.TransitionEnum.TYPE;

namespace Tarvo.Client.Tests.Home;

/// <summary>Every kind of link, followed from home against the real server.</summary>
public sealed class LinkTests(ServerFixture server)
{
    [Fact]
    public void Links_to_screens_work_and_the_player_gets_home_again()
    {
        using var game = HomeGame.OfVeteran(server);
        var towers = game.Get<TowerModel>();
        (Link Kind, string Code, SceneCodes Screen)[] links =
        [
            (Link.Shop, "", SceneCodes.Shop),
            (Link.Gacha, "", SceneCodes.Gacha),
            (Link.MainQuestList, "", SceneCodes.QuestList),
            (Link.ElementQuest, "", SceneCodes.ElementQuestList),
            (Link.Unit, "", SceneCodes.UnitList),
            (Link.Seal, "", SceneCodes.SealList),
            (Link.QuestTop, "", SceneCodes.QuestList),
            (Link.TowerTop, "", SceneCodes.Tower),
            (
                Link.TowerDetail,
                towers.GetOpenTowers().First(tower => towers.OpeningOf(tower.Master!).Item1).TowerCode,
                SceneCodes.TowerDetail
            ),
            (Link.BattlePass, game.Get<BattlePassModel>().GetCurrentBattlePassCode(false)!, SceneCodes.BattlePass),
            (Link.PerkGrant, "", SceneCodes.PerkGrant),
            (Link.Story, server.World.Rows<StoryMaster>()[0].Code, SceneCodes.Scenario),
        ];
        foreach (var (kind, code, screen) in links)
            Visit(game, kind, code, screen);
    }

    [Fact]
    public void Each_running_event_opens_on_the_screen_of_its_kind()
    {
        using var game = HomeGame.OfVeteran(server);
        var events = game.Get<EventMasterModel>();
        // Only sections that can be challenged count.
        var running = events.GetNowOpenEventSectionMasters().Where(section => section.IsChallenge).ToList();
        // With no such event the loop would check nothing and still pass.
        Assert.NotEmpty(running);
        foreach (var code in running.Select(section => section.EventCode))
        {
            // Two kinds have a screen of their own; all others are expected on the event map.
            var screen = events.GetEventMaster(code)!.Kind switch
            {
                EventMaster.EVENT_TYPE.allOutBattle => SceneCodes.AllOutBattleChallenge,
                EventMaster.EVENT_TYPE.tournament => SceneCodes.Tournament,
                _ => SceneCodes.EventMap,
            };
            game.Get<EventOpenSaveModel>().AddEventCode(code); // otherwise its prologue comes first
            Visit(game, Link.Event, code, screen);
        }
    }

    [Fact]
    public void A_link_to_an_event_says_once_that_none_is_open()
    {
        using var game = new HomeGame(server);
        // Moved only once home is open, so that the arrival still happens at the normal time and
        // the events are over when the link is followed.
        Data.ServerTime.Set(Data.ServerTime.Now.AddYears(1));
        // The presenter is copied from its template into the open scene, below an object that home
        // already has.
        var presenter = ObjectTemplate.Of<TransitionPresenter>().Copy<TransitionPresenter>(game.Find<View.Home.PlayerInfoView>().Object);
        game.Wait(presenter.FollowOrTell(Link.Event, ""));
        game.UntilSeen("開催中のイベントがありません");
        // The message must not be a dialog that the player has to close.
        Assert.False(game.Dialogs.IsShowAnyDialog());
    }

    [Theory]
    [InlineData(Link.Webview, "{0}/help/help-top.html", "SimpleWebViewDialogPresenter")]
    [InlineData(Link.Payment, "", "PaymentShopDialogPresenter")]
    [InlineData(Link.BattlePassPayment, "", "PaymentShopDialogPresenter")]
    [InlineData(Link.Profile, "", "ProfileDialogPresenter")]
    public void Links_to_dialogs_open_them_over_home(Link kind, string code, string dialog)
    {
        using var game = new HomeGame(server);
        // The server's address is known only at run time, so the attribute holds {0} in its place.
        // Empty codes come out unchanged.
        game.Follow(kind, string.Format(code, server.Address));
        game.Until(game.Dialogs.IsShowAnyDialog, dialog);
        game.Idle();
        Assert.Equal(dialog, game.Dialogs.AllDisplayDialogs[0].GetInChildren<Mirel.Interface.IDialogPresenter>()!.GetType().Name);
    }

    [Theory]
    [InlineData(Link.WebviewWithToken)]
    [InlineData(Link.OpenWebviewWithJwtToken)]
    public void A_banner_sends_a_token_only_to_the_games_own_host(Link kind)
    {
        using var game = new HomeGame(server);
        var (own, foreign) = (server.Address + "/pages/shop?", "https://elsewhere.example/?");
        // Home has several carousels side by side, and the last one is used.
        var carousel = game.Find<BannerCarouselPresenter>().Object.Parent!.GetAllInChildren<BannerCarouselPresenter>()[^1];
        var banner = carousel.Object.GetInChildren<BannerItemPresenter>()!;
        Click(own);
        // The token is the 48 hexadecimal digits at the end of the address; Single also proves
        // that just one address was opened.
        Assert.Matches("[0-9a-f]{48}$", Assert.Single(game.Device.OpenedUrls));
        Click(foreign);
        // Skip(1) leaves out the game's own address. WebviewWithToken opens the foreign one
        // exactly as given, with nothing added, while the other kind doesn't open it at all.
        Assert.Equal(kind == Link.WebviewWithToken ? [foreign] : [], game.Device.OpenedUrls.Skip(1));

        void Click(string address)
        {
            // The carousel moves its banners along, and this one can be tapped only while it is in
            // the middle, at X near 0.
            game.Until(() => Math.Abs(banner.View.X) < .01f, "its turn");
            // Gives the banner the link under test but the picture of a real one, so that it has
            // something to load.
            banner.Initialize(
                new HomeBannerDTO
                {
                    AssetURL = game.Home.HomeBanners[0].AssetURL,
                    Action = kind,
                    ActionAddress = address,
                },
                0
            );
            game.Tap(banner.Object);
            game.Idle();
        }
    }

    static void Visit(HomeGame game, Link kind, string code, SceneCodes screen)
    {
        game.Follow(kind, code);
        // While screens change there may be no SceneManager for a moment, hence the check for
        // null.
        game.Until(() => game.Scenes?.CurrentSceneCode == screen, $"{screen} by {kind} {code}");
        game.Settle();
        game.Idle();
        // Not awaited; the wait below watches for the arrival instead.
        game.Scenes.LoadScene(SceneCodes.Home).Forget();
        game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.Home, $"home from {screen}");
        game.Settle();
    }
}
