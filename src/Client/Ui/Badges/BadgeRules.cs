/*
 * Maps each badge type to a BadgeRule: the streams that make the badge refresh and the action that
 * chooses its mark. BadgePresenter gets the rule from Of, subscribes to its streams and runs Show
 * once at the start and again whenever a stream fires. It hides the old mark first, so a rule that
 * finds nothing simply does nothing. Exclaim, Count and StarMission build the usual rules, and the
 * others work on the BadgeCase directly. Types missing from the table are looked up in the current
 * ScreenCatalog, where Badge puts them.
 */
using Tarvo.Model;
using Tarvo.Shared;
using static Tarvo.Presenter.BadgePresenter;
using Sources = System.Func<Tarvo.Model.BadgeModels, R3.Observable<R3.Unit>[]>;

namespace Tarvo.Presenter;

/// <summary>The rules of all badge types. A feature registers those that need its own models with <see cref="Badge"/>.</summary>
public static class BadgeRules
{
    /// <summary>
    /// Goes to Watch.Every for the remaining time of an event, which changes with the clock and not
    /// with the player's data, so no model stream would refresh it.
    /// </summary>
    const float RemainTimeInterval = 20;

    // The streams that several types share.
    static readonly Sources _nothing = static _ => [];
    /// <summary>
    /// The stream is already without values, so it doesn't need On. These fields must stay above
    /// _rules: static fields are set from top to bottom, and the table would otherwise copy null.
    /// </summary>
    static readonly Sources _quests = static m => [m.Quest.ServerChangedObservable];
    /// <summary>
    /// For quests of events. Their badges can depend on what the player owns, since HasWhatOpens
    /// compares item quantities with the release conditions, so a change of items has to refresh
    /// them as well as a change of quests.
    /// </summary>
    static readonly Sources _questsAndItems = static m =>
        [
            m.Quest.ServerChangedObservable,
            m.Item.ServerChangedObservable,
            On(m.Seal.OnCollectableSealCountObservable),
            On(m.PlayerData.UpdateGemObservable),
        ];
    /// <summary>
    /// Joins three causes: the player looks at the units, which ends "new", while items and units
    /// from the server decide whether a special ability can grow.
    /// </summary>
    static readonly Sources _units = static m =>
        [On(m.Seen.UnitInventoryCountObservable), m.Item.ServerChangedObservable, m.Unit.ServerChangedObservable];
    /// <summary>
    /// Home_Unit adds this to _units, as its mark covers perks too.
    /// </summary>
    static readonly Sources _perks = static m => [m.PerkGrant.ServerChangedObservable];
    /// <summary>
    /// Shared by the badges for event, ranking and battle rewards.
    /// </summary>
    static readonly Sources _points = static m => [m.ContentsPoint.ServerChangedObservable];
    static readonly Sources _towers = static m => [m.Tower.ServerChangedObservable];
    /// <summary>
    /// Fires for the number that Home_Mission and Event_MissionCount display.
    /// </summary>
    static readonly Sources _missions = static m => [On(m.Notification.AchievementCountObservable)];
    /// <summary>
    /// The server stream brings new or free gachas, and the Seen stream removes the "new" mark
    /// after the player has looked at them.
    /// </summary>
    static readonly Sources _gachas = static m => [On(m.Seen.GachaInventoryCountObservable), m.Gacha.ServerChangedObservable];
    static readonly Sources _panels = static m => [On(m.Notification.PanelMissionAchievementObservable)];
    /// <summary>
    /// A badge for a single menu listens to all four as well, and its Show then compares only the
    /// counts of its own menu.
    /// </summary>
    static readonly Sources _decorations = static m =>
        [
            On(m.Seen.ProfileBackgroundInventoryCountObservable),
            On(m.Seen.ProfileUnitInventoryCountObservable),
            On(m.Seen.ProfileSealInventoryCountObservable),
            On(m.Seen.OtherItemInventoryCountObservable),
        ];

