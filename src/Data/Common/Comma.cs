using System.Globalization;

namespace Tarvo.Data;

/// <summary>Lists that travel as one text, separated by commas and nothing else.</summary>
public static class Comma
{
    /// <summary>An empty text is an empty list; two commas in a row have an empty item between them.</summary>
    public static IReadOnlyList<string> Codes(string? text) => string.IsNullOrEmpty(text) ? [] : text.Split(',');

    /// <exception cref="FormatException">An item is no number.</exception>
    public static IReadOnlyList<int> Numbers(string? text) =>
        [.. Codes(text).Select(item => int.Parse(item, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture))];
}
