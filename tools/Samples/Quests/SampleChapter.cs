/*
 * Fills the injected master and player models with one made-up chapter of twelve quests, seven of
 * them won. Set is the entry point: it sets the clock and the base tables, then the groups,
 * quests, rewards and event effects, and last the player's own data. Rows link to each other by
 * code strings, which come from shared constants, from Code, or from matching literals such as
 * "M1". A code changed in one table must change in the tables that point to it.
 */
using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Shared;

/// <summary>The tables of a chapter with long names and large numbers, and a player who is some way into it.</summary>
sealed class SampleChapter
{
    /// <summary>Won last; one more quest is open.</summary>
    public const int Last = 7;

    /// <summary>
    /// Code of the chapter that holds the twelve quests, and the parent of its hard and side
    /// chapters.
    /// </summary>
    public const string Group = "chapter_0128";
    /// <summary>
    /// One string serves as the event, the effect group, both effect tables and the target item, so
    /// those rows find each other by it.
    /// </summary>
    public const string Event = "event";
    const string Category = "C";
    const string Missions = "M";
    /// <summary>
    /// Sets the length of the chapter, its costs, drops and clear rewards. The last quest's code
    /// also releases the side chapter and the next chapter, so they move with it.
    /// </summary>
    const int Quests = 12;