    /// <summary>
    /// Adding a type takes one entry here. A type written twice wouldn't throw, because the indexer
    /// lets the later entry replace the earlier one. Rules with _nothing are evaluated only when
    /// the presenter is enabled or initialized, so their mark stays as it is until then.
    /// </summary>
    static readonly Dictionary<BadgeType, BadgeRule> _rules = new()
    {
        // --- home
        [BadgeType.Home_CollectionBonus] = Exclaim(
            static m =>
                [
                    m.CollectionBook.ServerChangedObservable,
                    On(m.Seal.OnCollectableSealCountObservable),
                    m.Quest.ServerChangedObservable,
                    On(m.Notification.CollectionAchievementObservable),
                ],
            static (m, _) =>
                m.CollectionBook.Collection is var book
                && (
                    book.Level != m.Seal.CollectableSealCount
                    || (book.NowLevelMasterByLevelCode is { } level && level.Level != book.Level)
                    || m.Notification.CollectionAchieve >= 1
                )
        ),
        [BadgeType.Home_HomeSeal] = Exclaim(
            static m => [On(m.Seen.HomeBackgroundInventoryCountObservable), On(m.Home.HomeBackgroundInventoryCountObservable)],
            HasNewBackground
        ),
        [BadgeType.HomeSeal_Background] = Exclaim(_nothing, HasNewBackground),
        [BadgeType.HomeSeal_Background_BackgroundIcon] = new(
            static m => [m.Seen.HomeBackgroundListChangedObservable],
            static b => b.New(!b.Models.Seen.HomeBackgroundCodes.Contains(b.Code))
        ),
        [BadgeType.Home_Unit] = new(
            static m => [.. _units(m), .. _perks(m)],
            static b =>
                _ =
                    b.New(HasNewUnit(b.Models))
                    || b.Exclaim(Badge_Perk.PerkGrantAllUnit(b.Models) || BadgeUnit_EnableSpecialAbility.Run(b.Models))
        ),
        [BadgeType.Home_Gacha] = new(_gachas, static b => Badge_ForGacha.All(b)),
        [BadgeType.Home_Notification] = Exclaim(
            static m => [On(m.Notification.UnreadNoticeIdsObservable)],
            static (m, _) => m.Notification.UnreadNoticeIds is { Count: > 0 }
        ),
        [BadgeType.Home_PresentBox] = Count(
            static m => [On(m.Notification.PresentCountObservable)],
            static m => m.Notification.PresentCount
        ),
        [BadgeType.Home_Mission] = Count(_missions, static m => m.Notification.AchievementCount),
        [BadgeType.Home_Quest] = Exclaim(_nothing, static (m, _) => Badge_ForQuest.AnyStarMission(m)),
        [BadgeType.Home_SealMission] = new(
            static m => [m.Mission.ServerChangedObservable],
            static b =>
            {
                // Without an active category nothing is shown. The prefab's name comes from the
                // master data, and Forget lets Show return without waiting for the prefab.
                if (b.Models.Mission.GetActiveSealMissionCategoryMaster() is { } missions)
                    b.View.UsePrefab(missions.BadgeAssetName).Forget();
            }
        ),
        [BadgeType.Home_PanelMission] = Exclaim(_panels, static (m, _) => m.Notification.PanelMissionAchieved),
        [BadgeType.Home_BattlePass] = Exclaim(
            static m => [On(m.Notification.BattlePassAchievementObservable)],
            static (m, _) => m.Notification.BattlePassAchieve
        ),
        [BadgeType.Home_Quest_And_Tower_NotReceivedRewardForActiveAllTower] = Exclaim(_towers, static (m, _) =>
            Badge_ForQuest.AnyStarMission(m)
            || Badge_ForQuest.AnyStarMissionWithCategoryCode(m, QuestEnum.CATEGORY.Recollection)
            || Badge_Tower.NotReceivedRewardToAllTower(m, m.Tower.Towers)
        ),
        [BadgeType.Home_Journey] = new(static m => [m.Journey.ServerChangedObservable], Badge_Journey.Show),

        // --- units, perks, decorations
        [BadgeType.Unit_List] = new(_units, static b =>
            _ = b.New(HasNewUnit(b.Models)) || b.Exclaim(BadgeUnit_EnableSpecialAbility.Run(b.Models))
        ),
        [BadgeType.Unit_UnitIcon] = new(_units, static b =>
            _ = b.New(!b.Models.Seen.UnitCodes.Contains(b.Code)) || b.Exclaim(CanGrow(b.Models, b.Code))
        ),
        [BadgeType.Unit_SpecialAbility] = Exclaim(static m => [m.Unit.ServerChangedObservable, m.Item.ServerChangedObservable], CanGrow),
        [BadgeType.Perk_Grant_All] = Exclaim(_perks, static (m, _) => Badge_Perk.PerkGrantAllUnit(m)),
        [BadgeType.Perk_Grant_Select] = Exclaim(_perks, Badge_Perk.PerkGrantSelectUnit),
        [BadgeType.Profile_Decoration] = Exclaim(_decorations, static (m, _) => Badge_Decoration.AnyNewDecoration(m)),
        [BadgeType.Profile_DecorationMenu] = Exclaim(_decorations, static (m, code) =>
            int.TryParse(code, out var menu) && Badge_Decoration.AnyNewDecorationFromCategory(m, (MenuKind.PROFILE_DECORATION_MENU)menu)
        ),
        [BadgeType.Profile_DecorationBackground] = Exclaim(_nothing, static (m, code) => !m.Seen.ProfileBackgroundCodes.Contains(code)),
        [BadgeType.Profile_DecorationUnit] = Exclaim(_nothing, static (m, code) => !m.Seen.ProfileUnitCodes.Contains(code)),
        [BadgeType.Profile_DecorationSeal] = Exclaim(_nothing, static (m, code) => !m.Seen.ProfileSealCodes.Contains(code)),
        [BadgeType.Profile_DecorationOtherItem] = Exclaim(_nothing, static (m, code) => !m.Seen.ProfileOtherItemCodes.Contains(code)),

        // --- gachas
        [BadgeType.Gacha_TabButton] = new(_gachas, static b => Badge_ForGacha.SingleAll(b)),
        [BadgeType.Gacha_TypeTabButton] = new(_gachas, static b => Badge_ForGacha.NewGachaForTypeTab(b)),
        [BadgeType.Gacha_LotButton] = new(_nothing, static b =>
        {
            // The command code is tried as the name of an image first. If UseImage returns false,
            // the same code is displayed as text.
            if (!b.View.UseImage(b.Code))
                b.View.UseText(b.Code);
        }),

        // --- missions and passes
        [BadgeType.Mission_Tab] = Exclaim(
            static m => [On(m.BattlePass.MissionRewardReceivableCountObservable)],
            static (m, code) =>
                m.Mission.Missions.Any(mission =>
                    mission is { Cleared: true, Completed: false } && mission.MissionMaster?.GroupCode == code
                )
        ),
        [BadgeType.Event_MissionCount] = Count(_missions, static m => m.Notification.AchievementCount),
        [BadgeType.BattlePass_MissionButton] = Count(
            static m => [On(m.BattlePass.MissionRewardReceivableCountObservable)],
            static m => m.BattlePass.MissionRewardReceivableCount
        ),
        [BadgeType.Event_BattlePass] = Count(
            static m => [On(m.Notification.EventBattlePassCountObservable)],
            static m => m.Notification.EventBattlePassCount
        ),
        [BadgeType.EventBattlePass_MissionButton] = Count(
            static m => [On(m.BattlePass.EventMissionRewardReceivableCountObservable)],
            static m => m.BattlePass.EventMissionRewardReceivableCount
        ),

        // --- quests
        [BadgeType.Quest_MainButton] = StarMission(QuestEnum.CATEGORY.Main),
        [BadgeType.Quest_SecondaryMainButton] = StarMission(QuestEnum.CATEGORY.SecondaryMain),
        [BadgeType.Quest_SubButton] = new(_quests, static b => Badge_ForQuest.SubQuestOpen(b.Models)),
        [BadgeType.Quest_MainQuestSelectButton] = Exclaim(_quests, static (m, _) => Badge_ForQuest.AnyStarMission(m)),
        [BadgeType.Quest_RecollectionQuestButton] = Exclaim(_quests, static (m, _) =>
            Badge_ForQuest.AnyStarMissionWithCategoryCode(m, QuestEnum.CATEGORY.Recollection)
            || m.QuestMaster.GetQuestCategoryMasterByCategory(QuestEnum.CATEGORY.Recollection) is [{ } first, ..]
                && Badge_ForQuest.ToDayOpenAndNotClearWithDailyQuestInCategory(m, first.Code)
        ),
        [BadgeType.Quest_Category] = Exclaim(_nothing, static (m, code) =>
            Badge_ForQuest.AnyStarMissionWithCategoryCode(m, QuestEnum.CATEGORY.Main, code)
        ),
        [BadgeType.Quest_Category_Event] = Exclaim(_questsAndItems, static (m, code) =>
            Badge_ForQuest.AnyStarMissionWithCategoryCode(m, QuestEnum.CATEGORY.Main, code)
            || Badge_ForQuest.AnyOpenAndNotClearWithCategoryCode(m, code)
            || Badge_ForQuest.AnyNewChapterWithCategoryCode(m, code, true, QuestEnum.CATEGORY.Main)
            || Badge_ForQuest.ToDayOpenAndNotClearWithDailyQuestInCategory(m, code)
        ),
        [BadgeType.QuestList_Chapter] = Exclaim(_quests, static (m, code) => Chapter(m, code, false)),
        [BadgeType.QuestList_Chapter_Event] = Exclaim(_questsAndItems, static (m, code) => Chapter(m, code, true)),
        [BadgeType.QuestMap_QuestIcon] = Exclaim(_quests, SingleQuest),
        [BadgeType.QuestIcon_Event] = Exclaim(_questsAndItems, SingleQuest),
        [BadgeType.QuestMap_StarTreasure] = Exclaim(_quests, static (_, _) => true),
        [BadgeType.QuestGroup_QuestNotClear] = Exclaim(_nothing, Badge_ForQuest.OpenAndNotClearWithGroupAllQuest),
        [BadgeType.Quest_EXBossQuestButton] = Exclaim(_quests, static (m, _) =>
            m.Quest.GetQuestByCode(m.ApplicationConfig.Config.EXBossQuestReleaseRequiredQuestCode) is { TotalClearCount: > 0 }
            && Badge_ForQuest.EXBossQuestOpen(m)
        ),
        [BadgeType.EXBossQuest_Category] = Exclaim(_nothing, Badge_ForQuest.EXBossQuestCategoryTab),

        // --- events
        [BadgeType.Event_RemainDay] = new(
            static _ => [Watch.Every(RemainTimeInterval)],
            static b =>
            {
                // Shows the time left until the last challenge section of the event on the map
                // ends; if the event or such a section is missing, the badge stays hidden. EndAt
                // is text and compared character by character, which follows time only if all
                // values have the same width and start with the largest unit: "09" sorts before
                // "10", but "9" sorts after it.
                if (
                    b.Models.EventOnMap() is { } now
                    && b
                        .Models.EventMaster.GetEventSectionMastersByEventCode(now.Code)
                        ?.Where(static section => section.Kind == (int)EventSectionMaster.KIND.Challenge)
                        .MaxBy(static section => section.EndAt, StringComparer.Ordinal)
                        is { } last
                )
                    b.View.UseText(last.GetRemainTimeText(ServerTime.Now), b.TextFormat);
            }
        ),
        [BadgeType.Event_QuestNotClear] = Exclaim(_nothing, static (m, _) =>
            m.EventOnMap() is { } now
            && Badge_Event.ContentsOf(m, now.Code).FirstOrDefault(static c => c.Kind == (int)EventContentsMaster.KIND.Quest) is { } quests
            && Badge_ForQuest.OpenAndNotClearWithGroupAllQuest(m, quests.KindCode)
        ),
        [BadgeType.Event_NotReceivedReward] = Exclaim(_points, static (m, code) =>
            (code.Length == 0 ? m.EventOnMap() : m.EventMaster.GetEventMaster(code)) is not null
            && Badge_Event.NotReceivedReward(m, false, code)
        ),
        [BadgeType.Event_NotReceivedRewardOnFinished] = Exclaim(_points, static (m, code) => Badge_Event.NotReceivedReward(m, true, code)),
        [BadgeType.Event_ChalengeQuest] = new(_nothing, static b =>
            b.Picture(!Badge_ForQuest.AllClearWithLimitWithEvent(b.Models, b.Code), "icon_challenge_pop_event")
        ),
        [BadgeType.Event_EXChalengeQuest] = Exclaim(_nothing, static (m, code) =>
            !Badge_ForQuest.ToDayOpenAndNotClearWithExChallenge(m, code)
        ),
        [BadgeType.EventMap_EXDaily] = Exclaim(_quests, Badge_Event.ToDayOpenAndNotClearWithExChallenge),
        [BadgeType.Quest_EventQuest] = Exclaim(_nothing, static (m, code) =>
            !Badge_ForQuest.AllClearWithLimitWithEvent(m, code)
            || Badge_Event.NotReceivedReward(m, false, code)
            || Badge_Event.IsFirstEnterEvent(m, code)
            || Badge_Event.AllOutBattleChallengeCount(m, code)
        ),
        [BadgeType.Quest_BeforeEventButton] = Exclaim(_points, static (m, code) =>
            Badge_Event.NotReceivedReward(m, true, code)
            || Badge_AllOutBattle.NotReceivedReward(m, true, code)
            || Badge_ForQuest.AnyStarMissionWithEventCode(m, true, code)
        ),
        [BadgeType.DamageRanking_NotReceivedReward] = Exclaim(_points, static (m, _) => Badge_DamageRanking.NotReceivedReward(m)),
        [BadgeType.AllOutBattle_NotReceivedReward] = Exclaim(_points, static (m, code) =>
            Badge_AllOutBattle.NotReceivedReward(m, false, code)
        ),
        [BadgeType.AllOutBattle_NotReceivedRewardFromKind] = Exclaim(_points, Badge_AllOutBattle.NotReceivedRewardFromKind),

        // --- towers
        [BadgeType.Tower_NotReceivedRewardForActiveAllTower] = Exclaim(_towers, static (m, _) =>
            Badge_Tower.NotReceivedRewardToAllTower(m, m.Tower.GetOpenTowers())
        ),
        [BadgeType.Tower_NotReceivedReward] = Exclaim(_towers, static (m, code) =>
            Badge_Tower.NotReceivedReward(m, m.Tower.GetOpenTowers().FirstOrDefault(tower => tower.TowerCode == code))
        ),
    };

