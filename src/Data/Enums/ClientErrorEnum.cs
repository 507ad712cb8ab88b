/*
 * Builds six-digit error codes from a category and a branch number, three digits each. Each
 * category has its own enum of branch numbers, and GetErrorCode joins the two. For asset downloads
 * the branch number isn't picked by name but computed from the asset's label by
 * GetAssetErrorBranchNumber, then passed to GetErrorCode with the Asset category.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Numbered client errors, shown and reported when the start or a download fails.</summary>
public static class ClientErrorEnum
{
    /// <summary>
    /// Branch number 1 exists in all three categories, so a branch number means something only
    /// together with its category: 100001, 200001 and 300001 are different errors.
    /// </summary>
    public enum CATEGORY
    {
        Device = 100,
        API = 200,
        Asset = 300,
    }

    public enum DEVICE_ERROR_CODE
    {
        GYRO_SETTING = 1,
    }

    public enum API_ERROR_CODE
    {
        ACCESS_POINT_FOR_SPLASH = 1,
        ACCESS_POINT_FOR_LOGIN = 2,
        ACCESS_POINT_RETRY = 3,
    }

    public enum ASSET_ERROR_CODE
    {
        ZIP_CATALOG_DL = 1,
        HASH_CATALOG_DL = 2,
        UNZIP_CATALOG = 3,
        MOVE_CATALOG = 4,
        IP_ADDRESS = 5,
        TUTORIAL_ASSET_DL = 100,
        MASTER_DL = 200,
        /// <summary>
        /// From here on the numbers are 300 plus the label's value, without gaps up to 376. Label 5
        /// gives 305, for example, which is SHOP_DL. Renumbering a member here, or a label, breaks
        /// that match without a compile error. A label above 76 still gets a code, but one that has
        /// no name in this enum.
        /// </summary>
        EX_BOSS_BUTTON_DL = 300,
        LOGIN_BONUS_DL = 301,
        QUEST_LIST_BALLOON_DL = 302,
        QUEST_TOP_BG_DL = 303,
        QUEST_LIST_BG_DL = 304,
        SHOP_DL = 305,
        HOME_BG_DL = 306,
        QUEST_MAP_DL = 307,
        BATTLE_BG_DL = 308,
        PRELOAD_DL = 309,
        REPULSE_EFFECT_SE_DL = 310,
        SEAL_MISSION_TAB_DL = 311,
        GACHA_BANNER_DL = 312,
        EX_BOSS_QUEST = 313,
        GACHA_INTRODUCTION_DL = 314,
        QUEST_LOGO_DL = 315,
        BATTLE_BGM_DL = 316,
        ITEM_ICON_DL = 317,
        QUEST_GROUP_LIST_BG_DL = 318,
        UNIT_ICON_DL = 319,
        STAMP_DL = 320,
        STORY_SE_DL = 321,
        SKILL_ICON_DL = 322,
        MOTION_SE_DL = 323,
        ALL_OUT_BATTLE_DETAIL_SD_DL = 324,
        HOME_POPUP_DL = 325,
        GACHA_RESULT_DL = 326,
        TOWERS_DL = 327,
        TIPS_DL = 328,
        TITLE_BGM_DL = 329,
        HOME_BUTTON_DL = 330,
        QUEST_THUMBNAIL_DL = 331,
        ENEMY_ICON_DL = 332,
        PLAYER_ICON_FRAME_DL = 333,
        QUEST_BUTTON_DL = 334,
        TITLE_BG_DL = 335,
        STORY_CHARACTER_DL = 336,
        STORY_DL = 337,
        GACHA_BUTTON_DL = 338,
        ITEM_GACHA_PARTS_DL = 339,
        REPULSE_EFFECT_DL = 340,
        SEAL3D_DL = 341,
        CONTENT_TIPS_BUTTON_DL = 342,
        MINI_ICON_DL = 343,
        EVENT_LOGO_DL = 344,
        EVENT_MAP_DL = 345,
        FACE_ICON_DL = 346,
        EVENT_BUTTON_DL = 347,
        GACHA_BG_DL = 348,
        BUFF_ICON_DL = 349,
        BGM_DL = 350,
        PLAYER_TITLE_DL = 351,
        QUEST_LIST_TITLE_DL = 352,
        ELEMENT_QUEST_ICON_DL = 353,
        MISSION_BADGE_DL = 354,
        QUEST_DETAIL_BG_DL = 355,
        MOVIE_DL = 356,
        BATTLE_EFFECT_DL = 357,
        ITEM_GACHA_OPEN_ANIM_DL = 358,
        ENEMY_SD_DL = 359,
        SPECIAL_CUTIN_ABILITY_NAME_DL = 360,
        EVENT_TRANSITION_DL = 361,
        BATTLE_EFFECT_SE_DL = 362,
        ITEM_GACHA_RESULT_PLATE_DL = 363,
        QUEST_SD_DL = 364,
        LIMIT_BREAK_CUTIN_DL = 365,
        SHOP_ICON_DL = 366,
        HOME_BANNER_DL = 367,
        SPECIAL_CUTIN_UNIT_DL = 368,
        STORY_BG_DL = 369,
        SEAL2D_DL = 370,
        FONT_DL = 371,
        PROFILE_DL = 372,
        UNIT_SD_DL = 373,
        EVENT_BANNER_DL = 374,
        SUBSCRIPTION_DL = 375,
        COLLECTION_BOOK_DL = 376,
    }

    /// <summary>
    /// Always "300005": category 300, then 5 padded to 005.
    /// </summary>
    public static string GetIPErrorCode => GetErrorCode((int)CATEGORY.Asset, (int)ASSET_ERROR_CODE.IP_ADDRESS);

    /// <summary>
    /// The format pads to at least three digits but doesn't cut longer numbers, so a branch number
    /// of 1000 would give seven digits. Keep both parts between 0 and 999, so that the code can be
    /// split again after the third digit.
    /// </summary>
    public static string GetErrorCode(int category, int branchNumber) => $"{category:000}{branchNumber:000}";

    /// <summary>The branch number of a failed asset download depends on the asset's label.</summary>
    public static int GetAssetErrorBranchNumber(int labelEnumValue) => labelEnumValue + 300;
}
