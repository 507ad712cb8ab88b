/*
 * Checks lookups whose answer depends on the time, on progress or on a kind: event sections,
 * regular contents, tower floors, balloons, login movies and journeys. The dates Past, Now and
 * Future are laid around the current moment, and rows that begin or end exactly at Now test that
 * both bounds are inclusive. Each test loads rows through MastersSetup, queries the model and then
 * compares the messages in the shared _world field. The models differ in how they treat a missing
 * date or a missing row, so a rule seen in one test must not be carried over to another.
 */
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Data.Tests.Master;

public sealed class ContentLookupTests : IDisposable
{
    const string Past = "2024-04-01T00:00:00+09:00";
    /// <summary>
    /// The expected results hold when the clock of the code under test reads this very moment.
    /// Moving this value alone would break the tests that use it as an inclusive bound.
    /// </summary>
    const string Now = "2024-05-01T12:00:00+09:00";
    const string Future = "2024-06-01T00:00:00+09:00";

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so every case starts with its
    /// own World. Reading Lines also empties it: several tests compare the messages so far and
    /// later expect an empty list.
    /// </summary>
    readonly World _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void One_unreadable_date_closes_only_one_event_section()
    {
        var model = new EventMasterModel();
        // "from now" begins and "until now" ends exactly at Now, and both count as open. A missing
        // beginning means already begun, but a missing end means closed, so "no end" is left out.
        model.MastersSetup<EventSectionMaster>([
            new()
            {
                Code = "from now",
                BeginningAt = Now,
                EndAt = Future,
            },
            new()
            {
                Code = "bad",
                BeginningAt = Past,
                EndAt = "someday",
            },
            new() { Code = "until now", EndAt = Now },
            new() { Code = "no end", BeginningAt = Past },
            new()
            {
                Code = "later",
                BeginningAt = Future,
                EndAt = Future,
            },
        ]);

        Assert.Equal(["from now", "until now"], model.GetNowOpenEventSectionMasters().Select(row => row.Code));
        // The whole table yields one message, and the text after the line break is not compared.
        // The unreadable date in "bad" neither throws nor hides the open rows around it.
        Assert.StartsWith(
            "Error: EventMasterModel.GetNowOpenEventSectionMasters: 現在開催中のイベントセクションマスターが見つかりません\n",
            Assert.Single(_world.Lines)
        );
    }

    [Fact]
    public void Null_is_no_event_even_if_a_row_has_no_code()
    {
        var model = new EventMasterModel();
        // The row has no code and is therefore filed under the empty string, where the next lookup
        // finds it.
        model.MastersSetup<EventMaster>([new()]);
        Assert.NotNull(model.GetEventMaster(""));
        // Null is not treated as the empty code here, or it would find the row above. It counts as
        // a miss and is logged with nothing after "eventCode=".
        Assert.Null(model.GetEventMaster(null));
        Assert.Equal(["Error: EventMasterModel.GetEventMaster: eventCode= のイベントマスターが見つかりません"], _world.Lines);
        // Unlike GetEventMaster, this lookup passes over null without a message.
        Assert.Null(model.GetEventTipsAssetName(null));
        Assert.Empty(_world.Lines);
    }

    [Fact]
    public void Only_a_damage_challenge_can_be_the_damage_ranking()
    {
        var model = new RegularMasterModel();
        model.MastersSetup<RegularMaster>([
            new() { Code = "tower", Kind = RegularMaster.KIND.Tower },
            new() { Code = "damage", Kind = RegularMaster.KIND.DamageChallenge },
        ]);
        model.MastersSetup<RegularContentsMaster>([
            Contents("tower", RegularContentsMaster.KIND.Quest, "tower group"),
            Contents("damage", RegularContentsMaster.KIND.Ranking, "ranking"),
            Contents("damage", RegularContentsMaster.KIND.Quest, "damage group"),
        ]);
        // A tower section is open, but its regular is not a damage challenge. Both lookups must
        // ignore it and return null without logging.
        model.MastersSetup<RegularSectionMaster>([Section("tower", Past, Future)]);
        Assert.Null(model.GetOpenRegularSectionMasterForDamageRanking());
        Assert.Null(model.GetPreviousRegularSectionMaster());

        // This load replaces the section table. Of the three damage sections, the one that ends at
        // Now is still open, the one in the future has not begun, and the one with an empty end is
        // not open but is returned as the previous one.
        model.MastersSetup<RegularSectionMaster>([
            Section("tower", Past, Future),
            Section("damage", Past, ""),
            Section("damage", Past, Now),
            Section("damage", Future, Future),
        ]);
        Assert.Equal(Now, model.GetOpenRegularSectionMasterForDamageRanking()?.EndAt);
        // The damage regular has a ranking row before its quest row. The group code has to come
        // from the row of kind Quest, so taking the first row would give "ranking".
        Assert.Equal("damage group", model.GetOpenRegularDamageChallengeQuestGroupCode());
        Assert.Equal("", model.GetPreviousRegularSectionMaster()?.EndAt);
        Assert.Empty(_world.Lines);

        Assert.Null(model.GetRegularMastersByType(RegularMaster.KIND.AllOutBattle));
        Assert.Equal(["Error: RegularMasterModel.GetRegularMasters: kind=AllOutBattle のレギュラーマスターが見つかりません"], _world.Lines);

        // Contents rows hold their kind as a number, hence the cast from the enum.
        static RegularContentsMaster Contents(string regular, RegularContentsMaster.KIND kind, string code) =>
            new()
            {
                RegularCode = regular,
                Kind = (int)kind,
                KindCode = code,
            };
        static RegularSectionMaster Section(string regular, string from, string to) =>
            new()
            {
                RegularCode = regular,
                BeginningAt = from,
                EndAt = to,
            };
    }

