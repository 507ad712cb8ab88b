/*
 * Registers samples of ranking lists, border tabs, calendars, party dialogs and contest rewards.
 * Each one is a Sample presenter that prepares the tables and the player's profile when created,
 * then runs its show function when started. The show functions place a dialog view through Put, or
 * open a real dialog through Open or OpenRewards. Row, Party and Squad derive their data from rank
 * and position, so the same arguments give the same pattern while the entries still differ.
 */
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Shared;

/// <summary>Rankings with their parties and rewards, with long names and large numbers.</summary>
sealed class RankingSamples : ISampleSource
{
    /// <summary>
    /// Serves as the key for both the point rewards and the rank rewards, so a row must exist under
    /// it in each of the two masters.
    /// </summary>
    const string Ranking = AllOutContent.AllOutBattle + "_total";

    public void AddSamples()
    {
        Add("ranking", static sample => ShowList(sample, Kind.AccumulatedDamage, 8));
        Add("ranking-rounds", static sample => ShowList(sample, Kind.Tournament, 8));
        // A count of 0 selects the empty state in Fill.
        Add("ranking-empty", static sample => ShowList(sample, Kind.TowerProcess, 0));
        Add("ranking-borders", ShowBorders);
        Add("ranking-overall", static sample => ShowCalendar(sample, isDaily: false));
        Add("ranking-calendar", static sample => ShowCalendar(sample, isDaily: true));
        Add("ranking-parties", static sample => sample.Open<ContentsRankingPartyDialogPresenter>());
        Add("tower-party", static sample => sample.Open<TowerPartyDialogPresenter>());
        Add("contest-point-rewards", static sample => sample.OpenRewards(WholeWorld.World.Get<ContentsPointMaster>(Ranking)));
        Add("contest-rank-rewards", static sample => sample.OpenRewards(null));
    }

    static void Add(string name, Action<Sample> show) => Samples.Add(name, 1, () => new Sample(show));

    static void ShowList(Sample sample, Kind kind, int count)
    {
        var view = sample.Put<RankingDialogView>();
        view.Initialize(kind, "前回の");
        Fill(view, kind, count);
    }

    static void ShowBorders(Sample sample)
    {
        var view = sample.Put<RankingBorderDialogView>();
        view.Initialize(Kind.TotalScoreAllOutBattle, "");
        // Adds one toggle per lower border, all in the view's tab group and none switched on.
        foreach (var last in (int[])[200, 1000, 5000, 10_000])
            view.CreateRankingBorderToggle().Initialize(new() { RankMax = last }, isOn: false, view.RankingTabGroup);
        view.SetActiveTabs(true);
        Fill(view, Kind.TotalScoreAllOutBattle, 8);
    }

    /// <summary>
    /// Shared by the plain and the border lists. With a count of 0 the player's own row is null and
    /// the method returns before creating cells. Otherwise the list holds ranks 1 to count, while
    /// the player's own row sits far below at 12,480. Cells are created before UpdateItems hands
    /// them the rows.
    /// </summary>
    static void Fill(RankingListDialogView view, Kind kind, int count)
    {
        view.MyRanking.Initialize(count > 0 ? Row(12_480, kind) : null, kind, TowerContent.CodeOf(1));
        view.UpdateRanking(count > 0, kind);
        if (count == 0)
            return;
        view.CreateItems(cell => cell.Initialize(kind, 0));
        view.UpdateItems([.. Enumerable.Range(1, count).Select(rank => Row(rank, kind))], 0);
    }

    static void ShowCalendar(Sample sample, bool isDaily)
    {
        var view = sample.Put<RankingCalendarDialogView>();
        view.Initialize(Kind.MiniGameThree, "ぺたぺたスリー ");
        view.MyRanking.Initialize(new() { Rank = 3, Score = 1_234_567 }, Kind.MiniGameThree, "");
        view.SetRankingBG(1);
        // The last argument only varies the counts: minimums of 1, 2, 4, 11, 101 and 1001 give 6,
        // 12, 0, 18, 6 and 6.
        foreach (var (min, max) in ((int, int)[])[(1, 1), (2, 3), (4, 10), (11, 100), (101, 1000), (1001, 10_000)])
            view.CreateBorderCountCell().SetTexts(min, max, min % 4 * 6);
        view.CreateItems(static row => row.Initialize(DailyRankingListItemView.HorizontalCount));
        // Makes 24 days in a cycle of nine. Days 9 and 18 show "-", days 8 and 17 show "圏外", and
        // both kinds carry -1. The others show a power of four with its exponent as border: day 1
        // gives "1" and 0, day 7 gives "4096" and 6, and day 10 starts again at "1".
        var days = Enumerable
            .Range(1, 24)
            .Select(static day =>
                (day % 9) switch
                {
                    0 => new RankingDay("-", day, -1),
                    8 => new("圏外", day, -1),
                    var border => new($"{Math.Pow(4, border - 1)}", day, border - 1),
                }
            );
        // Each chunk is one line of the calendar; the last is shorter if 24 is not a multiple of
        // HorizontalCount.
        view.UpdateItems(days.Chunk(DailyRankingListItemView.HorizontalCount));
        // The first toggle found stands for the overall tab and the second for the daily one, so
        // this depends on their order in the view. The two calls below show the matching parent
        // and hide the other.
        view.Object.GetAllInChildren<CustomToggle>()[isDaily ? 1 : 0].IsOn = true;
        view.ShowOverallParent(!isDaily);
        view.ShowDailyParent(isDaily);
    }

