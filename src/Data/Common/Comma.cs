using System.Globalization;

namespace Tarvo.Data;

/// <summary>Parses comma-separated lists without spaces.</summary>
public static class Comma
{
    /// <summary>An empty text gives an empty list. Two commas in a row have an empty item between them.</summary>
    public static IReadOnlyList<string> Codes(string? text) => string.IsNullOrEmpty(text) ? [] : text.Split(',');

    /// <exception cref="FormatException">An item isn't a number.</exception>
    public static IReadOnlyList<int> Numbers(string? text) =>
        [.. Codes(text).Select(item => int.Parse(item, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture))];
}
