/*
 * Turns enum members into the animation name strings stored in their MotionName attributes.
 * Callers read a Get property; it passes one fixed member to Name, which looks up the attribute
 * through GetValue and returns the text. Five enums split the names by where they are used, and
 * each member has its own property. There is no cached state and no call order to keep. To add a
 * motion, add a member with its attribute and then a property for it.
 */
namespace Tarvo.Data.Enum.Share;

/// <summary>Animation names of the small figures.</summary>
public static class SDMotionEnum
{
    /// <summary>
    /// The attribute text, not the member name, is what callers get, and its case matters to any
    /// exact comparison: WAIT_R gives "wait_R" with a capital R.
    /// </summary>
    public enum MOTION_NAME
    {
        [EnumObjectValue("MotionName", "attack")]
        ATTACK = 0,

        [EnumObjectValue("MotionName", "damage")]
        DAMAGE = 1,

        [EnumObjectValue("MotionName", "dead")]
        DEAD = 2,

        [EnumObjectValue("MotionName", "magic")]
        MAGIC = 3,

        [EnumObjectValue("MotionName", "wait")]
        WAIT = 4,

        [EnumObjectValue("MotionName", "move")]
        MOVE = 5,

        [EnumObjectValue("MotionName", "win")]
        WIN = 6,

        [EnumObjectValue("MotionName", "quest_wait")]
        QUEST_WAIT = 7,

        [EnumObjectValue("MotionName", "wait_R")]
        WAIT_R = 8,

        [EnumObjectValue("MotionName", "area_liberation")]
        AREA_LIBERATION = 9,

        [EnumObjectValue("MotionName", "end")]
        END = 10,
    }

    /// <summary>
    /// Its numbers overlap those of the other motion enums: 3 is WAIT here and MAGIC in
    /// MOTION_NAME. Pass the typed member, not a bare number.
    /// </summary>
    public enum SHOP_MOTION_NAME
    {
        [EnumObjectValue("MotionName", "shop_motion_1")]
        REACTION_1 = 0,

        [EnumObjectValue("MotionName", "shop_motion_2")]
        REACTION_2 = 1,

        [EnumObjectValue("MotionName", "shop_motion_in")]
        IN = 2,

        [EnumObjectValue("MotionName", "shop_wait")]
        WAIT = 3,
    }

    public enum ADVENTURE_MOTION_NAME
    {
        [EnumObjectValue("MotionName", "map_clear")]
        MAP_CLEAR = 0,

        [EnumObjectValue("MotionName", "standby")]
        STANDBY = 1,

        [EnumObjectValue("MotionName", "in")]
        IN = 2,
    }

    public enum ALL_OUT_BATTLE_MOTION_NAME
    {
        [EnumObjectValue("MotionName", "off_screen_wait")]
        OFF_SCREEN_WAIT = 0,
    }

    /// <summary>
    /// IN has the same text, "in", as ADVENTURE_MOTION_NAME.IN, so the string alone does not tell
    /// which enum it came from.
    /// </summary>
    public enum ALL_OUT_BATTLE_CHALLENGE_MOTION_NAME
    {
        [EnumObjectValue("MotionName", "select")]
        SELECT = 0,

        [EnumObjectValue("MotionName", "in")]
        IN = 1,
    }

    /// <summary>
    /// These are properties despite the Get prefix, and each read runs the lookup again.
    /// GetShopInName, for example, calls Name(SHOP_MOTION_NAME.IN) and yields "shop_motion_in".
    /// </summary>
    public static string GetAttackName => Name(MOTION_NAME.ATTACK);
    public static string GetDamageName => Name(MOTION_NAME.DAMAGE);
    public static string GetDeadName => Name(MOTION_NAME.DEAD);
    public static string GetMagicName => Name(MOTION_NAME.MAGIC);
    public static string GetWaitName => Name(MOTION_NAME.WAIT);
    public static string GetMoveName => Name(MOTION_NAME.MOVE);
    public static string GetWinName => Name(MOTION_NAME.WIN);
    public static string GetQuestWaitName => Name(MOTION_NAME.QUEST_WAIT);
    public static string GetWaitRName => Name(MOTION_NAME.WAIT_R);
    public static string GetAreaLiberationName => Name(MOTION_NAME.AREA_LIBERATION);
    public static string GetEndName => Name(MOTION_NAME.END);
    public static string GetShopInName => Name(SHOP_MOTION_NAME.IN);
    public static string GetShopWaitName => Name(SHOP_MOTION_NAME.WAIT);
    public static string GetShopReaction1Name => Name(SHOP_MOTION_NAME.REACTION_1);
    public static string GetShopReaction2Name => Name(SHOP_MOTION_NAME.REACTION_2);
    public static string GetAdventureMapClearName => Name(ADVENTURE_MOTION_NAME.MAP_CLEAR);
    public static string GetAdventureStandby => Name(ADVENTURE_MOTION_NAME.STANDBY);
    public static string GetAdventureIn => Name(ADVENTURE_MOTION_NAME.IN);
    public static string GetOffScreenWaitName => Name(ALL_OUT_BATTLE_MOTION_NAME.OFF_SCREEN_WAIT);
    public static string GetAllOutBattleChallengeSelect => Name(ALL_OUT_BATTLE_CHALLENGE_MOTION_NAME.SELECT);
    public static string GetAllOutBattleChallengeIn => Name(ALL_OUT_BATTLE_CHALLENGE_MOTION_NAME.IN);

    /// <summary>
    /// Takes System.Enum so that one method serves all five enums. The key must match the
    /// attribute's "MotionName" exactly. If GetValue gives null, the result is an empty string, so
    /// callers get no null but also no error for a missing name.
    /// </summary>
    static string Name(System.Enum motion) => motion.GetValue<string>("MotionName") ?? "";
}
