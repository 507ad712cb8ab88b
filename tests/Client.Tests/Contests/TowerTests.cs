/*
 * Climbs towers through the game's screens, with the player's progress written into the server's
 * state beforehand. Arrive creates the game and stops at the list of towers; Enter goes on into
 * one of them. One of the two must run first in a test, because the other helpers, Scene and
 * Dispose all use the game that Arrive sets. TapTower, TapFloor and Refused then act on whatever
 * screen is open. Results are checked both on the screen and in the client's models.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View;

namespace Tarvo.Client.Tests.Contests;

/// <summary>Towers as a player climbs them, from the home screen.</summary>
public sealed class TowerTests(ServerFixture server) : IDisposable
{
    const string Stars = "tower_0001";
    /// <summary>
    /// Closed on Wednesdays and Sundays, as the days in its message show. The first test needs it
    /// closed on the default server's day; the test of opening times brings a server set to a
    /// Tuesday.
    /// </summary>
    const string Dusk = "tower_0003";

    /// <summary>
    /// Set by Arrive and not by the constructor, because each test chooses its own level, tower and
    /// server.
    /// </summary>
    HomeGame _game = null!;

    public void Dispose() => _game.Dispose();

    TowerSceneModel Scene => _game.Get<TowerSceneModel>();

    [Fact]
    public void A_player_wins_a_floor_climbs_takes_its_reward_and_goes_home()
    {
        // Without the prologue known, the first visit to a tower plays a story, which is skipped
        // below.
        Arrive(level: 2, knowsPrologue: false);
        _game.Save("tower-list");
        TapTower(Dusk);
        Assert.True(_game.Sees("この塔は月・火・木・金・土曜日に解放されます"));
        TapTower(Stars);
        _game.SkipStoryTo(SceneCodes.TowerDetail);
        _game.Save("tower-floor");

        // Level 2 means that floor 1 is won, floor 2 is next and floor 3 is still closed. The taps
        // therefore meet both refusals before the one floor that can be fought.
        TapFloor(3);
        Assert.True(_game.Sees("星読みの塔 - 3階"));
        Refused("この階は解放されていません");
        TapFloor(1);
        Refused("この階はクリア済みです");
        TapFloor(2);
        _game.TapThrough("クリア編成");
        _game.Save("tower-parties");
        _game.TapThrough("閉じる", "挑戦する");
        _game.SetOut();
        _game.LeaveBattleTo(SceneCodes.TowerDetail);

        var figure = _game.Find<TowerLevelListView>().Object.FindDeep("Climber")!.Place;
        // Read before the climb is played, while the figure still stands on the old floor;
        // afterwards it must be one row higher, compared to one decimal place.
        var below = figure.AnchoredPosition.Y;
        _game.Run(3);
        Assert.Equal(below + TowerLevelListChildView.Height, figure.AnchoredPosition.Y, 1);
        Assert.True(_game.Sees("星読みの塔 - 3階") && Scene.SelectedTower!.IsDispBadge);
        _game.Save("tower-climbed");

        // Taken before the reward is claimed, so that the gain of 30 can be told from what the
        // veteran already had.
        var gems = _game.Get<PlayerDataModel>().Gem.TotalGem;
        _game.Tap("階層報酬");
        _game.TapWhenFree("OK");
        _game.UntilSeen("5 階");
        _game.Idle();
        _game.Save("tower-missions");
        Assert.Equal((gems + 30, false), (_game.Get<PlayerDataModel>().Gem.TotalGem, Scene.SelectedTower!.IsDispBadge));
        _game.TapThrough("閉じる", "ランキング");
        _game.Save("tower-ranking");
        Assert.True(_game.Sees("到達階数ランキング") && _game.Sees("最上階") && _game.Sees("3 階"));
        _game.TapBesideDialog();
        Assert.False(_game.Dialogs.IsShowAnyDialog());

        // Escape leaves one screen at a time, so each press waits for its screen before the next
        // one.
        foreach (var screen in (SceneCodes[])[SceneCodes.Tower, SceneCodes.QuestList, SceneCodes.Home])
        {
            _game.Press(Key.Escape);
            _game.WaitForScreen(screen);
        }
    }

    [Fact]
    public void An_automatic_climb_stops_before_a_floor_with_a_story()
    {
        // From level 8 the climb wins floors 8 and 9 and stops at 10, the floor with a story. That
        // story then plays when floor 10 is started by hand, before the party is chosen.
        Enter(level: 8);
        _game.Tap(_game.Find<TowerLevelDetailView>().Object.GetInChildren<Toggle>()!.Object);
        _game.TapThrough("挑戦する");
        _game.SetOut();
        _game.Until(() => _game.Sees("7階") && _game.Sees("9階"), "the second floor of the climb", 120);
        _game.Run(2);
        _game.Save("tower-auto");
        _game.UntilSeen("シナリオ再生のため", 120);
        _game.LeaveBattleTo(SceneCodes.TowerDetail);
        _game.Run(3);
        Assert.True(_game.Sees("星読みの塔 - 10階"));

        _game.Tap("挑戦する");
        _game.SkipStoryTo(SceneCodes.PartyEdit);
        _game.Press(Key.Escape);
        _game.WaitForScreen(SceneCodes.TowerDetail);
    }

    [Fact]
    public void A_feather_restores_the_days_climbs_and_a_won_floor_plays_its_story_again()
    {
        // Ten climbs use up the day, hence the refusal. Level 12 puts floor 10 among the won
        // floors, whose stories can be played again.
        Enter(level: 12, climbedToday: 10);
        _game.Save("tower-spent");
        Refused("本日は挑戦できません");
        var feathers = Feathers();
        _game.TapThrough("羽根で回復", "回復する");
        Assert.True(Scene.SelectedTower!.DailyClearCount == 0 && Scene.IsEnableStart());
        Assert.Equal(feathers - 1, Feathers());
        // The count is back at 0, so the same button now brings a notice to be closed with OK
        // instead of the choice to recover.
        _game.TapThrough("羽根で回復");
        Assert.True(_game.Sees("使いきると"));
        _game.TapThrough("OK");

        // Brings floor 10, two below the player's own, within reach of the tap.
        _game.Drag(new(480, 500), new(480, 900), frames: 120);
        _game.Run(2);
        TapFloor(10);
        _game.Save("tower-story-floor");
        _game.TapThrough("ストーリー");
        _game.Tap("再生する");
        _game.SkipStoryTo(SceneCodes.TowerDetail);
        Assert.True(_game.Sees("星読みの塔 - 10階"));

        int Feathers() => _game.Get<ItemModel>().GetItemByCode($"item_{Stars}_feather")!.Quantity;
    }

    [Fact]
    public void A_climbers_party_is_shown_without_pages_and_a_held_unit_shows_its_growth()
    {
        Enter(level: 2);
        _game.TapThrough("ランキング");
        // The first ranking entry in the model and the first cell on the screen must be the same
        // climber, because the dialog is checked against this party. The last button of the cell
        // opens it.
        var party = _game.Get<ContentsRankingModel>().RankingDTOs[0].RankingParties[0];
        _game
            .Find<RankingDialogView>()
            .Object.GetAllInChildren<TowerRankingCellView>()[0]
            .Object.GetAllInChildren<Tarvo.Shared.CustomButton>()[^1]
            .Click();
        _game.Idle();
        _game.Save("tower-party");
        var icons = _game.Find<TowerPartyDialogPresenter>().Object.GetAllInChildren<TowerPartyDialogUnitIconPresenter>();
        // Without pages, the units of all squads are shown at once, so the icons must equal the
        // sum over the squads.
        Assert.Equal(party.Squads.Sum(squad => squad.SquadUnits.Count), icons.Count);
        Assert.True(_game.Sees($"{party.TotalPower}") && !_game.Sees("回目編成"));

        _game.Tap(icons[0].Object);
        _game.Idle();
        // The ranking and the party are open. A short tap adds nothing to them; only holding the
        // icon opens the third dialog.
        Assert.Equal(2, _game.Dialogs.GetDisplayDialogCount());

        _game.Hold(icons[0].Object);
        _game.Save("tower-party-unit");
        var (ranked, shown) = (party.Squads[0].SquadUnits[0], _game.Get<DetailDialogModel>().Unit!);
        Assert.Equal(3, _game.Dialogs.GetDisplayDialogCount());
        Assert.Equal((ranked.UnitCode, ranked.Level, ranked.AttainmentCount), (shown.UnitCode, shown.Level, shown.AttainmentCount));
    }

    /// <summary>
    /// Both rows have the tower quest type and differ only in category, so the category alone
    /// decides whether one enemy and one item are added.
    /// </summary>
    [Theory]
    [InlineData(QuestEnum.CATEGORY.Tower, 1)]
    [InlineData(QuestEnum.CATEGORY.Event, 0)]
    public void Guests_and_their_item_join_a_floor_only_when_they_are_meant_for_towers(QuestEnum.CATEGORY category, int more)
    {
        Enter(level: 2);
        var detail = _game.Find<TowerLevelDetailPresenter>();
        var before = IconsShown();
        var guests = new ContentsQuestExtendMaster
        {
            QuestKindsText = $"{(int)QuestEnum.TYPE.Tower}",
            QuestCategoriesText = $"{(int)category}",
            EnemyGroupCode = $"quest_{Stars}_table_1_5_wave2",
            ItemCode = Codes.GachaTicket,
            ItemAmount = 1,
        };
        // Called by hand because this master is built here and not deserialized, while its kinds
        // and categories are given as text.
        guests.OnAfterDeserialize();

        detail.ContentsQuestExtendMaster = guests;
        // The guests are set first because tapping the floor is what shows its enemies and rewards
        // anew. It is the floor that was open for the first count, so any difference comes from
        // the guests.
        TapFloor(2);

        Assert.Equal((before.Enemies + more, before.Rewards + more), IconsShown());

        (int Enemies, int Rewards) IconsShown() =>
            (detail.Object.GetAllInChildren<EnemyIconView>().Count, detail.Object.GetAllInChildren<ItemIconView>().Count);
    }

    [Fact]
    public void Above_the_last_floor_nothing_can_be_started()
    {
        // Level 21 lies past the last floor of this tower. In Dusk the same level is a floor that
        // waits for its opening time.
        Enter(level: 21, tower: "tower_0002");
        _game.Save("tower-top");
        Assert.True(_game.Sees(" - 最上階"));
        Assert.False(Scene.IsEnableStart());
        Refused("のぼりきりました");
    }

    [Fact]
    public void A_floor_says_when_it_opens()
    {
        using var tuesday = ServerFixture.At(ServerFixture.Noon.AddDays(-1));
        Enter(level: 21, tower: Dusk, on: tuesday);
        _game.Save("tower-endless");
        // On Wednesdays the tower itself is closed.
        Refused("2031/05/15 04:00 に解放されます");
    }

    /// <summary>
    /// Puts the player's progress into the server's state, starts the game and opens the list of
    /// towers. Without a server of its own, a test gets the one from the fixture.
    /// </summary>
    void Arrive(int level, int climbedToday = 0, string tower = Stars, bool knowsPrologue = true, ServerFixture? on = null)
    {
        on ??= server;
        _game = HomeGame.OfVeteran(on, player =>
        {
            player.Get<TowersSection>().Towers.Add(new TowerDTO(tower) { CurrentLevel = level });
            // Filed under the game day of the chosen server's clock, not the real date, so that
            // the climbs count as today's.
            player.Get<TalliesSection>().Counts[tower, on.Now.GameDay().Text()] = climbedToday;
            // Levels 12 and 21 also get a won quest of the tower; levels 2 and 8 do not.
            if (level > 10)
                player.Win(on.World, $"quest_{tower}_table_1_6");
        });
        if (knowsPrologue)
            _game.Get<TowerOpenSaveModel>().AddStoryCode(TaleContent.TowerStory);
        _game.TapThrough("クエスト", "塔");
        _game.UntilSeen("注目の報酬");
        _game.Run(1);
    }

    /// <summary>
    /// Leaves the prologue known, so that the tap on the tower leads straight to its floors without
    /// a story.
    /// </summary>
    void Enter(int level, int climbedToday = 0, string tower = Stars, ServerFixture? on = null)
    {
        Arrive(level, climbedToday, tower, on: on);
        _game.Save($"tower-list-{level}");
        TapTower(tower);
        _game.WaitForScreen(SceneCodes.TowerDetail);
    }

    void TapTower(string code)
    {
        // The last digit of the code picks the button: tower_0003 gives '3' - '1' = 2, the third
        // one. This needs codes that end in 1 to 9 and buttons in the order of the codes.
        _game.Tap(_game.Find<TowerButtonsView>().Object.GetAllInChildren<TowerView>()[code[^1] - '1'].Object);
        _game.Run(.3);
    }

    void TapFloor(int level)
    {
        // Single throws unless exactly one label in the list is this number. The tap then goes to
        // the whole row that holds the label.
        var number = _game.Find<TowerLevelListView>().Object.GetAllInChildren<Label>().Single(label => label.Text == $"{level}");
        _game.Tap(number.Object.GetInParents<TowerLevelListChildView>()!.Object);
        _game.Run(2);
    }

    /// <summary>
    /// Tries to start the open floor and waits for the reason it cannot be. The time afterwards
    /// lets the message pass before the next step.
    /// </summary>
    void Refused(string why)
    {
        _game.Tap("挑戦する");
        _game.UntilSeen(why);
        _game.Run(2);
    }
}
