/*
 * Describes the tutorial as one main sequence, STATE, with smaller sequences for the steps that
 * have several stages. Settings hang on the members as EnumObjectValue labels, which
 * EnumExtension.GetValue reads by name. The NAVIGATION_INDEX values other than -1 run from 1 to 12
 * across STATE, PARTY_EDIT_STATE, BATTLE_STATE and GACHA_STATE, each used once, in the order of
 * the main steps. A new index in the middle therefore means renumbering labels in several enums.
 * The remaining enums describe how a scene shows its texts, focus and effects.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>The steps of the tutorial.</summary>
public static class TutorialEnum
{
    /// <summary>
    /// PARTY_EDIT, BATTLE and GACHA have -1 here because their stages carry the indices: 2 and 3, 4
    /// to 6, and 10 to 12. Read the label as an int, since GetValue unboxes it and another number
    /// type such as long throws.
    /// </summary>
    public enum STATE
    {
        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        START = 0,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        SCENARIO_1 = 1,

        [EnumObjectValue("NAVIGATION_INDEX", 1)]
        DIRECTION_BATTLE = 2,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        SCENARIO_2 = 3,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        PARTY_EDIT = 4,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        BATTLE = 5,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        SCENARIO_3 = 6,

        [EnumObjectValue("NAVIGATION_INDEX", 7), EnumObjectValue("FOCUS_STATE_NAME", "PICTORIAL_BOOK")]
        PICTORIAL_BOOK = 7,

        [EnumObjectValue("NAVIGATION_INDEX", 8)]
        PLAYER_NAME = 8,

        [EnumObjectValue("NAVIGATION_INDEX", 9)]
        AFTER_PLAYER_NAME = 9,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        DOWNLOAD = 10,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        GACHA = 11,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        FINISH = 12,
    }

    /// <summary>
    /// Members have the same numbers as their namesakes in STATE, so a cast converts between the
    /// two: STATE.SCENARIO_2 is 3 in both. Keep them equal when renumbering. A step without a
    /// namesake, such as GACHA with 11, casts to a number without a label, and its ASSET_PATH reads
    /// as null.
    /// </summary>
    public enum EXIST_DATA_STATE
    {
        [EnumObjectValue("ASSET_PATH", "party_1")]
        PARTY_EDIT = 4,

        [EnumObjectValue("ASSET_PATH", "scenario_1")]
        SCENARIO_1 = 1,

        [EnumObjectValue("ASSET_PATH", "scenario_2")]
        SCENARIO_2 = 3,

        [EnumObjectValue("ASSET_PATH", "scenario_3")]
        SCENARIO_3 = 6,

        [EnumObjectValue("ASSET_PATH", "battle_1")]
        BATTLE = 5,
    }

    /// <summary>
    /// The focus names of the two talks carry a PARTY_EDIT prefix, which keeps them apart from
    /// TALK_1 and TALK_2 in GACHA_STATE.
    /// </summary>
    public enum PARTY_EDIT_STATE
    {
        [EnumObjectValue("NAVIGATION_INDEX", 2), EnumObjectValue("FOCUS_STATE_NAME", "PARTY_EDIT_TALK_1")]
        TALK_1 = 0,

        [EnumObjectValue("NAVIGATION_INDEX", -1), EnumObjectValue("FOCUS_STATE_NAME", "AUTO_SET_BUTTON")]
        AUTO_SET_BUTTON = 1,

        [EnumObjectValue("NAVIGATION_INDEX", -1), EnumObjectValue("FOCUS_STATE_NAME", "ATTRIBUTE_BUTTON")]
        ATTRIBUTE_BUTTON = 2,

        [EnumObjectValue("NAVIGATION_INDEX", -1), EnumObjectValue("FOCUS_STATE_NAME", "EXECUTE_BUTTON")]
        EXECUTE_BUTTON = 3,

        [EnumObjectValue("NAVIGATION_INDEX", 3), EnumObjectValue("FOCUS_STATE_NAME", "PARTY_EDIT_TALK_2")]
        TALK_2 = 4,
    }

    public enum GACHA_STATE
    {
        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        NONE = 0,

        [EnumObjectValue("NAVIGATION_INDEX", 10), EnumObjectValue("FOCUS_STATE_NAME", "TALK_1")]
        TALK_1 = 1,

        [EnumObjectValue("NAVIGATION_INDEX", 11), EnumObjectValue("FOCUS_STATE_NAME", "TALK_2")]
        TALK_2 = 2,
        /// <summary>
        /// Has no labels, so GetValue gives 0 for an int index, not the -1 of other members, and
        /// null for the focus name.
        /// </summary>
        MULTI_PICK = 3,

        [EnumObjectValue("NAVIGATION_INDEX", 12), EnumObjectValue("FOCUS_STATE_NAME", "TALK_3")]
        TALK_3 = 4,

        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        END = 5,
    }

    public enum SCENARIO_3_STATE
    {
        SCENARIO = 0,
        TRANSITION = 1,
        NEW_ITEM = 2,
    }

    /// <summary>
    /// Holds the indices 4 to 6, between the second party talk with 3 and PICTORIAL_BOOK with 7.
    /// </summary>
    public enum BATTLE_STATE
    {
        [EnumObjectValue("NAVIGATION_INDEX", -1)]
        BATTLE_START = 0,

        [EnumObjectValue("NAVIGATION_INDEX", 4)]
        AUTO_BATTLE = 1,

        [EnumObjectValue("NAVIGATION_INDEX", 5), EnumObjectValue("FOCUS_STATE_NAME", "BATTLE_SEAL")]
        SEAL = 2,

        [EnumObjectValue("NAVIGATION_INDEX", 6), EnumObjectValue("FOCUS_STATE_NAME", "BATTLE_SPECIAL_GAUGE")]
        SPECIAL_GAUGE = 3,

        [EnumObjectValue("FOCUS_STATE_NAME", "BATTLE_SPECIAL_ABILITY")]
        SPECIAL_ABILITY = 4,
        SPECIAL_ABILITY_END = 5,
    }

    public enum PLAYER_NAME_STATE
    {
        SCENARIO = 0,
        NAME_EDIT = 1,
    }

    public enum FOCUS_EFFECT_TYPE
    {
        FINGER = 0,
        PARTICLE = 1,
    }

    /// <summary>
    /// The label differs from the member's name in case and underscores, so ToString can't stand in
    /// for it.
    /// </summary>
    public enum FINGER_ANIMATION_TYPE
    {
        [EnumObjectValue("FINGER_ANIMATION_NAME", "Flow")]
        FLOW = 0,

        [EnumObjectValue("FINGER_ANIMATION_NAME", "SpecialAbility")]
        SPECIAL_ABILITY = 1,
    }

    public enum SceneType
    {
        NONE = 0,
        SERIF = 1,
        TIPS = 2,
        FOCUS = 3,
    }

    public enum Position
    {
        NONE = 0,
        CENTER = 1,
        LEFT = 2,
        RIGHT = 3,
    }

    public enum EffectTargetKind
    {
        NONE = 0,
        ONE = 1,
        ALL = 2,
    }

    /// <summary>
    /// The numbers form two groups, slides from 1 and focuses from 11.
    /// </summary>
    public enum EffectKind
    {
        NONE = 0,
        SLIDE_IN = 1,
        SLIDE_OUT = 2,
        TAP_FOCUS = 11,
        SLIDE_FOCUS = 12,
    }

    /// <summary>
    /// Grouped like EffectKind: directions have 1 and 2, shapes have 11 and 12.
    /// </summary>
    public enum EffectDetailKind
    {
        NONE = 0,
        LEFT = 1,
        RIGHT = 2,
        CIRCLE = 11,
        SQUARE = 12,
    }

    public enum NavigatorMoveKind
    {
        NONE = 0,
        IN = 1,
        OUT = 2,
    }
}
