namespace Tarvo.Data;

/// <summary>Figures, codes and texts that the whole game shares.</summary>
public static class DefineValue
{
    /// <summary>Item code of player experience.</summary>
    public const string PLAYER_EXP = "item_0000_0003";

    /// <summary>Item code of the normal training ticket.</summary>
    public const string TRAINING_TICKET_NORMAL = "item_0000_0022";

    /// <summary>Item code of the EX training ticket.</summary>
    public const string TRAINING_TICKET_EX = "item_0000_0023";

    /// <summary>Item code of the shine star.</summary>
    public const string SHINE_STAR = "item_0000_0061";

    /// <summary>Most digits that an amount shows.</summary>
    public const int DISPLAY_LIMIT_DIGIT = 8;

    /// <summary>Shown in place of an amount of more than `DISPLAY_LIMIT_DIGIT` digits.</summary>
    public const int DISPLAY_LIMIT_NUM = 99999999;

    /// <summary>Most of one item that a player can hold; a purchase that would reach it is flagged as over the limit.</summary>
    public const int ITEM_POSSESSION_LIMIT_NUM = 2000000000;

    /// <summary>Days before a subscription's end from which its near-end notice shows.</summary>
    public const int SUBSCRIPTION_EXPIRED_NOTICE_REMAIN_DAY = 3;

    /// <summary>Remaining days of a subscription that has ended.</summary>
    public const int SUBSCRIPTION_EXPIRED_REMAIN_DAY = -1;

    /// <summary>Hour of the day at which the game day changes (04:00).</summary>
    public const int RESET_DAY_HOUR = 4;

    /// <summary>Days before an item's expiry from which its notice shows.</summary>
    public const int ITEM_EXPIRED_NOTICE_REMAIN_DAY = 3;

    /// <summary>Days before a battle pass's end from which its notice shows.</summary>
    public const int BATTLE_PASS_EXPIRED_NOTICE_REMAIN_DAY = 3;

    /// <summary>Key of the client-owned message shown when a shop product has expired.</summary>
    public const string SHOP_EXPIRED_MESSAGE_UNIQUE_KEY = "EXPIRED_PRODUCT";

    /// <summary>Player level used in the tutorial's party edit.</summary>
    public const int TUTORIAL_PARTY_EDIT_PLAYER_LEVEL = 1;

    /// <summary>Stamina at the start of the tutorial.</summary>
    public const int TUTORIAL_START_STAMINA = 200;

    /// <summary>Scene tag of the background camera.</summary>
    public const string BG_CAMERA_TAG = "BGCamera";

    /// <summary>Scene tag of the shared header.</summary>
    public const string SHARE_HEADER_TAG = "ShareHeader";

    /// <summary>Gems that opening the next quest of an adventure map costs.</summary>
    public const int ADVENTURE_LIBERATION_NEXT_QUEST_CONSUME_GEM_QUANTITY = 50;

    /// <summary>Most decorations on a profile.</summary>
    public const int DECORATION_MAX_COUNT = 15;

    /// <summary>Bond level from which a unit's icon frame changes.</summary>
    public const int BOND_LEVEL_FOR_CHANGE_UNIT_ICON_FRAME = 5;

    /// <summary>Total power that each bond level adds.</summary>
    public const int BOND_LEVEL_UP_TOTAL_POWER = 100;

    /// <summary>Asset name of the ace unit's effect.</summary>
    public const string ACE_UNIT_EFFECT_PATH = "ace_effect_0001";

    /// <summary>Most skips of a boss quest.</summary>
    public const int BOSS_MAX_SKIP_COUNT = 10;

    /// <summary>Perks offered per perk draw.</summary>
    public const int PERK_DRAW_COUNT = 3;

    /// <summary>Toast shown when an ended event is opened.</summary>
    public const string END_EVENT_TOAST_MESSAGE = "このイベントは終了しています";

    /// <summary>Dialog message when an event is out of its period.</summary>
    public const string END_EVENT_DIALOG_MESSAGE = "イベント期間外です。";

    /// <summary>Gems that resetting a journey costs.</summary>
    public const int JOURNEY_RESET_REQUIRE_GEM = 25;

    /// <summary>Most units sent on one journey.</summary>
    public const int JOURNEY_MAX_ORGANIZE_UNIT = 4;

    /// <summary>The figure that sees parties off and welcomes them.</summary>
    public const string JOURNEY_GUIDE_SD_NAME = "journey_guide_sd_Control";

    /// <summary>Hand size of the mini game.</summary>
    public const int MINI_GAME_MAX_HANDS = 3;

    /// <summary>Mini-game limit of things of one kind that can exist at the same time.</summary>
    public const int MINI_GAME_SOME_THING_CAN_EXIST_LIMIT = 2;

    /// <summary>Base score of the mini game.</summary>
    public const int MINI_GAME_BASE_SCORE = 1000;

    /// <summary>Effect asset played when damage is reflected.</summary>
    public const string REFLECTION_EFFECT_NAME = "skill_effect_0000_0003";

    /// <summary>Sound effect played when damage is reflected.</summary>
    public const string REFLECTION_SE_NAME = "se_ef_0000_0003";

    /// <summary>Seconds in an hour.</summary>
    public const int ONE_HOUR_SECONDS = 3600;
}
