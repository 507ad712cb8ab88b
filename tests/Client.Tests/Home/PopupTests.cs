/*
 * Checks the rules that decide which announcements are due: how often a home pop-up returns, when
 * the end of a subscription or battle pass is told, and how greetings and ranking prizes are
 * sorted. The tests call the models and rules directly in a TestGame and tap nothing. Those about
 * pop-ups and battle passes set ServerTime before they ask. What was already shown or told is put
 * into the history or the preferences first, since the answers depend on it.
 */
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Home;
using Tarvo.Model.Master;
using Kind = Tarvo.Data.DTO.HomePopupDTO.PopupKindEnum;
using Repeat = Tarvo.Data.DTO.HomePopupDTO.RepeatEnum;

namespace Tarvo.Client.Tests.Home;

public sealed class PopupTests(ServerFixture server) : IDisposable
{
    readonly TestGame _game = new(server.Address);

    public void Dispose() => _game.Dispose();

    static HomePopupDTO Popup(string name, Kind kind = Kind.HomeInformation, Repeat repeat = Repeat.Daily, int order = 0) =>
        new()
        {
            Name = name,
            PopupKind = kind,
            Repeat = repeat,
            SortOrder = order,
        };

    /// <summary>
    /// A day turns at 04:00 for Daily: shown at 03:30, the pop-up stays away at 03:59:59 and
    /// returns at 04:00:00, while one shown at 04:00:00 waits for 04:00:00 of the next day. A time
    /// that can't be parsed counts like no time at all. OneShot stays away even after years, Always
    /// returns after a minute, and None doesn't come even when it was never shown.
    /// </summary>
    [Theory]
    [InlineData(Repeat.Daily, "2024-05-01 03:30:00", "2024-05-01T03:59:59", false)]
    [InlineData(Repeat.Daily, "2024-05-01 03:30:00", "2024-05-01T04:00:00", true)]
    [InlineData(Repeat.Daily, "2024-05-01 04:00:00", "2024-05-02T03:59:59", false)]
    [InlineData(Repeat.Daily, "2024-05-01 04:00:00", "2024-05-02T04:00:00", true)]
    [InlineData(Repeat.Daily, "spoilt", "2024-05-02T04:00:00", true)]
    [InlineData(Repeat.Daily, null, "2024-05-02T04:00:00", true)]
    [InlineData(Repeat.OneShot, "2020-01-01 00:00:00", "2024-05-02T04:00:00", false)]
    [InlineData(Repeat.OneShot, null, "2024-05-02T04:00:00", true)]
    [InlineData(Repeat.Always, "2024-05-02 03:59:00", "2024-05-02T04:00:00", true)]
    [InlineData(Repeat.None, null, "2024-05-02T04:00:00", false)]
    public void A_popup_appears_as_often_as_it_may(Repeat repeat, string? shown, string now, bool comes)
    {
        ServerTime.Set(DateTime.Parse(now));
        var history = _game.Get<HomePopupViewModel>();
        history.Load();
        // Null leaves the history without an entry, unlike "spoilt", which makes an entry with an
        // unreadable time.
        if (shown is not null)
            history.UpdateData("news", shown, 0);
        // The history survives a restart.
        history.Load();
        Assert.Equal(comes, history.ApplyHomePopups([Popup("news", repeat: repeat)]).Count == 1);
    }

