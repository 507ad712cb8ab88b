/*
 * Numbers party kinds, party slots and the four positions within a party.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Parties and their positions.</summary>
public static class PartyEnum
{
    public enum KIND
    {
        Main = 0,
        Sub = 1,
        Event = 2,
    }

    /// <summary>
    /// Not interchangeable with KIND: 2 is SubTwo here but Event there.
    /// </summary>
    public enum PARTY_INDEX
    {
        [EnumObjectValue("LABEL", "メインパーティ")]
        Main = 0,

        [EnumObjectValue("LABEL", "サブパーティ1")]
        SubOne = 1,

        [EnumObjectValue("LABEL", "サブパーティ2")]
        SubTwo = 2,

        [EnumObjectValue("LABEL", "エースパーティ")]
        Ace = 3,
    }

    /// <summary>
    /// None is -1 because 0 is a real position; a default value therefore means Front, not None.
    /// </summary>
    public enum POSITION_INDEX
    {
        None = -1,
        Front = 0,
        CenterOne = 1,
        CenterTwo = 2,
        Back = 3,
    }

    public enum DECK_EDIT_SEAL_ATTENTION_TYPE
    {
        None = -1,
        Organized = 0,
        UnAvailable = 1,
    }
}
