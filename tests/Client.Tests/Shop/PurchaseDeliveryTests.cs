/*
 * Breaks or delays the calls between client and server with a Relay and checks that a paid order
 * is credited once, to the account that placed it. Start creates the game in the device folder,
 * which outlives it, so a second Start on the same folder finds the login and the open orders of
 * the first. A game has to be disposed before the next Start replaces it. BuyUntil brings a
 * purchase to the chosen cut, and OrderForLater leaves orders unpaid until a test moves ServerTime
 * beyond LocalStore.DeferredSeconds.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Client.Tests.Player;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Shop;

/// <summary>A paid purchase is delivered exactly once, wherever the way from the store to the player is cut.</summary>
public sealed class PurchaseDeliveryTests(ServerFixture server) : IAsyncLifetime
{
    /// <summary>
    /// The points at which a purchase can be interrupted, in the order in which it passes them,
    /// with the deferred payment as a case of its own. BuyUntil turns each into the call to spoil.
    /// </summary>
    public enum Cut
    {
        /// <summary>
        /// If the program ends, no call is spoiled: it ends with the store's dialog open. Otherwise
        /// the answer to /prepare is refused, so the dialog isn't reached. Nothing is paid in
        /// either case.
        /// </summary>
        BeforeTheStoreAnswers,
        /// <summary>
        /// The store has taken the payment, but /purchase is redirected, so the server credits
        /// nothing until the client tries again.
        /// </summary>
        BeforeTheServerHears,
        /// <summary>
        /// The server has credited the purchase and only its answer is lost. The retry is therefore
        /// told that the purchase is already complete.
        /// </summary>
        BeforeTheClientHears,
        /// <summary>
        /// The answer to /consume_async is lost after the gems have been delivered, so there is
        /// nothing left to announce.
        /// </summary>
        AfterAllIsConfirmed,
        WhileThePaymentIsDeferred,
    }

    const string Product = "ジェム 100個";
    /// <summary>
    /// The relay sends this text with a refusal, the player reads it as a message, and Start tells
    /// the game to tolerate it.
    /// </summary>
    const string Trouble = "つながりません";

    /// <summary>
    /// Stands for the player's computer. It is made once per test and handed to each game, so
    /// unfinished orders survive the end of the program.
    /// </summary>
    readonly string _device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;
    Relay _relay = null!;
    HomeGame _game = null!;
    /// <summary>
    /// Set in the relay's callback, which may run on another thread, and polled by the test, so it
    /// has to be volatile.
    /// </summary>
    volatile bool _wasCut;

    public async ValueTask InitializeAsync() => _relay = await Relay.Start(server.Address);

    public async ValueTask DisposeAsync()
    {
        // The game goes first, because it still uses the relay and keeps its files in the folder.
        _game.Dispose();
        await _relay.DisposeAsync();
        Directory.Delete(_device, recursive: true);
    }

    /// <summary>
    /// Gems is what the player owns in the end, and 100 is the size of the pack. A null message
    /// means that the return is silent, either because nothing was paid or because the delivery was
    /// already known.
    /// </summary>
    [Theory]
    [InlineData(Cut.BeforeTheStoreAnswers, true, 0, null)]
    [InlineData(Cut.BeforeTheStoreAnswers, false, 0, null)]
    [InlineData(Cut.BeforeTheServerHears, true, 100, Product + "の購入が完了しました")]
    [InlineData(Cut.BeforeTheServerHears, false, 100, Product + "の購入が完了しました")]
    [InlineData(Cut.BeforeTheClientHears, true, 100, Product + "の購入はすでに完了しています")]
    [InlineData(Cut.BeforeTheClientHears, false, 100, Product + "の購入はすでに完了しています")]
    [InlineData(Cut.AfterAllIsConfirmed, true, 100, null)]
    [InlineData(Cut.WhileThePaymentIsDeferred, true, 100, Product + "の購入が完了しました")]
    [InlineData(Cut.WhileThePaymentIsDeferred, false, 100, Product + "の購入が完了しました")]
    public void A_purchase_is_delivered_exactly_once(Cut cut, bool programEnds, int gems, string? message)
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        // The line has to stay broken until the cut has happened. It is restored right after, or
        // the retry would fail like the first call.
        BuyUntil(cut, programEnds);
        (_relay.Spoil, _relay.Redirect) = (null, static path => path);
        if (programEnds)
        {
            // The log belongs to this game, so it is read before the game is disposed. The next
            // game is checked at the end.
            AssertNoReceiptIsLogged();
            _game.Dispose();
        }
        else
            _game.Close();

        // At home, paid purchases are delivered by themselves.
        var isAtHome = programEnds && message is not null && cut != Cut.WhileThePaymentIsDeferred;
        // A message that has been read at home doesn't come again in the shop, so each row reads
        // it in one place. With BeforeTheServerHears, for instance, it is read at home if the
        // program ended and in the reopened shop if it didn't.
        if (isAtHome)
            StartUntil(message!);
        else if (programEnds)
            Start();
        _game.OpenGemShop();
        if (cut == Cut.WhileThePaymentIsDeferred)
        {
            _game.Idle();
            // The order is known but unpaid, so opening the shop must not credit it yet.
            Assert.Equal(0, _game.Get<PlayerDataModel>().Gem.Paid);
            // Ten times the delay puts the payment well in the past, whatever time the steps
            // before it took.
            ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        }
        if (message is not null && !isAtHome)
            _game.Read(message);
        // Another visit delivers nothing more.
        _game.Close();
        _game.OpenGemShop();
        _game.Idle();

        // The one dialog is the shop itself, so no message is left over it.
        Assert.Equal(1, _game.Dialogs.GetDisplayDialogCount());
        Assert.Empty(_game.Get<LocalStoreSaveModel>().Orders);
        Assert.Equal(gems, _game.Get<PlayerDataModel>().Gem.Paid);
        // The server's own count matters as much as the client's. The pack costs 120, so a second
        // delivery would show up as 200 gems and 240 spent.
        _game.OnServer(player =>
            Assert.Equal(
                (gems, gems > 0 ? 120 : 0),
                (player.Get<ItemsSection>().PaidGems, player.Get<PaymentsSection>().SpentInMonthOf(server.Now))
            )
        );
        AssertNoReceiptIsLogged();
    }

    [Fact]
    public void Another_accounts_purchase_leaves_the_shop_open_and_is_reported_once()
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        BuyUntil(Cut.BeforeTheClientHears, programEnds: true);
        _relay.Spoil = null;
        // A new login ID makes the next start a different player on the same computer, while the
        // unfinished order stays in the device folder.
        _game.Get<LoginIdModel>().SetupUUID(Guid.NewGuid().ToString());
        _game.Dispose();

        StartUntil("この購入はすでに処理されています");
        _game.BeOfAge();
        _game.OpenGemShop();
        Assert.Equal(1, _game.Dialogs.GetDisplayDialogCount());
        Assert.Empty(_game.Get<LocalStoreSaveModel>().Orders);
        // The server has credited the purchase to the first account, so the second one gets
        // nothing from it.
        Assert.Equal(0, _game.Get<PlayerDataModel>().Gem.Paid);

        // A refusal of the other account's purchase doesn't hold up the player's own.
        BuyUntil(Cut.BeforeTheClientHears, programEnds: false);
        _relay.Spoil = null;
        _game.Close();
        // The program is still running, so home has to be loaded again before it picks up the
        // unfinished purchase.
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.Home));
        _game.PassGreetingsUntil(Product + "の購入はすでに完了しています");
    }

    [Fact]
    public void Another_accounts_open_orders_are_left_to_it_and_the_players_own_are_announced_as_such()
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        BuyUntil(Cut.WhileThePaymentIsDeferred, programEnds: true);
        _game.Get<LoginIdModel>().SetupUUID(Guid.NewGuid().ToString());
        _game.Dispose();

        Start(isGreeted: true);
        // Waits until the greetings have run dry. Four rounds without a dialog end the loop. A
        // dialog is closed and sets the count back, which the loop's step then raises to 1, so
        // three more quiet rounds are needed.
        for (var quiet = 0; quiet < 4; quiet++)
        {
            _game.Run(.5);
            _game.Idle();
            Assert.False(_game.Sees("別のプレイヤー"));
            if (!_game.Dialogs.IsShowAnyDialog())
                continue;
            _game.Press(Key.Escape);
            quiet = 0;
        }
        _game.BeOfAge();
        // The first account's order gets paid while the second one is playing.
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.OpenGemShop();
        _game.Read("この購入は別のプレイヤーのものです");
        _game.Order("ジェム 800＋100個");
        _game.TapWhenFree("支払う");

        // As a new purchase, not as the end of an old one.
        _game.UntilSeen("ジェム 800＋100個を購入しました");
        // The player's own order has been completed and removed. The one that remains belongs to
        // the first account, which can still collect it.
        Assert.Single(_game.Get<LocalStoreSaveModel>().Orders);
    }

    [Fact]
    public void What_another_account_has_paid_for_does_not_disturb_a_purchase()
    {
        OrderForLater(Product);
        _game.Get<LoginIdModel>().SetupUUID(Guid.NewGuid().ToString());
        _game.Dispose();

        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        _game.Order("ジェム 800＋100個");
        _game.UntilSeen("お試しストア");
        // The other account's payment falls due while the store's dialog is open for this player's
        // order, which must still be payable afterwards.
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.Read("この購入は別のプレイヤーのものです");
        _game.TapWhenFree("支払う");
        _game.Read("ジェム 800＋100個を購入しました");
    }

    [Fact]
    public void APaymentThatOvertakesItsOrderOnASlowLineIsDelivered()
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        var (calls, isSlow) = (0, new TaskCompletionSource());
        // Holds back the answer to the first /purchase, the one for the order itself. Later calls
        // pass, so the payment can overtake it.
        _relay.Spoil = answer =>
            answer.Path.EndsWith("/purchase") && Interlocked.Increment(ref calls) == 1 ? isSlow.Task : Task.CompletedTask;
        _game.Order(Product);
        _game.TapWhenFree("あとで支払う");
        // Time may move only once the order's call is on the line, or there would be nothing to
        // overtake.
        _game.Until(() => calls == 1, "the order");
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.Run(.5);
        isSlow.SetResult();
        _game.Read(Product + "を購入しました");
    }

    [Fact]
    public void ALatePaymentDoesNotLetThePlayerOrderTwiceOnASlowLine()
    {
        OrderForLater(Product);
        var isSlow = new TaskCompletionSource();
        // With the answer to /prepare held back, the second order is still under way when the
        // payment for the first one comes in.
        _relay.Spoil = answer => answer.Path.EndsWith("/prepare") ? isSlow.Task : Task.CompletedTask;
        _game.Order("旅立ちのお弁当");
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.TapWhenFree("OK");
        _game.Until(() => !_game.Sees(Product + "を購入しました"), "the shop");
        _game.Run(1);
        // Closing the message about the first product must not free the screen, since the second
        // order is still waiting for its answer.
        Assert.True(ScreenHolds.Current.BlocksTaps);
        isSlow.SetResult();
        _game.TapWhenFree("支払う");
        _game.Read("購入が完了しました");
    }

    [Fact]
    public void AProductThatIsStillOnItsWayIsNotSoldAgain()
    {
        const string onlyOnce = "旅立ちのお弁当";
        // This product can be bought once, and its first order is placed but unpaid when the
        // second one starts.
        OrderForLater(onlyOnce);
        var isSlow = new TaskCompletionSource();
        _relay.Spoil = answer => answer.Path.EndsWith("/prepare") ? isSlow.Task : Task.CompletedTask;
        _game.Order(onlyOnce);
        _game.Run(1);
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.UntilSeen(onlyOnce + "を購入しました");
        isSlow.SetResult();
        _game.Run(2);
        // The delivery has used up the only purchase, so the late answer must not open the store
        // for another.
        Assert.False(_game.Sees("お試しストア"));
    }

    [Fact]
    public void Purchases_paid_at_the_same_time_are_all_delivered()
    {
        string[] products = [Product, "旅立ちのお弁当"];
        OrderForLater(products);
        var gems = new List<int>();
        // Notes the player's paid gems as each answer to /purchase passes, which shows whether the
        // deliveries overlap.
        _relay.Spoil = answer =>
        {
            if (answer.Path.EndsWith("/purchase"))
                gems.Add(_game.Get<PlayerDataModel>().Gem.Paid);
            return Task.CompletedTask;
        };
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        // The messages are read from the last product to the first, because the later one lies
        // over the earlier.
        foreach (var product in products.Reverse())
            _game.Read(product + "を購入しました");

        // The second isn't answered before the first has been delivered.
        Assert.Equal([0, 100], gems);
        Assert.Equal(500, _game.Get<PlayerDataModel>().Gem.Paid);
    }

    [Fact]
    public void Of_purchases_paid_at_the_same_time_only_one_meets_a_dead_connection()
    {
        OrderForLater(Product, "旅立ちのお弁当");
        // A hanging call ends only by its timeout, so a short one keeps the test quick.
        _game.Get<ClientSettings>().CallTimeout = TimeSpan.FromSeconds(1);
        var calls = 0;
        // The comparison holds for each /purchase, since the counter is raised before it. It
        // serves to count the calls, and all of them hang.
        _relay.Spoil = answer =>
            answer.Path.EndsWith("/purchase") && Interlocked.Increment(ref calls) > 0 ? answer.Hang() : Task.CompletedTask;
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.UntilSeen("通信が切断されました");
        _game.TapWhenFree("OK");
        _game.Until(() => _game.Scenes?.ActiveSceneCode == "Title", "the title");
        // The second purchase must not be sent into the dead connection, or the player would sit
        // through another timeout.
        Assert.Equal(1, calls);
    }

    [Fact]
    public void A_purchase_paid_during_a_battle_is_delivered_after_its_end()
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        _game.Order(Product);
        _game.UntilSeen("お試しストア");
        // The payment comes long after the way to the battle, which has many frames on a slow machine.
        const int late = 3600;
        ServerTime.AddSeconds(late);
        _game.TapWhenFree("あとで支払う");
        _game.Read("注文を受けつけました");
        _game.Close();
        _game.GoToParty(BattleWays.First);
        _game.Tap("出発");
        _game.UntilStatus(Model.Battle.CoreModel.STATUS.LOOP);
        ServerTime.AddSeconds(2 * late);
        // A delivery message also ends the wait, so one that comes during the battle fails the
        // next check at once instead of running into the time limit.
        _game.Until(() => _game.ShowsResult() || _game.Sees("購入完了"), "the result", 120);
        Assert.False(_game.Sees("購入完了"));

        _game.PassResult();
        ServerTime.AddSeconds(2 * late);
        _game.Read(Product + "の購入が完了しました");
    }

    /// <summary>The server accepts calls only from the computer on which the player has logged in last.</summary>
    [Fact]
    public void What_is_paid_after_a_login_on_another_computer_is_delivered_after_the_next_one_here()
    {
        const string late = "旅立ちのお弁当";
        OrderForLater(late);
        _game.Order(Product);
        _game.UntilSeen("お試しストア");
        // A login on the server alone leaves this client with a session that is no longer valid,
        // as if the player had logged in on another computer.
        _game.OnServer(player => server.Get<PlayerStore>().Login(player));
        _game.TapWhenFree("支払う");
        _game.UntilSeen("ほかのパソコン");
        // The earlier order gets paid too while the session is invalid, so two deliveries are
        // waiting for the next login.
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.TapWhenFree("OK");
        _game.UntilSeen("はじめる");

        _game.PassTitle(server);
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.Home));
        foreach (var product in (string[])[Product, late])
        {
            _game.PassGreetingsUntil(product + "の購入が完了しました");
            _game.Read(product + "の購入が完了しました");
        }
        // 100 from the gem pack and 400 from the other product: neither was lost or credited
        // twice.
        Assert.Equal(500, _game.Get<PlayerDataModel>().Gem.Paid);
    }

    /// <summary>
    /// On the title screen, the old session is about to end, so the server would refuse the purchase during the login. A story may read
    /// itself, and a message would hide it.
    /// </summary>
    [Theory]
    [InlineData(SceneCodes.Title, "はじめる")]
    [InlineData(SceneCodes.Scenario, "むかしむかし")]
    public void A_purchase_paid_at_a_bad_time_is_delivered_at_home(SceneCodes screen, string text)
    {
        OrderForLater(Product);
        _game.Close();
        // Gives the scenario screen a story with a single line, whose text shows that the screen
        // has been reached.
        _game
            .Get<StoryModel>()
            .BuildTutorialScenes(SceneCodes.Home, [new() { Code = "tale" }], [new() { Code = "line", Message = text }], null, null, null);
        var calls = 0;
        _relay.Spoil = answer =>
        {
            if (answer.Path.EndsWith("/purchase"))
                Interlocked.Increment(ref calls);
            return Task.CompletedTask;
        };
        _game.Wait(_game.Scenes.LoadScene(screen));
        _game.UntilSeen(text);
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.Idle();
        // The payment is already due, but the client must not even ask the server while this
        // screen is shown.
        Assert.Equal(0, calls);

        _game.Wait(_game.Scenes.LoadScene(SceneCodes.Home));
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.Read(Product + "の購入が完了しました");
    }

    [Fact]
    public void Over_an_open_order_message_only_the_delivery_is_announced()
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        _game.Order(Product);
        _game.TapWhenFree("あとで支払う");
        _game.UntilSeen("注文を受けつけました");
        ServerTime.AddSeconds(10 * LocalStore.DeferredSeconds);
        _game.Read(Product + "を購入しました");
        _game.Idle();
        // The older message has to go with the newer one, or the player would learn of a pending
        // order after its delivery.
        Assert.False(_game.Sees("注文を受けつけました"));
    }

    /// <summary>
    /// Starts the game itself, so a test must not call Start before it. It leaves the shop open,
    /// with the orders accepted but unpaid.
    /// </summary>
    void OrderForLater(params string[] products)
    {
        Start();
        _game.BeOfAge();
        _game.OpenGemShop();
        foreach (var product in products)
        {
            _game.Order(product);
            _game.TapWhenFree("あとで支払う");
            _game.Read("注文を受けつけました");
        }
    }

    /// <summary>Starts at home, where the store's message comes after the other greetings.</summary>
    void StartUntil(string message)
    {
        Start(isGreeted: true);
        _game.PassGreetingsUntil(message);
        _game.Read(message);
    }

    /// <summary>
    /// Overwrites the game without disposing of it, which is up to the caller. The tolerated errors
    /// are set per game and so have to be repeated here.
    /// </summary>
    void Start(bool isGreeted = false)
    {
        _game = new(server, _relay.Address, isGreeted: isGreeted, folder: _device);
        _game.TolerateLostAnswers();
        _game.Tolerate("Connection Error!");
        _game.Tolerate(Trouble);
    }

    /// <summary>
    /// Expects an open shop and leaves Spoil and Redirect in place, so the caller has to reset them
    /// before the purchase can go on. If the program is to end, the spoiled call hangs and the
    /// caller disposes of the game meanwhile. Otherwise it is refused and the message is read here.
    /// </summary>
    void BuyUntil(Cut cut, bool programEnds)
    {
        // Null means that no call is spoiled and the purchase simply stops at a dialog or an
        // accepted order.
        var call = cut switch
        {
            Cut.BeforeTheStoreAnswers => programEnds ? null : "/prepare",
            Cut.BeforeTheServerHears or Cut.BeforeTheClientHears => "/purchase",
            Cut.AfterAllIsConfirmed => "/consume_async",
            _ => null,
        };
        // Turn it into a call that changes nothing.
        if (cut == Cut.BeforeTheServerHears)
            _relay.Redirect = static path => path.Replace("/purchase", "/consume_async");
        _relay.Spoil = answer =>
        {
            // The path is compared as the client asked for it, so a redirected /purchase is still
            // recognised here.
            if (call is null || !answer.Path.EndsWith(call))
                return Task.CompletedTask;
            _wasCut = true;
            return programEnds ? answer.Hang() : answer.Refuse(Trouble);
        };

        _game.Order(Product);
        if (cut == Cut.WhileThePaymentIsDeferred)
        {
            _game.TapWhenFree("あとで支払う");
            _game.Read("注文を受けつけました");
        }
        else if (cut != Cut.BeforeTheStoreAnswers)
            _game.TapWhenFree("支払う");
        else if (programEnds)
            _game.UntilSeen("お試しストア");
        if (call is null)
            return;
        _game.Until(() => _wasCut, "the call");
        if (!programEnds)
            _game.Read(Trouble);
    }

    /// <summary>
    /// Searches the lines of all log levels, since a receipt must not appear even in the most
    /// detailed one. The text purchaseState serves as the mark of a receipt.
    /// </summary>
    void AssertNoReceiptIsLogged() =>
        Assert.DoesNotContain(Enum.GetValues<LogLevel>().SelectMany(_game.LinesOf), static line => line.Contains("purchaseState"));
}
