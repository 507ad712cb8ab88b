/*
 * Plays one account through a calendar of visits to a running test server, and checks that content
 * which comes round again starts fresh and pays its prizes a single time. Every visit begins with
 * Arrive, which moves the clock, logs in and builds a separate world for that moment; the later
 * steps read from that world what should be on. They note in shared fields what was met, bought
 * and earned, and the end of the long test compares these notes with what the server sent. xUnit
 * creates a new instance for each test case, so the notes start empty.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

/// <summary>A player plays on and off for nine weeks, and takes part in whatever is on.</summary>
public sealed class NineWeeksTests : IAsyncLifetime
{
    const int PassLevel = 3;

    /// <summary>Exchange points that are left over in each round of a gacha.</summary>
    const int SparePoints = 7;

    /// <summary>Noon on a Monday on which a round begins.</summary>
    static readonly DateTimeOffset _first = new(2027, 1, 25, 12, 0, 0, GameTime.Offset);

    /// <summary>
    /// The days on which the player plays. Among them is a Sunday. A whole week and a whole fair are missed, and the clock once goes back
    /// to the previous round.
    /// </summary>
    static readonly int[] _days = [0, 1, 6, 7, 10, 22, 27, 28, 27, 28, 30, 43, 47, 56, 62, 63];

    static readonly string[] _allOutBattles = [AllOutContent.AllOutBattle, AllOutContent.RegularBattle];

    /// <summary>
    /// Holds a code together with the beginning of its round, so the same code counts as new when
    /// it returns with another beginning. Passes, gachas, fairs and quests share this set.
    /// </summary>
    readonly HashSet<string> _met = [];
    /// <summary>
    /// Rankings with prizes in which the player got a rank. The end is part of the entry, so a
    /// ranking that returns in a later round counts again.
    /// </summary>
    readonly HashSet<(string Ranking, string EndAt)> _places = [];
    readonly List<(string Pass, string EndAt)> _passes = [];
    /// <summary>
    /// A list and not a set, so a prize that is announced twice is one too many in the final
    /// comparison.
    /// </summary>
    readonly List<string> _toldPrizes = [];
    /// <summary>
    /// Keyed by id, because a present that lies in the box for several visits is read each time but
    /// may count only once.
    /// </summary>
    readonly Dictionary<long, PresentDTO> _presents = [];
    /// <summary>
    /// The name of the master data that the server announced in each game week.
    /// </summary>
    readonly Dictionary<DateOnly, string> _masters = [];
    TestServer _server = null!;
    TestPlayer _player = null!;
    GameWorld _world = null!;
    int _sparePoints;
    int _stars;

    DateTimeOffset Now => _server.Clock.Now;

    public async ValueTask InitializeAsync() => _server = await TestServer.Start();

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    /// <summary>
    /// The second case restarts the server on each visit, so whatever the checks rely on has to
    /// outlive its memory.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Running_content_can_be_played_returns_fresh_and_pays_once(bool restarts)
    {
        _server.Clock.Now = _first;
        _player = await _server.Player();
        await _server.Raise(60, 12);
        await _server.Win(Chapters.OpensFairs);
        // Lies below day 0, so that the first visit is played in full.
        var latest = -1;
        foreach (var day in _days)
        {
            var presents = _presents.Count;
            await Arrive(day, restarts);
            // A day that was already reached must bring no new present. In _days this concerns the
            // second 27 and the second 28, which both come after the first 28.
            if (day <= latest)
                Assert.Equal(presents, _presents.Count);
            // The second 27 ends here. The second 28 equals the latest day and plays on, but every
            // round that is on was met on the first 28, so it takes the branches for known
            // content.
            if (day < latest)
                continue;
            latest = day;
            await KeepPasses();
            await Draw();
            await EmptyFairShops();
            await Compete();
        }

        // Rankings that are still running at the last visit, on day 63, are left out, as their
        // prizes aren't due yet.
        var ended = _places.Where(place => GameTime.Read(place.EndAt) <= Now).Select(place => place.Ranking).Order().ToList();
        // Keeps the comparisons below from passing on empty or very short lists.
        Assert.True(ended.Count >= 9);
        Assert.Equal(ended, _toldPrizes.Order());
        // Each ended ranking must have sent one present of free gems, so a prize that is missing
        // or paid twice changes the count.
        Assert.Equal(
            ended.Count,
            _presents.Values.Count(present => present.BodyText.Contains("ランキング") && present.ItemCode == Codes.FreeGem)
        );
        // If two weeks shared a name, the distinct count would be smaller.
        Assert.Equal(_masters.Count, _masters.Values.Distinct().Count());

        // The player has claimed nothing from a pass or for points, so all of it had to be sent.
        var title = _world.Get<BattlePassMaster>(PassContent.Season).Title;
        var rewards = _world
            .Rows<BattlePassRewardItemMaster>()
            .Where(reward => reward.GroupCode.StartsWith(PassContent.Season) && reward.Level <= PassLevel);
        // Each ended round of the season pass owes the rewards up to the level that was bought. If
        // those add up to 10 and two rounds have ended, the presents must hold 20.
        Assert.Equal(
            _passes.Count(pass => pass.Pass == PassContent.Season && GameTime.Read(pass.EndAt) <= Now) * rewards.Sum(row => row.ItemAmount),
            _presents.Values.Where(present => present.BodyText.StartsWith($"「{title}」")).Sum(present => present.Quantity)
        );
        Assert.Contains(_presents.Values, present => present.BodyText.Contains("ポイント報酬"));
        var gachas = _server.Get<PlayerStore>().Find(1)!.Peek<GachasSection>();
        // Points of past rounds remain in the state, so the sum is 7 for each round with a trade:
        // three rounds give 21.
        Assert.Equal(_sparePoints, Sum(gachas.Points));
        Assert.Equal(_stars, Sum(gachas.Exchanged));
        // Something must have been paid out, but the total has to stay below the spare points. An
        // exchange of every point, one for one, would fail here.
        Assert.InRange(_stars, 1, _sparePoints - 1);

        static int Sum(ByTime<int> points) => points.Values.Sum(static times => times.Values.Sum());
    }

    /// <summary>
    /// Leaves a battle of one kind open on day 0 and starts one of the other kind on day 8. Giving
    /// up must then end the second, which shows that the first no longer stands in its way.
    /// </summary>
    [Fact]
    public async Task A_challenge_left_open_ends_with_its_period()
    {
        _server.Clock.Now = _first;
        _player = await _server.Player();
        await _server.Win(Chapters.OpensContests);
        foreach (var (day, battle) in new[] { (0, AllOutContent.AllOutBattle), (8, AllOutContent.RegularBattle) })
        {
            await Arrive(day, restarts: false);
            await _player.Ok("POST", "all_out_battles/select_difficulty", new { all_out_battle_quest_code = battle + "_1", mock = false });
        }

        var givenUp = await _player.Ok("POST", "all_out_battles/surrender");
        Assert.Equal(AllOutContent.RegularBattle, givenUp["all_out_battle_code"].GetString());
    }

    /// <summary>
    /// An empty beginning means that the content isn't on. The length is checked first, so IsWithin
    /// doesn't get an empty beginning.
    /// </summary>
    bool IsOn(string begin, string end) => begin.Length > 0 && Now.IsWithin(begin, end);

    /// <summary>
    /// Asking also records: for the same code and beginning only the first call returns true, so a
    /// second call in one visit would give another answer.
    /// </summary>
    bool IsFirstMeeting(string code, object begin) => _met.Add($"{code} {begin}");

    /// <summary>Goes from the title to the home screen, and looks into the present box and at the gachas.</summary>
    async Task Arrive(int day, bool restarts)
    {
        // Has to be compared before the clock moves. On day 0 the clock already stands at _first,
        // so the first request succeeds; after a move it must be told that the date has changed.
        var isOtherDay = Now != _first.AddDays(day);
        _server.Clock.Now = _first.AddDays(day);
        if (restarts)
            await _server.Restart();
        // A restarted server may listen at another address, so the player's copy is renewed on
        // each visit.
        _player.Address = _server.Address;
        Assert.Equal(isOtherDay ? AppStatus.DateChanged : AppStatus.Success, (await _player.Get("units")).Status);

        // Read what should be on from a separate world, which the server doesn't influence.
        var (services, world) = TestWorld.Create(_server.Clock);
        await services.DisposeAsync();
        _world = world;

        var release = (await _player.Ok("GET", "systems/access_points"))["access_point.release_version"];
        var master = $"master_{release.GetProperty("master")}_{release.GetProperty("master_hash")}";
        // Arguments are evaluated from left to right, so the week's old name is read before the
        // new one replaces it. In a week seen for the first time the default compares the name
        // with itself; later visits in that week, even after the clock went back, must get the
        // same name.
        Assert.Equal(_masters.GetValueOrDefault(Now.GameWeek(), master), _masters[Now.GameWeek()] = master);
        using var http = new HttpClient();
        Assert.NotEmpty(await http.GetStringAsync($"{_server.Address}/master/{master}.size.json", TestContext.Current.CancellationToken));

        await _player.Login();
        await _player.Ok("POST", "login_bonuses/receive");
        foreach (var popup in ServerJson.Read<EnterHomeDTO>((await _player.Ok("GET", "players/enter_home")).Body).HomePopups)
            if (popup.PopupKind == HomePopupDTO.PopupKindEnum.RankingReward)
                _toldPrizes.Add(popup.Name);
        foreach (var present in ServerJson.Read<PresentBoxDTO>((await _player.Ok("GET", "presents"))["user_data.present_boxes"]).Presents)
            _presents[present.Id] = present;
        var exchanged = (await _player.Ok("GET", "gachas?exchange_point=True"))["reward.items"];
        _stars += exchanged.EnumerateArray().Sum(item => item.GetProperty("quantity").GetInt32());
        await _server.GiveGems(100_000);
    }

    async Task KeepPasses()
    {
        foreach (var row in _world.Rows<BattlePassMaster>().Where(row => IsOn(row.BeginningAt, row.EndAt)))
        {
            var isNew = IsFirstMeeting(row.Code, row.BeginningAt);
            var records = (await _player.Ok("GET", "battle_passes"))["user_data.battle_passes"]
                .EnumerateArray()
                .Select(pass => ServerJson.Read<BattlePassDTO>(pass));
            // A pass without a record is treated like an empty record, so a new round may show
            // either.
            var record = records.SingleOrDefault(pass => pass.BattlePassCode == row.Code) ?? new();
            Assert.Equal(isNew ? (0, 0) : (PassLevel, 2), (record.Level, record.BattlePassCourses.Count));

            var offers = await _player.Ok("GET", $"payments/paid_battle_pass?battle_pass_code={row.Code}");
            var product = offers["update_player_entity.master.payment_masters.0.code"].GetString();
            var bought = await _player.Ok("POST", "payments/purchase", new { payment_code = product, transaction_id = Guid.NewGuid() });
            // The purchase is tried on each visit. A new round answers 401 and a known one 103,
            // and only a new one goes on to buy levels.
            Assert.Equal(isNew ? 401 : 103, bought["purchase_status"].GetInt32());
            if (!isNew)
                continue;
            await _player.Ok("POST", "battle_passes/purchase_level", new { battle_pass_code = row.Code, will_level = PassLevel });
            _passes.Add((row.Code, row.EndAt));
        }
    }

    async Task Draw()
    {
        foreach (
            var gacha in _world
                .Rows<GachaMaster>()
                .Where(row => IsOn(row.BeginningAtText, row.EndAtText) && row.GachaCeilingCode.Length > 0)
        )
        {
            var offer = _world
                .Rows<GachaCeilingItemMaster>()
                .First(row => row.GachaCeilingCode == gacha.GachaCeilingCode && row.ExchangeLimit == 1);
            var trade = new { gacha_code = gacha.Code, gacha_ceiling_item_code = offer.Code };
            if (!IsFirstMeeting(gacha.Code, gacha.BeginningAtText))
            {
                // A later visit in the same round must still find what the trade left over. A
                // round with a new beginning doesn't come here, and has to start again at the 1
                // point of its first draw.
                Assert.Equal(SparePoints, CeilingOf(await _player.Ok("GET", "gachas"), gacha));
                continue;
            }

            var drawn = await _player.Ok("POST", "gachas/multiple_pick", new { gacha_button_code = GachaContent.ButtonOf(gacha.Code, 1) });
            Assert.Equal(1, CeilingOf(drawn, gacha));
            // Replaces the point from the draw with the price plus 7, so that the trade leaves
            // exactly 7. With a price of 200 that is 207 before it and 7 after it.
            await _server.Change(state => state.SetGachaPoints(_world, gacha.Code, offer.RequiredPoint + SparePoints));
            await _player.Ok("POST", "gachas/point_trade", trade);
            _sparePoints += SparePoints;
        }

        static int CeilingOf(TestReply reply, GachaMaster gacha) =>
            reply.Find("user_data.gacha_ceilings", "gacha_ceiling_code", gacha.GachaCeilingCode).GetProperty("point").GetInt32();
    }

    async Task EmptyFairShops()
    {
        foreach (var (fair, shop) in Shops.OfFairs)
        {
            var section = _world.Rows<EventSectionMaster>().First(row => row.EventCode == fair);
            if (!IsOn(section.BeginningAt, section.EndAt))
                continue;
            var tickets = _world
                .Rows<ShopItemMaster>()
                .First(row => row.ShopCode == ShopContent.CodeOf(shop) && row.DisplayName == "めくりチケット");
            // Coins are given on every visit. The same amount was enough for the first purchase,
            // so the refusal in a known fair comes from the stock that was bought out.
            await _server.Give(1, (Fairs.CoinOf(fair), 99_999));
            var bought = await _player.Post("shops/purchase_item", new { shop_item_code = tickets.Code, quantity = tickets.Stock });
            Assert.Equal(IsFirstMeeting(fair, section.BeginningAt) ? AppStatus.Success : AppStatus.Dialog, bought.Status);

            var quest = _world.Rows<QuestMaster>().First(row => row.QuestGroupCode == Fairs.GroupOf(fair, 1));
            await _player.Ok("POST", "battles/start", BattleClient.Request(quest.Code));
        }
    }

    /// <summary>Fights once in each round of a contest, and notes the ranks that this earns.</summary>
    async Task Compete()
    {
        await Fight($"quest_{TournamentContent.Tournament}_1", TournamentContent.Tournament);
        await Fight(DamageChallengeContent.DamageQuest, DamageChallengeContent.DamageQuest);
        foreach (var battle in _allOutBattles)
            await Fight($"quest_{battle}_1", battle);

        async Task Fight(string code, string subject)
        {
            // IsOn is asked first, so a round is noted as met only while it is on. The player must
            // have rank 0 in each of its rankings before the single fight, and another rank after
            // it.
            var quest = _world.Get<QuestMaster>(code);
            if (!IsOn(quest.BeginningAtText, quest.EndAtText) || !IsFirstMeeting(code, quest.BeginningAtText))
                return;
            var rankings = _world.Rows<ContentsRankingMaster>().Where(row => row.KindCode == subject).ToList();
            foreach (var ranking in rankings)
                Assert.Equal(0, await RankIn(ranking));
            if (_allOutBattles.Contains(subject))
                await _player.Ok(
                    "POST",
                    "all_out_battles/select_difficulty",
                    new { all_out_battle_quest_code = subject + "_1", mock = false }
                );
            if (subject == DamageChallengeContent.DamageQuest)
                await Hit(code);
            else
                await BattleClient.Play(_player, code, usesFinales: false);
            // Post leaves the status unchecked, so this step passes whatever the server answers.
            if (_allOutBattles.Contains(subject))
                await _player.Post("all_out_battles/surrender");
            foreach (var ranking in rankings)
            {
                Assert.NotEqual(0, await RankIn(ranking));
                // A ranking without borders has no prizes.
                if (_world.Of<ContentsRankingBorderMaster>(border => border.ContentsRankingCode, ranking.Code).Count > 0)
                    _places.Add((ranking.Code, ranking.EndAt));
            }
        }

        // Its battle lasts until the time is up, so this only starts it, and sets the damage directly.
        async Task Hit(string quest)
        {
            await _player.Ok("POST", "battles/start", BattleClient.Request(quest));
            var code = _world.Rows<ContentsPointMaster>().First(row => row.KindCode == quest).Code;
            await _server.Change(state => state.SetPoints(_world, code, 60_000));
        }

        async Task<int> RankIn(ContentsRankingMaster ranking) =>
            (await _player.Ok("GET", $"events/ranking_list?ranking_code={ranking.Code}"))["current_player_ranking.rank"].GetInt32();
    }
}