    [Theory]
    [InlineData(1, "n1")]
    [InlineData(2, "n2")]
    [InlineData(3, "b1")]
    [InlineData(4, "n1")]
    [InlineData(6, "b2")]
    [InlineData(9, "b1")]
    [InlineData(12, "b2")]
    [InlineData(100, null)] // another table from 99 on, which lacks the boss
    [InlineData(101, "only")]
    public void Tower_floors_go_through_the_quests_and_then_one_boss(int floor, string? quest)
    {
        // Table "low" has two normal quests and two bosses, so a round takes three floors: n1, n2,
        // then one boss. Bosses alternate by round. Floor 6 ends round two and gives b2, floor 9
        // ends round three and returns to b1, and floor 12 gives b2 again.
        var model = new TowerMasterModel();
        model.MastersSetup<TowerMaster>([new() { Code = "t", QuestTableGroupCode = "g" }]);
        // The table with the highest FromLevel not above the floor applies. The rows are loaded
        // with 99 before 1, so the choice must not depend on their order.
        model.MastersSetup<TowerQuestGroupMaster>([
            new()
            {
                GroupCode = "g",
                FromLevel = 99,
                TowerQuestTableCode = "high",
            },
            new()
            {
                GroupCode = "g",
                FromLevel = 1,
                TowerQuestTableCode = "low",
            },
        ]);
        model.MastersSetup<TowerQuestTableMaster>([
            Table("low", TowerQuestTableMaster.KIND.Normal, 1, "n1"),
            Table("low", TowerQuestTableMaster.KIND.Boss, 1, "b1"),
            Table("low", TowerQuestTableMaster.KIND.Normal, 2, "n2"),
            Table("low", TowerQuestTableMaster.KIND.Boss, 2, "b2"),
            Table("high", TowerQuestTableMaster.KIND.Normal, 1, "only"),
        ]);

        Assert.Equal(quest, model.GetQuestTableMaster("t", floor)?.QuestCode);
        // Table "high" has one normal quest, so its rounds take two floors and floor 100 falls on
        // the boss. That is the one case that expects an error line. The others must log nothing.
        string[] lines = quest is null
            ? [$"Error: TowerMasterModel.GetQuestTableMaster: towerCode=t level={floor} のTowerQuestTableMasterが見つかりません"]
            : [];
        Assert.Equal(lines, _world.Lines);

        static TowerQuestTableMaster Table(string group, TowerQuestTableMaster.KIND kind, int index, string quest) =>
            new()
            {
                GroupCode = group,
                Kind = kind,
                Index = index,
                QuestCode = quest,
            };
    }

    [Fact]
    public void A_towers_featured_reward_is_the_nearest_below()
    {
        var model = new TowerMasterModel();
        // A lookup in an empty table is logged as an error. Once the table has rows, a miss is
        // silent, as the check at the end of this test shows.
        Assert.Null(model.GetRewardPickUpMaster("t", 1));
        Assert.Equal(["Error: TowerRewardPickUpMasterが見つかりません"], _world.Lines);

        model.MastersSetup<TowerRewardPickUpMaster>([PickUp(20, "b"), PickUp(10, "a"), PickUp(10, "a2")]);
        // The row with the highest level not above the given one wins: 19 still gets the reward of
        // 10, and 9 has none below it. Level 10 occurs twice, and the first row, "a", is taken.
        Assert.Equal([null, "a", "a", "b"], new[] { 9, 10, 19, 20 }.Select(level => model.GetRewardPickUpMaster("t", level)?.ItemCode));
        Assert.Null(model.GetRewardPickUpMaster("other", 20));
        Assert.Empty(_world.Lines);

        static TowerRewardPickUpMaster PickUp(int level, string item) =>
            new()
            {
                TowerCode = "t",
                Level = level,
                ItemCode = item,
            };
    }