    /// <summary>
    /// The end is due below 3 days: 2.9 is announced, 3 is not. The told text holds entries of
    /// code|end, joined by commas. At -2 days an entry with the same end silences the announcement
    /// and is kept; at -1 day the same entry doesn't, and is removed. An entry with another end is
    /// dropped too, so a renewed pass is announced again. Entries of other codes, such as other|x,
    /// stay untouched.
    /// </summary>
    [Theory]
    [InlineData(3f, null, "", false, "")]
    [InlineData(2.9f, null, "", true, "")]
    [InlineData(-1f, "2024/05/01 10:00", "pass|2024/05/01 10:00", true, "")]
    [InlineData(-2f, "2024/05/01 10:00", "pass|2024/05/01 10:00", false, "pass|2024/05/01 10:00")]
    [InlineData(-2f, "2024/06/01 10:00", "pass|2024/05/01 10:00", true, "")]
    [InlineData(-2f, "2024/05/01 10:00", "pass|2020/01/01,pass|2024/05/01 10:00", false, "pass|2024/05/01 10:00")]
    [InlineData(-2f, "2024/05/01 10:00", "pass|nonsense,other|x", true, "other|x")]
    public void The_end_of_a_subscription_is_announced_until_the_player_has_seen_it(
        float days,
        string? end,
        string told,
        bool isDue,
        string left
    )
    {
        Storage.Preferences.SetString(Tarvo.Data.PreferenceKey.EXPIRED_SUBSCRIPTIONS, told);
        var subscription = new SubscriptionDTO
        {
            SubscriptionCode = "pass",
            ExpiredAtText = end ?? "",
            ExactRemainDays = days,
        };
        // Called by hand because no serializer has built this object; the text of the end is
        // otherwise left unprocessed.
        subscription.OnAfterDeserialize();
        var rule = new SubscriptionNearExpired(_game.Get<SubscriptionMasterModel>());
        Assert.Equal(isDue, rule.CheckHaveNearExpiredSubscriptions([subscription]) is not null);
        Assert.Equal(left, Storage.Preferences.GetString(Tarvo.Data.PreferenceKey.EXPIRED_SUBSCRIPTIONS));
    }

    /// <summary>
    /// The warning starts by days that turn at 04:00, not by hours: the pass ends on the 10th at
    /// 12:00, yet the warning begins on the 7th at 04:00:00. It still comes at the very second of
    /// the end and is gone one second later.
    /// </summary>
    [Theory]
    [InlineData("2024-05-07T03:59:59", false)]
    [InlineData("2024-05-07T04:00:00", true)]
    [InlineData("2024-05-10T12:00:00", true)]
    [InlineData("2024-05-10T12:00:01", false)]
    public void A_battle_pass_brings_a_warning_in_its_last_days(string now, bool isDue)
    {
        ServerTime.Set(DateTime.Parse(now));
        var pass = new BattlePassMaster { Code = "spring", EndAt = "2024-05-10 12:00:00" };
        Assert.Equal(isDue ? 1 : 0, new ExpiringBattlePass().CheckHaveExpiringBattlePass([pass]).Count);
    }

    [Fact]
    public void Only_the_first_arrival_brings_news_and_rankings_come_last_by_their_contents()
    {
        ServerTime.Set(new(2024, 5, 1, 12, 0, 0));
        // The masters tie ranking codes to contents: day1 and day2 share "tower", cup stands
        // alone, and "unheard of" is left out on purpose.
        _game
            .Get<ContentsRankingMasterModel>()
            .MastersSetup<ContentsRankingMaster>([
                new() { Code = "day1", KindCode = "tower" },
                new() { Code = "day2", KindCode = "tower" },
                new() { Code = "cup", KindCode = "cup" },
            ]);
        HomePopupDTO Ranking(string name) => Popup(name, Kind.RankingReward, Repeat.Always);
        // Kind outranks SortOrder: "late" has order 0 but follows "first" and "second", because it
        // is a TransitionPopup. "never" is dropped for its Repeat.None. The rankings leave this
        // queue for AfterShowHomePopups, where day1 and day2 become one pop-up with two rewards
        // and cup one with a single reward; "unheard of" has no master and appears in neither
        // list.
        EnterHomeDTO home = new()
        {
            HomePopups =
            [
                Ranking("day1"),
                Popup("late", Kind.TransitionPopup),
                Ranking("unheard of"),
                Popup("second", order: 2),
                Ranking("cup"),
                Popup("first", order: 1),
                Ranking("day2"),
                Popup("never", repeat: Repeat.None),
            ],
        };
        var model = _game.Get<SceneModel>();
        model.SetIsTransitionFromTitle(true);
        model.SetHomePopupData(home);
        Assert.Equal(["first", "second", "late"], model.HomePopups.Select(popup => popup.Name));
        Assert.Equal([("tower", 2), ("cup", 1)], model.AfterShowHomePopups.Select(p => (p.ContentsCode, p.RankingBorderRewards.Count)));

        // Empties the queue until FirstHomePopup gives null, so that the check below tells only of
        // the second SetHomePopupData.
        while (model.FirstHomePopup(false) is { } popup)
            model.RemoveHomePopup(popup);
        model.SetHomePopupData(home);
        Assert.False(model.IsExistHomePopup);
        // The flag wasn't set again, so the second call brings no greetings, but its rankings are
        // added to those still waiting: 2 + 2 = 4.
        Assert.Equal(4, model.AfterShowHomePopups.Count);
    }
}
