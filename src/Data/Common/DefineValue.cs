namespace Tarvo.Data;

/// <summary>Constants shared by the whole game.</summary>
public static class DefineValue
{
    public const string PLAYER_EXP = "item_0000_0003";

    public const string TRAINING_TICKET_NORMAL = "item_0000_0022";

    public const string TRAINING_TICKET_EX = "item_0000_0023";

    public const string SHINE_STAR = "item_0000_0061";

    /// <summary>The maximum number of digits displayed in an amount.</summary>
    public const int DISPLAY_LIMIT_DIGIT = 8;

    /// <summary>Shown in place of an amount of more than `DISPLAY_LIMIT_DIGIT` digits.</summary>
    public const int DISPLAY_LIMIT_NUM = 99999999;

    /// <summary>The most that a player can hold of one item. A purchase that would reach it already counts as over the limit.</summary>
    public const int ITEM_POSSESSION_LIMIT_NUM = 2000000000;

    /// <summary>How many days before a subscription ends its notice appears.</summary>
    public const int SUBSCRIPTION_EXPIRED_NOTICE_REMAIN_DAY = 3;

    /// <summary>The remaining days of a subscription that has ended.</summary>
    public const int SUBSCRIPTION_EXPIRED_REMAIN_DAY = -1;

    /// <summary>The hour at which the game day changes.</summary>
    public const int RESET_DAY_HOUR = 4;

    /// <summary>How many days before an item expires its notice appears.</summary>
    public const int ITEM_EXPIRED_NOTICE_REMAIN_DAY = 3;

    /// <summary>How many days before a battle pass ends its notice appears.</summary>
    public const int BATTLE_PASS_EXPIRED_NOTICE_REMAIN_DAY = 3;

    /// <summary>The key of the client's own message for an expired shop product.</summary>
    public const string SHOP_EXPIRED_MESSAGE_UNIQUE_KEY = "EXPIRED_PRODUCT";

    /// <summary>The player level in the tutorial's party edit.</summary>
    public const int TUTORIAL_PARTY_EDIT_PLAYER_LEVEL = 1;

    public const int TUTORIAL_START_STAMINA = 200;

    public const string BG_CAMERA_TAG = "BGCamera";

    public const string SHARE_HEADER_TAG = "ShareHeader";

    /// <summary>The cost of opening the next quest of an adventure map, in gems.</summary>
    public const int ADVENTURE_LIBERATION_NEXT_QUEST_CONSUME_GEM_QUANTITY = 50;

    /// <summary>The most decorations that a profile can have.</summary>
    public const int DECORATION_MAX_COUNT = 15;

    /// <summary>The bond level from which a unit has a different icon frame.</summary>
    public const int BOND_LEVEL_FOR_CHANGE_UNIT_ICON_FRAME = 5;

    /// <summary>The total power that each bond level adds.</summary>
    public const int BOND_LEVEL_UP_TOTAL_POWER = 100;

    public const string ACE_UNIT_EFFECT_PATH = "ace_effect_0001";

    /// <summary>The most times that a boss quest can be skipped at once.</summary>
    public const int BOSS_MAX_SKIP_COUNT = 10;

    /// <summary>The number of perks offered in a draw.</summary>
    public const int PERK_DRAW_COUNT = 3;

    /// <summary>Shown when the player opens an event that has ended.</summary>
    public const string END_EVENT_TOAST_MESSAGE = "このイベントは終了しています";

    /// <summary>Shown when an event isn't open at this time.</summary>
    public const string END_EVENT_DIALOG_MESSAGE = "イベント期間外です。";

    public const int JOURNEY_RESET_REQUIRE_GEM = 25;

    /// <summary>The most units that can go on one journey.</summary>
    public const int JOURNEY_MAX_ORGANIZE_UNIT = 4;

    /// <summary>The figure that sees units off on journeys and welcomes them back.</summary>
    public const string JOURNEY_GUIDE_SD_NAME = "journey_guide_sd_Control";

    /// <summary>The number of cards in the mini game's hand.</summary>
    public const int MINI_GAME_MAX_HANDS = 3;

    /// <summary>The most objects of one kind that can exist at once in the mini game.</summary>
    public const int MINI_GAME_SOME_THING_CAN_EXIST_LIMIT = 2;

    public const int MINI_GAME_BASE_SCORE = 1000;

    /// <summary>The effect asset for reflected damage.</summary>
    public const string REFLECTION_EFFECT_NAME = "skill_effect_0000_0003";

    /// <summary>The sound effect for reflected damage.</summary>
    public const string REFLECTION_SE_NAME = "se_ef_0000_0003";

    public const int ONE_HOUR_SECONDS = 3600;
}
