/*
 * Builds the whole scene object of an event's map from master data. Make is the entry point: it
 * chooses the road, the landscape and the extra parts by the group code and the event's type, then
 * has AddSigns fill the view's four groups. Add also records a ContentPresenter for each sign it
 * places, and Make hands that list through EventMapParts to MapPresenter, which matches signs with
 * rows by MapObjectName.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Presenter.EventMap;
using Tarvo.View;
using Tarvo.View.EventMap;
using static Tarvo.Presenter.BadgePresenter;
using Kind = Tarvo.Data.Master.EventContentsMaster.KIND;

namespace Tarvo.Shared;

/// <summary>Lays out an event's screen from its rows: a sign for each, around a road with quests or next to the event's host.</summary>
public sealed class EventMapLayout
{
    /// <summary>The road keeps clear of the signs around it.</summary>
    static readonly SKPoint[] _bends = [new(670, 770), new(840, 590), new(1050, 740), new(1250, 580), new(1460, 750), new(1650, 590)];

    readonly MapView _view;
    readonly bool _hasRoad;
    readonly bool _isAdventure;
    /// <summary>
    /// Holds what Add places, but not the reward and tips buttons, which AddSigns puts straight
    /// into the view. MapPresenter therefore doesn't initialize those two.
    /// </summary>
    readonly List<ContentPresenter> _contents = [];

    EventMapLayout(MapView view, bool hasRoad, bool isAdventure) => (_view, _hasRoad, _isAdventure) = (view, hasRoad, isAdventure);

    static ContentsPointMasterModel _points => Stage.Current.Shared.Get<ContentsPointMasterModel>();

    /// <param name="groupCode">The stage or chapter; empty for an event without a map of quests.</param>
    public static SceneObject Make(string eventCode, string groupCode, ArtSubject host)
    {
        var masters = Stage.Current.Shared.Get<EventMasterModel>();
        // An empty group code leaves this null, and that decides the rest: the host's figure
        // stands on the land instead of a road, ordinary quest rows become boards instead of
        // stalls, and there is no chapter menu.
        var road = groupCode.Length > 0 ? new QuestMapLayout(groupCode, host.Land, _bends) : null;
        var isAdventure = masters.GetEventMaster(eventCode)?.Kind == EventMaster.EVENT_TYPE.adventure;
        // The clock's area is kept free only for adventures, as only they get a timer below. The
        // spreads build new arrays, so the shared MapView.Clearings isn't altered.
        SKRect[] clearings = isAdventure ? [.. MapView.Clearings, MapView.ClockClearing] : MapView.Clearings;
        var view = new MapView(
            road is null ? new(host.Land, host.Seed, []) : road.Ground with { Clearings = [.. road.Ground.Clearings, .. clearings] }
        );
        if (road is null)
            view.Add(Ui.Figure(host.Figure, 420).Breathing().Object, new(730, 850));
        var layout = new EventMapLayout(view, road is not null, isAdventure);
        layout.AddSigns(masters.GetEventContentsMastersByEventCode(eventCode) ?? []);

        var parts = new EventMapParts(layout._contents, new LogoPresenter().OnScreen(12, 108, 480, 220))
        {
            Timer = isAdventure ? new TimerPresenter().OnScreen(1280, 296, 460, 60, LayoutAlign.UpperRight) : null,
            TransitionMenu = road is not null && !isAdventure ? new() : null,
        };
        // OfType drops the parts that are null for this type of event, so only those created reach
        // the view.
        foreach (var part in new Component?[] { parts.Logo, parts.Timer, parts.TransitionMenu }.OfType<Component>())
            view.Put(part);
        if (!isAdventure)
            parts.Logo.Put(RemainingDays());
        // Without a road, the presenter gets an empty set of quest parts rather than null.
        return new MapPresenter(view, road?.PutOn(view) ?? new(), parts).Object;
    }

    void AddSigns(IReadOnlyList<EventContentsMaster> rows)
    {
        // Gets the rows before those without a map object are filtered out, so a row of
        // accumulated points counts for the gift button even if it has no sign.
        _view.Buttons.Put(RewardButton(rows));
        // Rows that share a map object get one sign, made from the first of them: the names "a",
        // "", "b", "a" give two signs. MapPresenter uses these names as dictionary keys, so they
        // must not repeat.
        foreach (var row in rows.Where(static row => row.MapObjectName.Length > 0).DistinctBy(static row => row.MapObjectName))
            Add((Kind)row.Kind, row.MapObjectName, row.KindCode);
        // These two signs don't depend on the rows, so they are added for every event, with an
        // empty name and code.
        Add(Kind.PrologueReread);
        Add(Kind.EventEffect);
        var tips = new EventTipsButtonPresenter().Sized(84, 84);
        var name = ContentView.Caption("遊びかた");
        // The caption has its own handler, so touching the text opens the tips as well.
        Ui.Touchable(name).Clicked.Subscribe(_ => tips.OnClickTipsButton());
        _view.Buttons.Put(new CanvasGroup().Put(tips.Put(name)).Wide(ContentView.RoundWidth).High(84));
    }

    void Add(Kind kind, string name = "", string code = "")
    {
        // Only the group's first quest decides whether the row is a damage challenge. A group
        // without quests counts as an ordinary one.
        var challenge = kind == Kind.Quest ? DamageQuestOf(code) : null;
        // The first matching case wins, so the order of the Quest cases matters. A damage
        // challenge gets the sword stall with or without a road; any other group gets a board
        // where there is no road, and a flag stall where there is one. Kinds not listed end up as
        // a round info button.
        var (place, view) = kind switch
        {
            Kind.ContentsPoint => (_view.Counts.Object, ContentView.Card(new ContentsPointPresenter())),
            Kind.EventItemCount => (_view.Counts.Object, ContentView.Card(new ContentsItemCountPresenter(), hasTitle: false)),
            Kind.Buff => (_view.Counts.Object, ContentView.BuffCard()),
            Kind.Quest when challenge is not null => (_view.Stalls.Object, ContentView.Stall(Sign.Sword, Palette.WineDeep)),
            Kind.Quest when !_hasRoad => (_view.Boards.Object, ContentView.Board(BoardPicture(code))),
            Kind.Quest => (_view.Stalls.Object, ContentView.Stall(Sign.Flag, Palette.Coral)),
            Kind.Shop => (_view.Stalls.Object, ContentView.Stall(Sign.Bag, Palette.MintDeep)),
            Kind.Gacha => (_view.Stalls.Object, ContentView.Stall(Sign.Slip, Palette.GoldDeep)),
            Kind.Ranking => (_view.Buttons.Object, ContentView.Round(Sign.Podium)),
            Kind.Mission => (_view.Buttons.Object, ContentView.Round(Sign.Task)),
            Kind.BattlePass => (_view.Buttons.Object, ContentView.Round(Sign.Ticket)),
            Kind.MapScenarioReread => (_view.Buttons.Object, ContentView.Round(Sign.Book)),
            Kind.PrologueReread => (_view.Buttons.Object, ContentView.Round(Sign.Book, "プロローグ")),
            Kind.EventEffect => (_view.Buttons.Object, ContentView.Round(Sign.Chevrons, "ボーナス")),
            _ => (_view.Buttons.Object, ContentView.Round(Sign.Info)),
        };
        var badge = kind switch
        {
            // In an adventure, the sign only opens the stories of a past stage, which are all won.
            Kind.Quest when !_isAdventure => BadgeType.QuestGroup_QuestNotClear,
            Kind.Mission => BadgeType.Event_MissionCount,
            Kind.BattlePass => BadgeType.Event_BattlePass,
            _ => BadgeType.None,
        };
        if (badge != BadgeType.None)
            view.SetBadge(new() { BadgeType = badge });
        // The points are looked up by the quest's own code, not by its group's. If none are found,
        // RewardMark updates its badge with an empty code.
        if (challenge is not null)
            view.Button.Marked(RewardMark(_points.GetContentsPointMasterByKindCode(challenge.Code)?.FirstOrDefault()));
        _contents.Add(new ContentPresenter(kind, name, view));
        place.Put(view);
    }

    /// <summary>The days left. Adventures have a clock until the next stage instead.</summary>
    static BadgeContainerPresenter RemainingDays() =>
        new BadgeContainerPresenter
        {
            BadgeType = BadgeType.Event_RemainDay,
            SimpleTextFormat = "あと{0}",
            Pivot = new(1, .5f),
        }.Placed(static p => p.Pin(1, 1).At(-28, -44).Sized(0, 0));

    /// <summary>
    /// Marks unclaimed rewards for these points only: those of a damage challenge are claimed on its own screen, all others on the map.
    /// </summary>
    static BadgeContainerPresenter RewardMark(ContentsPointMaster? points)
    {
        var mark = new BadgeContainerPresenter { BadgeType = BadgeType.AllOutBattle_NotReceivedRewardFromKind };
        mark.UpdateBadge(points?.Code ?? "");
        return mark;
    }

    /// <summary>Null for a group of other quests.</summary>
    static QuestMaster? DamageQuestOf(string groupCode) =>
        Stage.Current.Shared.Get<QuestMasterModel>().GetQuestMastersByGroupCode(groupCode) is [{ IsDamageRanking: true } quest, ..]
            ? quest
            : null;

    static string BoardPicture(string groupCode) =>
        Stage.Current.Shared.Get<QuestMasterModel>().GetQuestGroupMaster(groupCode)?.QuestListBGAssetName ?? "";

    static ContentView RewardButton(IEnumerable<EventContentsMaster> rows)
    {
        var view = ContentView.Round(Sign.Gift, "報酬", Act.Gold);
        // The query is lazy, so lookups stop at the first master of accumulated points. Rows whose
        // code has no points master yield null, which the null-conditional comparison below passes
        // over.
        var points = rows.Select(static row => _points.GetContentsPointMaster(row.KindCode));
        view.Button.Marked(RewardMark(points.FirstOrDefault(static row => row?.Kind == (int)ContentsPointMaster.KIND.AccumulatedPoints)));
        // The instance isn't kept, so its link to the button has to be made in the constructor.
        _ = new ContentsRewardButtonPresenter(
            view.Button,
            ContentsPointMaster.KIND.AccumulatedPoints,
            ContentsRankingMaster.KIND.AccumulatedPoints
        );
        return view;
    }
}
