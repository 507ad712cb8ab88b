/*
 * Tests what meets the player at home: popups, banner pictures, gems from the web store and the
 * back key. HomeGame takes its set-up as callbacks: given changes the player on the server, and
 * before changes the client's models, as FromTitle does. Popups come one after another, so tests
 * read the front one through Top or let PutAwayUntil press Escape until the wanted one is reached.
 * Where delays or refusals matter, a Relay stands between game and server, and its Spoil callback
 * holds back or refuses answers.
 */
using System.Text.RegularExpressions;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Net;
using Tarvo.Client.Tests.Shop;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Presenter.Home;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Home;

/// <summary>The real server's greetings when the player arrives at home.</summary>
public sealed class GreetingTests(ServerFixture server)
{
    [Fact]
    public void The_first_arrival_shows_what_is_new_and_an_announcement_leads_to_its_gacha()
    {
        using var game = new HomeGame(server, before: FromTitle, isGreeted: true, given: player =>
            player.Get<PlayerSection>().FinishedTutorialAt = server.Now.AddDays(-30)
        );
        game.Until(() => Top(game) is HomePopup_HomeInformationDialogPresenter, "the fair");
        game.Idle();
        game.Save("popup-information");
        Assert.False(game.Sees("見にいく"));
        game.Press(Key.Escape);

        game.Until(() => Top(game) is Presenter.Shared.NoticeDialogPresenter, "the news");
        game.Idle();
        game.Press(Key.Escape);

        game.TapWhenFree("見にいく");
        game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.Gacha, "the gacha");
        game.Settle();
        Assert.False(game.Sees("見にいく"));
        Assert.Equal(3, game.Get<HomePopupViewModel>().DataList.Count);
    }

    /// <summary>All at once, they would take too much of a slow connection from the player's own calls.</summary>
    [Fact]
    public async Task Pictures_of_banners_load_two_at_a_time()
    {
        await using var relay = await Relay.Start(server.Address);
        var (asked, come) = (0, new TaskCompletionSource());
        relay.Spoil = answer =>
        {
            // Only the pictures wait for come. Other calls pass at once, so the game can reach
            // home meanwhile.
            if (!answer.Path.StartsWith("/banners/"))
                return Task.CompletedTask;
            Interlocked.Increment(ref asked);
            return come.Task;
        };
        using var game = new HomeGame(server, relay.Address);
        game.Until(() => asked >= 2, "the first pictures");
        // No picture has been answered yet, so a third request within this second would show that
        // the limit of two isn't kept.
        game.Run(1);
        Assert.Equal(2, asked);
        come.SetResult();
        // Banners that share an AssetURL count once, as their picture is asked for a single time.
        game.Until(() => asked == game.Home.HomeBanners.DistinctBy(static banner => banner.AssetURL).Count(), "the others");
    }

    [Fact]
    public void Gems_from_the_web_store_arrive_once_when_the_player_is_home()
    {
        using var game = new HomeGame(server);
        game.BeOfAge();
        game.OpenGemShop();
        game.Idle();
        game.Tap(game.Dialogs.AllDisplayDialogs[^1].FindDeep("AppPay")!);
        game.TapWhenFree("開く");
        game.Idle();
        var store = Assert.Single(game.Device.OpenedUrls);
        var product = server.World.Rows<PaymentMaster>().First(row => row.WithAppPay);
        using var browser = new HttpClient();
        var shelf = game.Wait(browser.GetStringAsync(store, TestContext.Current.CancellationToken));
        Assert.Contains(product.Name, shelf);
        // The same order number goes into the three posts below: a wrong token is turned down, the
        // right one is accepted, and its repetition is refused.
        var order = Regex.Match(shelf, "name=\"order\" value=\"([^\"]+)\"").Groups[1].Value;
        Assert.Contains("期限が切れました", Order("a guess"));
        Assert.Contains("まいど", Order(store.Split("token=")[1]));
        Assert.Contains("もう受けつけた", Order(store.Split("token=")[1]));
        game.Press(Key.Escape);

        // Read after the purchase but before the next arrival, so the 5000 gems are shown to come
        // with the return to home.
        var gems = game.Get<PlayerDataModel>().Gem.TotalGem;
        ComeHome();
        game.UntilSeen("受け取りました");
        Assert.Equal(gems + 5000, game.Get<PlayerDataModel>().Gem.TotalGem);
        game.TapWhenFree("OK");
        ComeHome();
        Assert.False(game.Home.IsPurchasedAppPay);

        // Posts the form as a browser would, with the order number and product of the enclosing
        // test, and returns the text of the answer. The valid ticket is cut from the store's
        // address, where it follows "token=".
        string Order(string ticket)
        {
            using var form = new FormUrlEncodedContent([new("token", ticket), new("order", order), new("product", product.Code)]);
            using var answer = game.Wait(browser.PostAsync(store, form, TestContext.Current.CancellationToken));
            return game.Wait(answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken));
        }

        // Leaves for another screen and returns with the back key, because the purchase is handed
        // out on arrival at home.
        void ComeHome()
        {
            game.Idle();
            game.TapThrough("シール");
            game.Press(Key.Escape);
            game.Settle();
            game.Idle();
        }
    }

    [Fact]
    public void A_fairs_coins_bring_a_warning_in_their_last_days()
    {
        // Items without an expiry date drop out, as a comparison with null is false. MinBy then
        // takes the next one to expire.
        var coin = server.World.Rows<ItemMaster>().Where(item => item.ExpiredAt > server.Now.DateTime).MinBy(item => item.ExpiredAt)!;
        // Starting 49 hours before the end leaves 2 days and 1 hour, which the dialog has to show
        // as two days.
        using var late = ServerFixture.At(new DateTimeOffset(coin.ExpiredAt!.Value.AddHours(-49), ServerFixture.Noon.Offset));
        using var game = new HomeGame(late, before: FromTitle, isGreeted: true, given: player =>
            player.Get<ItemsSection>().Amounts[coin.Code] = 12
        );

        PutAwayUntil<HomePopup_ExpiringItemDialogPresenter>(game);
        game.Save("popup-expiring");
        Assert.True(game.Sees(coin.Name) && game.Sees("あと2日") && game.Sees($"使用期限: {coin.ExpiredAt:yyyy年MM月dd日 HH:mm}"));
    }

    /// <summary>
    /// Hours are cut to whole days toward zero: 49 become 2, while 23 and -1 both become 0 and read
    /// as the last day. -25 become -1 and count as expired. A null stays null through the
    /// multiplication, so the method under test receives no time at all.
    /// </summary>
    [Theory]
    [InlineData(23, "あと1日以内")]
    [InlineData(49, "あと2日")]
    [InlineData(-1, "あと1日以内")]
    [InlineData(-25, "期限切れ")]
    [InlineData(null, "")]
    public void The_remaining_time_is_counted_in_whole_days(int? hours, string text) =>
        Assert.Equal(text, HomePopup_ExpiringItemDialogChildPresenter.RemainingText(hours * TimeSpan.FromHours(1)));

    [Fact]
    public void A_rankings_prize_is_summed_up_and_only_its_button_closes_it()
    {
        var ranking = server.World.Rows<ContentsRankingMaster>().First(row => row.Kind == (int)ContentsRankingMaster.KIND.Tournament);
        (string Code, int Quantity)[] items =
        [
            (Codes.FreeGem, 100),
            (Codes.ItemOf(HomeContent.TitleOf(3)), 1),
            (Codes.FreeGem, 23),
            (Codes.UnitCoin, 7),
        ];
        var prize = new HomePopupDTO
        {
            Name = ranking.Code,
            PopupKind = HomePopupDTO.PopupKindEnum.RankingReward,
            CommandValueNumbers = [12],
            Items = [.. items.Select(item => new ItemDTO { ItemCode = item.Code, Quantity = item.Quantity })],
        };
        using var game = new HomeGame(server, before: game => game.Home.SetHomePopupData(new() { HomePopups = [prize] }), isGreeted: true);

        PutAwayUntil<HomePopup_RankingRewardDialogPresenter>(game);
        game.Save("popup-ranking");
        // 123 is the sum of the two entries of free gems, 100 and 23.
        Assert.True(game.Sees("バトルラッシュ順位") && game.Sees("12位") && game.Sees("123"));
        Assert.Equal(
            2,
            game.Find<HomePopup_RankingRewardCellPresenter>().Object.GetAllInChildren<Presenter.Shared.RewardListIconPresenter>().Count()
        );
        // Escape must leave this dialog open; otherwise the tap on its button below would have
        // nothing to hit.
        game.Press(Key.Escape);
        game.Run(1);
        game.Tap("閉じる");
        game.Until(() => !game.Dialogs.IsShowAnyDialog(), "home");
    }

    /// <summary>
    /// The server's address replaces {0}. An address is the game's own only if a path closes the
    /// host before anything is appended. In the last two rows the server's address is merely the
    /// user part or the query, and the host is another one.
    /// </summary>
    [Theory]
    [InlineData("{0}/pages/shop?", true)]
    [InlineData("{0}", false)] // what is appended would become part of the host
    [InlineData("{0}@elsewhere.example/?", false)]
    [InlineData("https://elsewhere.example/?{0}/", false)]
    public void A_token_goes_only_to_the_games_own_hosts(string address, bool isOwn)
    {
        using var game = new HomeGame(server);
        Assert.Equal(isOwn, game.Get<AccessPointModel>().IsOwnAddress(string.Format(address, server.Address)));
    }

    [Fact]
    public void The_back_key_closes_what_is_open_before_it_asks_to_quit()
    {
        using var game = new HomeGame(server);
        game.Save("home");
        game.TapThrough("ユニット");
        game.Save("home-units");
        Escape();
        Assert.False(game.Sees("天啓付与"));

        var banners = game.Find<BannerListPresenter>();
        game.Wait(banners.OpenList(Data.Enum.Shared.BannerEnum.POSITION.left));
        game.Idle();
        game.Save("home-banners");
        Escape();
        Assert.False(banners.IsOpen);

        game.Tap(game.Find<View.Home.HeaderMenuView>().Object.FindDeep("PictureAlone")!);
        game.Idle();
        Escape();

        game.TapThrough("もようがえ");
        game.Save("home-arranging");
        game.TapThrough("背景");
        Escape();
        // Escape has closed only the choice of backgrounds: the arranging screen with its own
        // button is still there.
        Assert.True(game.Sees("おまかせ"));
        Escape();
        game.TapThrough("シール修行");
        Assert.True(game.Sees("シールをレベル2にする"));
        Escape();
        game.TapThrough("属性");
        Escape();
        Assert.False(game.Dialogs.IsShowAnyDialog());
        game.Tap(game.Find<Presenter.Shared.MenuButtonPresenter>().Object);
        game.Idle();
        game.Tap(game.Dialogs.AllDisplayDialogs[^1].GetAllInChildren<Label>().First(label => label.Text == "ユニット").Object);
        game.Idle();
        game.Save("menu-units");

        // Besides going back, this checks that the question about quitting doesn't come up while
        // there is something else to close.
        void Escape()
        {
            game.Press(Key.Escape);
            game.Idle();
            Assert.False(game.Sees("終わりますか"));
        }
    }

    [Fact]
    public async Task A_player_who_is_refused_at_home_can_quit_with_the_back_key()
    {
        await using var relay = await Relay.Start(server.Address);
        // Only the call that enters home is refused, so the game gets as far as the home screen
        // but without that answer's data.
        relay.Spoil = static answer => answer.Path.EndsWith("enter_home") ? answer.Refuse("こみあっています。") : Task.CompletedTask;
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate(nameof(ConnectionErrorException));
        game.TapWhenFree("OK");
        game.Idle();
        game.Save("home-refused");
        // A visible picture without a sprite is a white square.
        var pictures = game.Find<View.Home.PlayerInfoView>().Object.GetAllInChildren<Image>();
        Assert.DoesNotContain(pictures, static picture => picture is { Enabled: true, Sprite: null, Color: { Alpha: 1, Red: 1 } });
        game.Press(Key.Escape);
        game.UntilSeen("終わりますか");
    }

    static void FromTitle(HomeGame game) => game.Home.SetIsTransitionFromTitle(true);

    /// <summary>
    /// The last dialog in the list counts as the front one. The result is null if none is open or
    /// if it holds no dialog presenter.
    /// </summary>
    static Mirel.Interface.IDialogPresenter? Top(HomeGame game) =>
        game.Dialogs.AllDisplayDialogs.LastOrDefault()?.GetInChildren<Mirel.Interface.IDialogPresenter>();

    /// <summary>
    /// Escape is pressed only for a dialog in the way: not when none is open, not for the wanted
    /// one, and not for HomePopupsControlDialogPresenter. Top is read again after the press, so a
    /// dialog that it uncovers ends the wait in the same try. The wanted dialog stays open for the
    /// caller.
    /// </summary>
    static void PutAwayUntil<TDialog>(HomeGame game) =>
        game.Until(
            () =>
            {
                game.Idle();
                if (Top(game) is not (null or TDialog or HomePopupsControlDialogPresenter))
                    game.Press(Key.Escape);
                return Top(game) is TDialog;
            },
            typeof(TDialog).Name
        );
}
