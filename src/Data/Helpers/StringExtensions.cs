using System.Globalization;
using System.Text.RegularExpressions;

namespace Tarvo.Data;

public static partial class StringExtensions
{
    /// <summary>The distance between an ASCII character and its full-width form.</summary>
    public const int FULL_WIDTH_OFFSET = 65248;

    public static bool IsNullOrEmpty(this string? text) => string.IsNullOrEmpty(text);

    /// <summary>Returns the date and time as written. An offset is ignored, not converted.</summary>
    /// <exception cref="FormatException">The text isn't a date.</exception>
    public static DateTime ToDateTime(this string text) =>
        DateTimeOffset.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).DateTime;

    /// <summary>An empty text gives the default. A malformed one throws.</summary>
    public static DateTime ToDateTime(this string? text, DateTime defaultValue) =>
        string.IsNullOrEmpty(text) ? defaultValue : text.ToDateTime();

    /// <summary>An empty text gives null. A malformed one throws.</summary>
    public static DateTime? ToOptionalDateTime(this string? text) => string.IsNullOrEmpty(text) ? null : text.ToDateTime();

    public static string RemoveEndString(this string text, int num) => text[..^num];

    public static string ToMinistry(this string text, int charNum) => text.Length > charNum ? text[..charNum] + "..." : text;

    public static string? ToFullWidth(this string text) => Shift(text, FULL_WIDTH_OFFSET);

    public static string? ToHalfWidth(this string text) => Shift(text, -FULL_WIDTH_OFFSET);

    /// <summary>Makes spaces non-breaking and turns a written "\n" into a real line break.</summary>
    public static string Optimization(this string text) => text.Replace(' ', '\u00a0').Replace("\\n", "\n");

    public static bool IncludingJapanese(this string? text) => !string.IsNullOrEmpty(text) && Japanese().IsMatch(text);

    public static bool IsOnlyWhiteSpace(this string text) => text.Length > 0 && text.All(char.IsWhiteSpace);

    /// <summary>
    /// For names that players type: removes combining marks, control characters, symbols and everything outside the basic plane.
    /// </summary>
    public static string RemoveNotDisplayableString(this string text) => NotDisplayable().Replace(text, "");

    /// <summary>Disables tags in text that players have written, for displays that interpret them.</summary>
    public static string WithoutTags(this string text) => text.Replace('<', '＜');

    public static string ToFormatWithCommas(this string text) =>
        Digits().Replace(text, digits => long.Parse(digits.ValueSpan, CultureInfo.InvariantCulture).ToString("N0"));

    static string? Shift(string text, int offset) =>
        text.Length == 0 ? null : string.Create(text.Length, (text, offset), static (target, source) =>
            {
                for (var i = 0; i < target.Length; i++)
                    target[i] = unchecked((char)(source.text[i] + source.offset));
            });

    [GeneratedRegex(@"[\p{IsHiragana}\p{IsKatakana}\p{IsCJKUnifiedIdeographs}]")]
    private static partial Regex Japanese();

    [GeneratedRegex(@"[\p{Mn}\p{Mc}\p{Me}\p{Cc}\p{Cs}\p{So}]")]
    private static partial Regex NotDisplayable();

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits();
}
