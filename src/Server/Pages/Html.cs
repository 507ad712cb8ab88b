using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Unicode;

namespace Tarvo.Server.Pages;

/// <summary>
/// Markup, written as an interpolated string: <c>Html title = $"&lt;h1>{name}&lt;/h1>"</c>. Values in braces are escaped unless they are
/// markup themselves, so that no text can ever become part of the page's code.
/// </summary>
[InterpolatedStringHandler]
public readonly struct Html(int literalLength, int valueCount)
{
    static readonly HtmlEncoder _encoder = HtmlEncoder.Create(UnicodeRanges.All);

    readonly StringBuilder _markup = new(literalLength + 16 * valueCount);

    public void AppendLiteral(string markup) => _markup.Append(markup);

    public void AppendFormatted(string text) => _markup.Append(_encoder.Encode(text));

    public void AppendFormatted(int number) => _markup.Append(CultureInfo.InvariantCulture, $"{number:N0}");

    public void AppendFormatted(Html part) => _markup.Append(part._markup);

    public void AppendFormatted(IEnumerable<Html> parts)
    {
        foreach (var part in parts)
            AppendFormatted(part);
    }

    /// <summary>The part if the condition holds; otherwise nothing.</summary>
    public static Html When(bool condition, Html part) => condition ? part : default;

    /// <summary>A paragraph for each line.</summary>
    public static Html Paragraphs(string text) => $"{text.Split('\n', StringSplitOptions.TrimEntries).Select(Paragraph)}";

    static Html Paragraph(string line) => $"<p>{line}</p>";

    public override string ToString() => _markup?.ToString() ?? "";
}
