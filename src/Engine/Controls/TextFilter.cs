using System.Globalization;

namespace Mirel.Engine;

/// <summary>Decides on each character that is about to enter a text field: itself, another one, or '\0' for none.</summary>
public delegate char TextFilter(string text, int position, char character);

public static class TextFilters
{
    /// <summary>No spaces of any kind, no controls, no halves of characters beyond the basic plane.</summary>
    public static char Plain(string text, int position, char character) =>
        char.IsControl(character)
        || char.IsSurrogate(character)
        || CharUnicodeInfo.GetUnicodeCategory(character) == UnicodeCategory.SpaceSeparator
            ? '\0'
            : character;

    /// <summary>Japanese input methods write wide digits, which are the same numbers.</summary>
    public static char Digits(string text, int position, char character) =>
        character is >= '０' and <= '９' ? (char)(character - '０' + '0')
        : char.IsAsciiDigit(character) ? character
        : '\0';
}