    /// <summary>
    /// Set uses these models directly, so injection has to be finished before it is called.
    /// </summary>
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Inject]
    readonly EnemyGroupMemberMasterModel _enemyGroupMemberMasterModel;

    [Inject]
    readonly QuestGroupAchievementMasterModel _achievementMasterModel;

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    /// <summary>
    /// Built once and shared by callers, so a change to a row is seen everywhere. Codes are E1 to
    /// E4 with assets enemy_0004 to enemy_0007, E1 is the boss, and the description repeats 3, 6, 9
    /// and 12 times to show growing lengths.
    /// </summary>
    public static EnemyUnitMaster[] Enemies { get; } = Rows(4, static number => new EnemyUnitMaster
        {
            Code = $"E{number}",
            AssetName = $"enemy_{number + 3:D4}",
            Name = "白紙の海の灯台を百年まもる波のみ竜",
            Description = string.Concat(Enumerable.Repeat("波をのみこんでは、おなかの中で凪にする。", 3 * number)),
            IsBoss = number == 1,
            ElementType = UnitEnum.ELEMENT.Blue,
        });

    public static string Code(int number) => $"Q{number}";

    /// <summary>
    /// Quests up to Last count as cleared once, with one to three missions done: quest 1 gets M1
    /// and M2, quest 2 gets M1 to M3, quest 3 gets M1. Later numbers get no clears and an empty
    /// list.
    /// </summary>
    public static QuestDTO Record(int number) =>
        new()
        {
            ID = number,
            QuestCode = Code(number),
            TotalClearCount = number <= Last ? 1 : 0,
            CompleteMissionCodes = number <= Last ? [.. Enumerable.Range(1, 1 + number % 3).Select(static star => $"M{star}")] : [],
        };

    /// <summary>
    /// Numbers passed to make start at 1, and the code formulas below count on that.
    /// </summary>
    static T[] Rows<T>(int count, Func<int, T> make) => [.. Enumerable.Range(1, count).Select(make)];

    public void Set()
    {
        // A fixed clock keeps anything worked out from server time the same on each run.
        ServerTime.Set(new DateTime(2031, 5, 14, 12, 0, 0));
        Example.SetTables();
        _itemMasterModel.MastersSetup<ItemMaster>([
            Example.ItemMaster(1, ItemMaster.ITEM_KIND.Stamina),
            Example.ItemMaster(2, ItemMaster.ITEM_KIND.StaminaGain),
            Example.ItemMaster(3, ItemMaster.ITEM_KIND.FreeGem),
            Example.ItemMaster(4, ItemMaster.ITEM_KIND.UnitReinforceCurrency),
            Example.ItemMaster(5, ItemMaster.ITEM_KIND.SealReinforceCurrency),
        ]);
        SetGroups();
        SetQuests();
        SetRewards();
        SetEventEffects();
        // Called after the groups, quests and rewards are loaded, so that what it builds covers
        // those tables.
        _questMasterModel.CreateMasterDic();
        // Player data follows the masters, because it refers to items, seals and quests by code.
        _playerDataModel.SetDataAtLogin(new PlayerDTO { Level = 142, Stamina = 1248 }, new() { Free = 1_248_000, Paid = 0 });
        _itemModel.SetItemsAtLogin([new() { ItemCode = "item_0002", Quantity = 12_480 }]);
        _itemModel.SetMasters();
        _sealModel.SetSealsAtLogin(Rows(9, Example.Seal));
        // Asks for one record more than was won: 1 to 7 are cleared, and 8 exists with no clears,
        // which makes it the open quest.
        _questModel.SetQuestsAtLogin(Rows(Last + 1, Record));
    }

    void SetGroups()
    {
        _questMasterModel.MastersSetup<QuestCategoryMaster>([
            new()
            {
                Code = Category,
                Category = QuestEnum.CATEGORY.Main,
                Title = "メインクエスト",
            },
            .. Rows(4, static number => new QuestCategoryMaster
            {
                Code = $"W{number}",
                Category = QuestEnum.CATEGORY.Element,
                Title = "しおり拾いの長い一日",
                Description = "ユニットを育てる 銅のしおりが、かごに入りきらないほど手に入る。",
            }),
        ]);
        // The release codes show different states: the hard chapter hangs on quest 1, which is
        // won, while the side chapter and the next one wait for quest 12, which has no record.
        _questMasterModel.MastersSetup<QuestGroupMaster>([
            Chapter(Group, "第128章", "", ""),
            Chapter("hard_0128", "第128章 ハード", Code(1), Group),
            Chapter("side_0128", "第128章 うらばなし", Code(Quests), Group),
            Chapter("chapter_0129", "第129章", Code(Quests), ""),
        ]);

        // Only the main chapter lists pick-up seals, ten codes joined by commas; the others get an
        // empty text.
        static QuestGroupMaster Chapter(string code, string count, string releasedBy, string parent) =>
            new()
            {
                Code = code,
                CategoryCode = Category,
                ChapterTitle = count,
                Title = "灯台守のとても長い名前の海",
                ReleaseQuestCode = releasedBy,
                ParentQuestGroupCode = parent,
                PickUpSealCodesText = code == Group ? string.Join(',', Rows(10, static number => Example.SealMaster(number).Code)) : "",
                AssetName = code,
                MapAssetName = $"map_{code}",
            };
    }

    void SetQuests()
    {
        // Each quest is released by the one before it, and quest 1 by none. Numbers divisible by 6
        // are bosses, so 6 and 12. All share enemy group "G" and the same three missions.
        _questMasterModel.MastersSetup<QuestMaster>(Rows(Quests, static number => new QuestMaster
            {
                ID = number,
                Code = Code(number),
                QuestGroupCode = Group,
                SortOrder = number,
                Title = "だれも帰ってこない灯台の とても長い夜",
                MapDisplayName = $"128-{number}",
                MapObjectName = Code(number),
                BgAssetName = "battle_bg_cape",
                EnemyType = number % 6 == 0 ? QuestEnum.ENEMY_TYPE.Boss : QuestEnum.ENEMY_TYPE.Normal,
                EnemyGroupCodesText = "G",
                EnemyDetailAssetName = "enemy_detail_4",
                RecommendedPower = 1_248_000,
                MissionGroupCode = Missions,
                ReleaseQuestCode = number > 1 ? Code(number - 1) : "",
                TryLimitKind = QuestEnum.LIMIT_KIND.Daily,
                TryLimitCount = 10,
                SkippableKind = QuestEnum.SKIP_KIND.Daily,
                SkippableCount = 10,
            }));

        // These codes, M1 to M3, are the ones Record lists as completed.
        _questMasterModel.MastersSetup<QuestMissionMaster>(Rows(3, static star => new QuestMissionMaster
            {
                ID = star,
                Code = $"M{star}",
                MissionGroupCode = Missions,
                Description = "だれも戦闘不能にならずに 180秒以内にクリアする",
                ItemCode = "item_0003",
                ItemAmount = 10,
            }));
        _questMasterModel.MastersSetup<QuestRequiredItemMaster>(Rows(Quests, static number => new QuestRequiredItemMaster
            {
                QuestCode = Code(number),
                ItemCode = "item_0001",
                ItemAmount = 120,
            }));
        _enemyUnitMasterModel.MastersSetup<EnemyUnitMaster>(Enemies);
        // Six members from four enemies: Min caps the code, so they are E1, E2, E3, E4, E4, E4.
        _enemyGroupMemberMasterModel.MastersSetup<EnemyGroupMemberMaster>(Rows(6, static number => new EnemyGroupMemberMaster
            {
                Code = $"G{number}",
                EnemyGroupCode = "G",
                EnemyUnitCode = $"E{Math.Min(number, 4)}",
            }));
    }

    void SetRewards()
    {
        _questMasterModel.MastersSetup<QuestDropItemMaster>(Rows(Quests, static number => new QuestDropItemMaster
            {
                QuestCode = Code(number),
                ItemCode = "item_0002",
                ItemAmount = 124_800,
            }));
        // Gives three rewards to each quest. Integer division groups them: numbers 1 to 3 go to
        // quest 1, 4 to 6 to quest 2. Within a group the items are item_0004, item_0005,
        // item_0003, and the third is for the first clear only.
        _questMasterModel.MastersSetup<QuestClearRewardMaster>(Rows(3 * Quests, static number => new QuestClearRewardMaster
            {
                QuestCode = Code((number + 2) / 3),
                ItemCode = $"item_{3 + number % 3:D4}",
                ItemAmount = 12_480,
                FirstOnlyFlag = number % 3 == 0,
            }));
        _achievementMasterModel.MastersSetup<QuestGroupAchievementMaster>(Rows(3, static step => new QuestGroupAchievementMaster
            {
                Code = $"A{step}",
                QuestGroupCode = Group,
                Progress = step,
            }));
        // Three rewards for each of the steps A1 to A3, grouped by the same division. Amounts
        // climb from 1250 to 11250.
        _achievementMasterModel.MastersSetup<QuestGroupAchievementRewardMaster>(
            Rows(9, static number => new QuestGroupAchievementRewardMaster
            {
                QuestGroupAchievementCode = $"A{(number + 2) / 3}",
                ItemCode = $"item_{2 + number % 3:D4}",
                ItemAmount = 1250 * number,
            })
        );
    }

    void SetEventEffects()
    {
        _eventEffectMasterModel.MastersSetup<EventEffectGroupMaster>([new() { Code = Event, EventCode = Event }]);
        _eventEffectMasterModel.MastersSetup<EventBattleEffectTableMaster>([
            new()
            {
                Code = Event,
                BaseGiveDamageTenths = 1125,
                BonusGiveDamageTenths = 50,
            },
        ]);
        _eventEffectMasterModel.MastersSetup<EventDropEffectTableMaster>([new() { Code = Event, BaseDropRateTenths = 150 }]);
        _eventEffectMasterModel.MastersSetup<EventEffectItemMaster>(Rows(2, static number => new EventEffectItemMaster
            {
                Code = $"T{number}",
                TargetItemCode = Event,
                ItemCode = $"item_{number + 3:D4}",
            }));
        // Seals 1 to 3 have both a battle and a drop effect; 4 to 10 leave the drop table code
        // empty. The seal numbers are the ten the main chapter picks up.
        _eventEffectMasterModel.MastersSetup<EventEffectSealMaster>(Rows(10, static number => new EventEffectSealMaster
            {
                Code = $"S{number}",
                EffectGroupCode = Event,
                SealCode = Example.SealMaster(number).Code,
                BattleEffectTableCode = Event,
                DropEffectTableCode = number <= 3 ? Event : "",
                TargetItemCode = Event,
            }));
    }
}