    /// <summary>Registers the rule of a badge that depends on a feature's own models.</summary>
    public static void Badge(this ScreenCatalog catalog, BadgeType type, BadgeRule rule)
    {
        // Of asks the table first, so a second rule for one of its types would never be used.
        // Throwing makes the clash visible at registration. This test covers the table only, not
        // rules already in the catalog.
        if (_rules.ContainsKey(type))
            throw new ArgumentException($"{type} has a rule already.");
        // The rule is found again only while this catalog is ScreenCatalog.Current, since Of
        // searches no other.
        catalog.Add(type, rule);
    }

    /// <summary>
    /// The table takes precedence over the catalog. The result is null for a type that neither
    /// knows, and BadgePresenter then subscribes to nothing and shows no mark.
    /// </summary>
    public static BadgeRule? Of(BadgeType type) => _rules.GetValueOrDefault(type) ?? ScreenCatalog.Current.Find<BadgeRule>(type);

    /// <summary>Turns a stream into one without values.</summary>
    public static Observable<Unit> On<T>(Observable<T> source) => source.Select(static _ => Unit.Default);

    /// <summary>
    /// The condition runs at every refresh, not when the table is built, so it sees the current
    /// data. It gets the badge's command code as its second argument; rules that don't need one
    /// discard it.
    /// </summary>
    static BadgeRule Exclaim(Sources sources, Func<BadgeModels, string, bool> when) =>
        new(sources, badge => badge.Exclaim(when(badge.Models, badge.Code)));