    [Fact]
    public void Balloons_and_revised_status_report_what_is_missing()
    {
        var balloons = new QuestListBalloonMasterModel();
        balloons.MastersSetup<QuestListBalloonMaster>([new() { Kind = QuestListBalloonKindEnum.KIND.PickUpMap, EndAtText = Past }]);
        // No row of kind Main exists, and this is not logged. The PickUpMap row on the next line
        // exists but has expired, which leaves an Info line. Both calls return an empty list.
        Assert.Empty(balloons.GetQuestListBalloonMasters(QuestListBalloonKindEnum.KIND.Main));
        Assert.Empty(balloons.GetQuestListBalloonMasters(QuestListBalloonKindEnum.KIND.PickUpMap));

        var statuses = new QuestRevisedStatusMasterModel();
        Assert.Null(statuses.GetQuestRevisedStatusMasterByQuestCategoryCode("c"));
        // The sequence itself is checked, and 35 stands before 34. Sorting the list by number
        // would break this.
        Assert.Equal([32, 33, 35, 34, 36, 37, 38, 39, 40], statuses.RevisedStatusItemKind.Cast<int>());
        Assert.Equal(
            [
                "Info: QuestListBalloonMasterModel.GetQuestListBalloonMasters: 期間内のPickUpMapのQuestListBalloonMasterは存在しません",
                "Warning: QuestRevisedStatusMasterModel.GetQuestRevisedStatusMasterByQuestCategoryCode: code=c"
                    + " のクエストリビジョンステータスマスターが見つかりません",
            ],
            _world.Lines
        );
    }

    [Fact]
    public void Login_movies_are_settled_when_the_table_is_loaded()
    {
        var seen = new Seen { "seen" };
        var model = new LoginMovieMasterModel();
        // The set of seen movies has to be in place before MastersSetup, because the load itself
        // decides which movies remain.
        SharedAttribute.Fill(model, _ => seen);
        model.MastersSetup<LoginMovieMaster>([
            Movie("seen", "", ""),
            Movie("open", "", ""),
            Movie("due", Now, Now),
            Movie("over", "", Past),
        ]);
        // "open" is marked as seen after the load and is still returned below. The choice is not
        // made again on each lookup.
        seen.Add("open");

        Assert.Equal(["open", "due"], model.GetMasterByKind(LoginMovieMaster.KIND.After).Select(row => row.Code));
        Assert.Empty(model.GetMasterByKind(LoginMovieMaster.KIND.Before));
        // The filter affects GetMasterByKind alone. Masters still holds all four rows, including
        // the seen and the expired one.
        Assert.Equal(4, model.Masters.Count);

        // An empty date sets no limit here, so "open" is always within its period. Event sections
        // treat a missing end the other way.
        static LoginMovieMaster Movie(string code, string from, string to)
        {
            var row = new LoginMovieMaster
            {
                Code = code,
                Kind = LoginMovieMaster.KIND.After,
                BeginningAtText = from,
                EndAtText = to,
            };
            // The row is built in code and not by a deserialiser, so the hook that normally
            // follows reading has to be called by hand.
            row.OnAfterDeserialize();
            return row;
        }
    }

    [Fact]
    public void Journeys_name_all_missing_conditions_in_one_line()
    {
        var model = new JourneyMasterModel();
        model.MastersSetup<JourneySuccessConditionMaster>([new() { Code = "x" }]);
        // Missing codes do not spoil the result: "x" is returned, while "a" and "b" are gathered
        // into one message in the order of the request.
        Assert.Equal(["x"], model.GetSuccessConditionMasters(["a", "x", "b"]).Select(row => row.Code));
        Assert.Equal(
            [
                "Error: <color=yellow>JourneyMasterModel.GetSuccessConditionMasters a b "
                    + " に一致する JourneySuccessConditionMaster が見つかりませんでした</color>",
            ],
            _world.Lines
        );
        Assert.Null(model.GetMascotSerifMaster(true, true));
    }

    /// <summary>
    /// The members inherited from HashSet satisfy the interface, so no body is needed and the test
    /// can fill the set directly.
    /// </summary>
    sealed class Seen : HashSet<string>, ISeenLoginMovies;
}
