/*
 * Lists the deck styles; all but None carry a display name in an attribute, so None has none to
 * look up.
 */
namespace Tarvo.Data.Enum.Scene;

/// <summary>Styles of the automatic seal deck.</summary>
public static class AutoDeckSetType
{
    public enum TYPE
    {
        None = 0,

        [EnumObjectValue("DISPLAY_NAME", "Aggro")]
        Aggro = 1,

        [EnumObjectValue("DISPLAY_NAME", "Balance")]
        Balance = 2,

        [EnumObjectValue("DISPLAY_NAME", "Power")]
        Power = 3,
    }
}