    /// <summary>
    /// Builds one entry whose score falls as the rank number grows, by integer division: rank 3
    /// gets 411,522,630, or 4160 in a tournament. The rank must not be 0. Titles and units repeat
    /// every nine ranks, frames every four and emblems every six. Rank 2 has no emblem and rank 3
    /// no parties, which brings those gaps into any list of three or more.
    /// </summary>
    static RankingDTO Row(int rank, Kind kind) =>
        new()
        {
            Rank = rank,
            Value = (kind == Kind.Tournament ? 12_480 : 1_234_567_890) / rank,
            PlayerName = "灯台守のとても長い名前のソウタロウ",
            CollectionBookLevel = 90,
            CollectionLevelCode = WholeWorld.World.Rows<CollectionLevelMaster>()[^1].Code,
            FavoriteTitleCode = HomeContent.TitleOf(1 + rank % 9),
            FavoriteIconFrameCode = WholeWorld.World.Rows<IconFrameMaster>()[rank % 4].Code,
            FavoriteUnitCode = Codes.Unit(1 + rank % 9),
            EmblemCode = rank == 2 ? "" : EmblemContent.CodeOf(1 + rank % 6),
            QuestCode = AllOutContent.AllOutBattle + "_4",
            RankingParties = rank == 3 ? [] : [Party()],
        };

    /// <summary>The second squad has a gap, and the third is missing.</summary>
    static RankingPartyDTO Party() =>
        new()
        {
            Squads = [Squad(0, 0, 1, 2, 3), Squad(1, 0, 1, 3), Squad(3, 1)],
            PartyDeckSeals =
            [
                .. Enumerable
                    .Range(0, 5)
                    .Select(static index => new RankingPartyDeckSealDTO
                    {
                        SealCode = Codes.Seal(3 + 7 * index),
                        Index = index,
                        Level = 10,
                        LimitBreakCount = index,
                    }),
            ],
        };

    /// <summary>
    /// Places are positions within the squad, and leaving one out makes a gap. Unit numbers step by
    /// four per squad: squad 1 with places 0, 1 and 3 uses units 5, 6 and 8, so units do not repeat
    /// between squads.
    /// </summary>
    static RankingSquadDTO Squad(int index, params int[] places) =>
        new()
        {
            Index = index,
            TotalPower = 1_248_000,
            SquadUnits =
            [
                .. places.Select(place => new RankingSquadUnitDTO
                {
                    UnitCode = Codes.Unit(1 + 4 * index + place),
                    Index = place,
                    Level = HeroContent.MaxLevel,
                    AttainmentCount = 5 - place % 3,
                    EvolutionCount = 4 * place,
                    BondLevel = place - 1,
                }),
            ],
        };

    sealed class Sample(Action<Sample> show) : BasePresenter
    {
        [Inject]
        readonly ProfileModel _profileModel;

        [Inject]
        readonly CollectionBookModel _collectionBookModel;

        [Inject]
        readonly ContentsRewardDialogModel _rewardDialogModel;

        /// <summary>
        /// Runs before show, so views and dialogs find the tables set and the profile filled. The
        /// player borrows name, unit, frame and title from the row of rank 4; its kind affects only
        /// the score, which is not used here.
        /// </summary>
        protected override void OnCreated()
        {
            WholeWorld.World.SetTables();
            var (own, profile) = (Row(4, default), _profileModel.Profile);
            (profile.PlayerName, profile.UnitCode, profile.IconFrameCode, profile.TitleCode) = (
                own.PlayerName,
                own.FavoriteUnitCode,
                own.FavoriteIconFrameCode,
                own.FavoriteTitleCode
            );
            _collectionBookModel.Collection.CollectionLevelCode = own.CollectionLevelCode;
            this.Put(Ui.Backdrop("dojo banners")).Place.Stretch();
        }

        protected override void OnStarted() => show(this);

        public TView Put<TView>()
            where TView : DialogView, new() => ObjectTemplate.Of<TView>().Copy<TView>(this);

        /// <summary>
        /// Both party dialogs take the same data type, so only the template differs. The two
        /// parties are equal in content but are separate objects.
        /// </summary>
        public void Open<TDialog>()
            where TDialog : BaseDialogPresenter, new() =>
            ShowDialog(new ContentsRankingPartyDialogData([Party(), Party()]), ObjectTemplate.Of<TDialog>());

        /// <summary>
        /// Both masters are set before the dialog opens. A null clears the points while the ranking
        /// stays set, which is how the rank rewards sample is made.
        /// </summary>
        public void OpenRewards(ContentsPointMaster? points)
        {
            _rewardDialogModel.SetContentsPointMaster(points);
            _rewardDialogModel.SetContentsRankingMaster(WholeWorld.World.Get<ContentsRankingMaster>(Ranking), 1);
            ShowModelDialog(_rewardDialogModel);
        }
    }
}
