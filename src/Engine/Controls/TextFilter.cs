using System.Globalization;

namespace Mirel.Engine;

/// <summary>Decides what becomes of each character entered into a text field: returns it, a replacement, or '\0' to reject it.</summary>
public delegate char TextFilter(string text, int position, char character);

public static class TextFilters
{
    /// <summary>Rejects spaces of any kind, control characters and surrogates.</summary>
    public static char Plain(string text, int position, char character) =>
        char.IsControl(character)
        || char.IsSurrogate(character)
        || CharUnicodeInfo.GetUnicodeCategory(character) == UnicodeCategory.SpaceSeparator
            ? '\0'
            : character;

    /// <summary>Accepts only digits. Japanese input methods write full-width ones, which become ASCII.</summary>
    public static char Digits(string text, int position, char character) =>
        character is >= '０' and <= '９' ? (char)(character - '０' + '0')
        : char.IsAsciiDigit(character) ? character
        : '\0';
}