    /// <summary>
    /// The number is read anew at every refresh. It doesn't depend on the command code, so all
    /// badges of such a type show the same count.
    /// </summary>
    static BadgeRule Count(Sources sources, Func<BadgeModels, int> count) => new(sources, badge => badge.Count(count(badge.Models)));

    /// <summary>
    /// The lambda captures the category and therefore can't be static like those in the table. No
    /// category code is passed on, so the first master of the category is used.
    /// </summary>
    static BadgeRule StarMission(QuestEnum.CATEGORY category) =>
        Exclaim(_quests, (m, _) => Badge_ForQuest.AnyStarMissionWithCategoryCode(m, category));

    /// <summary>
    /// The unused string gives the method the shape that Exclaim expects. Any difference between
    /// the two counts is a mark, in either direction.
    /// </summary>
    static bool HasNewBackground(BadgeModels m, string _) => m.Home.HomeBackgroundInventoryCount != m.Seen.HomeBackgroundInventoryCount;

    /// <summary>
    /// Compares only the counts, so it tells that something is new but not which unit. The badge on
    /// a unit's icon looks for its code in Seen.UnitCodes instead.
    /// </summary>
    static bool HasNewUnit(BadgeModels m) => m.Seen.UnitInventoryCount != m.Unit.Units.Count;

