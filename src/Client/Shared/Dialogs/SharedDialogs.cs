using static Tarvo.Shared.ScreenCatalog;

namespace Tarvo.Shared;

/// <summary>
/// Dialogs that other features open. The feature that builds one registers it (<see cref="ScreenCatalog.Dialog"/>).
/// </summary>
public static class SharedDialogs
{
    /// <summary>Gems for money.</summary>
    public static ObjectTemplate PaymentShop { get; } = Slot();

    /// <summary>How many gems were bought and how many were given.</summary>
    public static ObjectTemplate GemBreakdown { get; } = Slot();

    /// <summary>What strengthens the party in the quests of an event.</summary>
    public static ObjectTemplate AdventureBuffList { get; } = Slot();

    /// <summary>What brings stamina back.</summary>
    public static ObjectTemplate RecoveryItemSelect { get; } = Slot();

    public static ObjectTemplate UnitDetail { get; } = Slot();
    public static ObjectTemplate SealDetail { get; } = Slot();
    public static ObjectTemplate ItemDetail { get; } = Slot();

    /// <summary>What an item box can hold.</summary>
    public static ObjectTemplate ItemBoxDetail { get; } = Slot();

    /// <summary>The perks that an item can bring.</summary>
    public static ObjectTemplate PerkTableItemDetail { get; } = Slot();

    /// <summary>The player's draws so far.</summary>
    public static ObjectTemplate GachaLog { get; } = Slot();

    /// <summary>Pages that explain something.</summary>
    public static ObjectTemplate Tips { get; } = Slot();

    /// <summary>A player's card.</summary>
    public static ObjectTemplate Profile { get; } = Slot();

    /// <summary>A quest before it starts.</summary>
    public static ObjectTemplate QuestDetail { get; } = Slot();

    /// <summary>The same for the strongest bosses and for bond quests.</summary>
    public static ObjectTemplate BossQuestDetail { get; } = Slot();

    /// <summary>A quest's enemies, one at a time.</summary>
    public static ObjectTemplate EnemyDetail { get; } = Slot();

    /// <summary>What counts for more in an event.</summary>
    public static ObjectTemplate EventEffect { get; } = Slot();

    /// <summary>The saved seal decks.</summary>
    public static ObjectTemplate SealDeckList { get; } = Slot();

    /// <summary>The links that seals can take part in. Its model is filled first.</summary>
    public static ObjectTemplate LinkEffectList { get; } = Slot();

    /// <summary>Which parties a quest admits.</summary>
    public static ObjectTemplate QuestRuleList { get; } = Slot();

    /// <summary>What was just received.</summary>
    public static ObjectTemplate RewardItemList { get; } = Slot();

    /// <summary>The menu of all screens.</summary>
    public static ObjectTemplate Menu { get; } = Slot();

    /// <summary>How battles run.</summary>
    public static ObjectTemplate BattleConfig { get; } = Slot();

    /// <summary>What a unit says at each level of its bond.</summary>
    public static ObjectTemplate BondSerifList { get; } = Slot();

    /// <summary>Sound, notices and frame rate.</summary>
    public static ObjectTemplate SystemConfig { get; } = Slot();

    /// <summary>The news.</summary>
    public static ObjectTemplate Notice { get; } = Slot();

    /// <summary>Questions to those who run the game.</summary>
    public static ObjectTemplate Contact { get; } = Slot();

    /// <summary>Carries the account to another device.</summary>
    public static ObjectTemplate AccountLinkage { get; } = Slot();

    /// <summary>The best players in something.</summary>
    public static ObjectTemplate ContentsRanking { get; } = Slot();

    /// <summary>The same with tabs for the ranks at which the prizes change.</summary>
    public static ObjectTemplate ContentsRankingBorder { get; } = Slot();

    /// <summary>Chooses the seal for a place on the home screen.</summary>
    public static ObjectTemplate HomeSealSelect { get; } = Slot();

    /// <summary>Chooses the unit on the player's icon.</summary>
    public static ObjectTemplate FavoriteUnit { get; } = Slot();

    public static ObjectTemplate Chat { get; } = Slot();
    public static ObjectTemplate PresentBox { get; } = Slot();
    public static ObjectTemplate PanelMission { get; } = Slot();

    /// <summary>What the collector's rank brings.</summary>
    public static ObjectTemplate CollectionBonus { get; } = Slot();
    public static ObjectTemplate RankingCalendar { get; } = Slot();

    /// <summary>The parties of another player.</summary>
    public static ObjectTemplate RankingParty { get; } = Slot();

    /// <summary>A page of the web inside the game.</summary>
    public static ObjectTemplate WebPage { get; } = Slot();

    /// <summary>The title's menu, with the remedy for broken downloads.</summary>
    public static ObjectTemplate TitleMenu { get; } = Slot();
}
