using static Tarvo.Shared.ScreenCatalog;

namespace Tarvo.Shared;

/// <summary>
/// Dialogs that other features open. The feature that builds one registers it (<see cref="ScreenCatalog.Dialog"/>).
/// </summary>
public static class SharedDialogs
{
    /// <summary>Sells gems for real money.</summary>
    public static ObjectTemplate PaymentShop { get; } = Slot();

    /// <summary>The numbers of paid and free gems.</summary>
    public static ObjectTemplate GemBreakdown { get; } = Slot();

    /// <summary>The buffs that strengthen the party in an event's quests.</summary>
    public static ObjectTemplate AdventureBuffList { get; } = Slot();

    /// <summary>The items that restore stamina.</summary>
    public static ObjectTemplate RecoveryItemSelect { get; } = Slot();

    public static ObjectTemplate UnitDetail { get; } = Slot();
    public static ObjectTemplate SealDetail { get; } = Slot();
    public static ObjectTemplate ItemDetail { get; } = Slot();

    /// <summary>The possible contents of an item box.</summary>
    public static ObjectTemplate ItemBoxDetail { get; } = Slot();

    /// <summary>The perks that an item can grant.</summary>
    public static ObjectTemplate PerkTableItemDetail { get; } = Slot();

    /// <summary>The history of the player's draws.</summary>
    public static ObjectTemplate GachaLog { get; } = Slot();

    /// <summary>Pages that explain something.</summary>
    public static ObjectTemplate Tips { get; } = Slot();

    /// <summary>A player's card.</summary>
    public static ObjectTemplate Profile { get; } = Slot();

    /// <summary>A quest's details before it starts.</summary>
    public static ObjectTemplate QuestDetail { get; } = Slot();

    /// <summary>The same for the strongest bosses and for bond quests.</summary>
    public static ObjectTemplate BossQuestDetail { get; } = Slot();

    /// <summary>A quest's enemies, one at a time.</summary>
    public static ObjectTemplate EnemyDetail { get; } = Slot();

    /// <summary>The bonuses that apply in an event.</summary>
    public static ObjectTemplate EventEffect { get; } = Slot();

    /// <summary>The saved seal decks.</summary>
    public static ObjectTemplate SealDeckList { get; } = Slot();

    /// <summary>The links that seals can be part of. Fill its model before you open it.</summary>
    public static ObjectTemplate LinkEffectList { get; } = Slot();

    /// <summary>A quest's rules for parties.</summary>
    public static ObjectTemplate QuestRuleList { get; } = Slot();

    /// <summary>The rewards that the player has just received.</summary>
    public static ObjectTemplate RewardItemList { get; } = Slot();

    /// <summary>The menu that all screens can open.</summary>
    public static ObjectTemplate Menu { get; } = Slot();

    /// <summary>The battle settings.</summary>
    public static ObjectTemplate BattleConfig { get; } = Slot();

    /// <summary>A unit's lines at each bond level.</summary>
    public static ObjectTemplate BondSerifList { get; } = Slot();

    /// <summary>The settings for sound, notifications and frame rate.</summary>
    public static ObjectTemplate SystemConfig { get; } = Slot();

    /// <summary>The news.</summary>
    public static ObjectTemplate Notice { get; } = Slot();

    /// <summary>Questions to the game's support.</summary>
    public static ObjectTemplate Contact { get; } = Slot();

    /// <summary>Transfers the account to another device.</summary>
    public static ObjectTemplate AccountLinkage { get; } = Slot();

    /// <summary>A ranking of players.</summary>
    public static ObjectTemplate ContentsRanking { get; } = Slot();

    /// <summary>The same, with tabs for the ranks at which the rewards change.</summary>
    public static ObjectTemplate ContentsRankingBorder { get; } = Slot();

    /// <summary>Chooses the seal for a place on the home screen.</summary>
    public static ObjectTemplate HomeSealSelect { get; } = Slot();

    /// <summary>Chooses the unit on the player's icon.</summary>
    public static ObjectTemplate FavoriteUnit { get; } = Slot();

    public static ObjectTemplate Chat { get; } = Slot();
    public static ObjectTemplate PresentBox { get; } = Slot();
    public static ObjectTemplate PanelMission { get; } = Slot();

    /// <summary>The bonuses of the collector's rank.</summary>
    public static ObjectTemplate CollectionBonus { get; } = Slot();
    public static ObjectTemplate RankingCalendar { get; } = Slot();

    /// <summary>The parties of another player.</summary>
    public static ObjectTemplate RankingParty { get; } = Slot();

    /// <summary>A web page inside the game.</summary>
    public static ObjectTemplate WebPage { get; } = Slot();

    /// <summary>The title screen's menu, which can repair broken downloads.</summary>
    public static ObjectTemplate TitleMenu { get; } = Slot();
}