    /// <summary>
    /// An unknown code may give null, which SingleUnit accepts and answers with false.
    /// </summary>
    static bool CanGrow(BadgeModels m, string unitCode) => BadgeUnit_EnableSpecialAbility.SingleUnit(m, m.Unit.GetUnitByCode(unitCode));

    /// <summary>
    /// Two separate reasons for a mark. A Hard quest counts until its first clear, a daily one as
    /// long as tries are left. For a quest that is both, cleared once and with 2 tries left, the
    /// first check is false and the second can still be true.
    /// </summary>
    static bool SingleQuest(BadgeModels m, string questCode) =>
        Badge_ForQuest.OpenAndNotClearWithHard(m, questCode) || Badge_ForQuest.ToDayOpenAndNotClearWithDailyQuest(m, questCode);

    /// <summary>
    /// Any of four reasons marks the chapter: an open Hard quest, a star reward, a new chapter or a
    /// daily quest. None of them changes data, so their order affects only the work done. The flag
    /// reaches NewChapter alone: the ordinary list passes false and the event list true, so a
    /// chapter that was never locked counts as new only in events.
    /// </summary>
    static bool Chapter(BadgeModels m, string groupCode, bool isShowReleaseCodeEmpty) =>
        Badge_ForQuest.OpenAndNotClearWithGroup(m, groupCode)
        || Badge_ForQuest.AnyStarMissionWithGroupCode(m, groupCode)
        || Badge_ForQuest.NewChapter(m, groupCode, isShowReleaseCodeEmpty)
        || Badge_ForQuest.ToDayOpenAndNotClearWithDailyQuestInGroup(m, groupCode);
}
