using Mirel.Engine;
using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>
/// Dialogs that several screens open. The feature that builds one puts its template in, where it adds its screens; until then the player
/// reads that the place isn't open yet.
/// </summary>
public static class SharedDialogs
{
    static readonly ObjectTemplate _plain = ObjectTemplate.Of<PlainDialogPresenter>();

    /// <summary>Gems for money.</summary>
    public static ObjectTemplate PaymentShop { get; set; } = _plain;

    /// <summary>How many gems were bought and how many were given.</summary>
    public static ObjectTemplate GemBreakdown { get; set; } = _plain;

    /// <summary>What brings stamina back.</summary>
    public static ObjectTemplate RecoveryItemSelect { get; set; } = _plain;

    public static ObjectTemplate UnitDetail { get; set; } = _plain;
    public static ObjectTemplate SealDetail { get; set; } = _plain;
    public static ObjectTemplate ItemDetail { get; set; } = _plain;

    /// <summary>What an item box can hold.</summary>
    public static ObjectTemplate ItemBoxDetail { get; set; } = _plain;

    /// <summary>The perks that an item can bring.</summary>
    public static ObjectTemplate PerkTableItemDetail { get; set; } = _plain;

    /// <summary>The player's draws so far.</summary>
    public static ObjectTemplate GachaLog { get; set; } = _plain;

    /// <summary>Pages that explain something.</summary>
    public static ObjectTemplate Tips { get; } = ObjectTemplate.Of<TipsDialogPresenter>();

    /// <summary>A player's card.</summary>
    public static ObjectTemplate Profile { get; set; } = _plain;

    /// <summary>A quest before it starts.</summary>
    public static ObjectTemplate QuestDetail { get; set; } = _plain;

    /// <summary>The saved seal decks.</summary>
    public static ObjectTemplate SealDeckList { get; set; } = _plain;

    /// <summary>Which parties a quest admits.</summary>
    public static ObjectTemplate QuestRuleList { get; set; } = _plain;

    /// <summary>What was just received.</summary>
    public static ObjectTemplate RewardItemList { get; set; } = _plain;

    /// <summary>The menu of all screens.</summary>
    public static ObjectTemplate Menu { get; set; } = _plain;

    /// <summary>How battles run.</summary>
    public static ObjectTemplate BattleConfig { get; set; } = _plain;

    /// <summary>What a unit says at each level of its bond.</summary>
    public static ObjectTemplate BondSerifList { get; set; } = _plain;

    /// <summary>Sound, notices and frame rate.</summary>
    public static ObjectTemplate SystemConfig { get; set; } = _plain;

    /// <summary>The news.</summary>
    public static ObjectTemplate Notice { get; set; } = _plain;

    /// <summary>Questions to those who run the game.</summary>
    public static ObjectTemplate Contact { get; set; } = _plain;

    /// <summary>Carries the account to another device.</summary>
    public static ObjectTemplate AccountLinkage { get; set; } = _plain;

    /// <summary>Who collects most.</summary>
    public static ObjectTemplate ContentsRanking { get; set; } = _plain;

    /// <summary>Chooses the seal for a place on the home screen.</summary>
    public static ObjectTemplate HomeSealSelect { get; set; } = _plain;

    /// <summary>Chooses the unit on the player's icon.</summary>
    public static ObjectTemplate FavoriteUnit { get; set; } = _plain;

    public static ObjectTemplate Chat { get; set; } = _plain;
    public static ObjectTemplate PresentBox { get; set; } = _plain;
    public static ObjectTemplate MissionList { get; set; } = _plain;
    public static ObjectTemplate PanelMission { get; set; } = _plain;

    /// <summary>What the collector's rank brings.</summary>
    public static ObjectTemplate CollectionBonus { get; set; } = _plain;
    public static ObjectTemplate RankingCalendar { get; set; } = _plain;

    /// <summary>The parties of another player.</summary>
    public static ObjectTemplate RankingParty { get; set; } = _plain;

    /// <summary>Nobody wants to be greeted by a dialog that isn't there yet.</summary>
    public static bool IsBuilt(ObjectTemplate dialog) => dialog != _plain;

    /// <summary>A page of the web inside the game; none while pages open in the player's browser.</summary>
    public static ObjectTemplate? WebPage { get; set; }
}
