/*
 * Turns a page into a flat list of blocks in one pass over its tags and texts, without building a
 * tree. Read feeds texts into buffers and tags into Tag; opening tags set the current kind through
 * Start, and closing tags turn the buffers into blocks through End and Add. The fields carry this
 * state from one token to the next, so the order of the tokens decides the result. Each call to
 * Read works on a new reader.
 */
using System.Net;
using System.Text;
using System.Text.RegularExpressions;

namespace Tarvo.Data;

/// <summary>
/// Reads the pages that the server writes for the game: headings, paragraphs, lists of links, tables and small forms. Whatever else a page
/// holds is passed over, and its texts stay texts.
/// </summary>
public sealed partial class PageReader
{
    readonly List<PageBlock> _blocks = [];
    readonly StringBuilder _text = new();
    /// <summary>
    /// Takes the text inside "small" tags, which ends up as the block's Detail.
    /// </summary>
    readonly StringBuilder _detail = new();
    readonly List<string> _cells = [];
    string _address = "",
        _kind = "",
        _picture = "",
        _action = "";
    bool _isMarked,
        _isDetail,
        _isSkipping;

    /// <summary>Fields that the player doesn't see, but that are sent along.</summary>
    public Dictionary<string, string> Hidden { get; } = [];

    public IReadOnlyList<PageBlock> Blocks => _blocks;

    public static PageReader Read(string page)
    {
        var reader = new PageReader();
        // Without a body tag the index is -1, and Math.Max starts the reading at 0.
        var body = page.IndexOf("<body", StringComparison.OrdinalIgnoreCase);
        // Entities are decoded only after the page is split, so "&lt;b&gt;" becomes the text "<b>"
        // and isn't read as a tag.
        foreach (Match match in Tokens().Matches(page, Math.Max(0, body)))
            if (match.Groups["tag"].Success)
                reader.Tag(match.Groups["tag"].Value.ToLowerInvariant(), match.Groups["end"].Length > 0, match.Groups["rest"].Value);
            else if (!reader._isSkipping)
                (reader._isDetail ? reader._detail : reader._text).Append(Spaces().Replace(WebUtility.HtmlDecode(match.Value), " "));
        return reader;
    }

    void Tag(string tag, bool isEnd, string rest)
    {
        // Tabs have their place in the dialogs around the page.
        if (tag is "nav" or "footer" or "script" or "style" or "label" or "select")
            _isSkipping = !isEnd;
        // Tags in a skipped part are ignored too, hidden inputs among them. The closing tag that
        // ends the skipping goes on to the switch, which has no case for it.
        if (_isSkipping)
            return;
        switch (tag)
        {
            case "p" or "h1" or "h2" or "h3" or "li" or "summary" or "header" when !isEnd:
                // A paragraph's kind is its class, for example "quiet" or "act"; other elements
                // use their tag name.
                Start(tag == "p" ? Value(rest, "class") : tag);
                break;
            case "p" when _kind == "header":
                // A header with a picture and then a plain paragraph gives one Speech block, with
                // the picture's source as its address.
                Add(PageBlock.KIND.Speech, address: _picture);
                break;
            case "p" or "h1" or "h2" or "h3" or "li" or "summary":
                End();
                break;
            case "img":
                _picture = Value(rest, "src");
                break;
            case "br":
                // Appended directly, since line breaks in the page's own text are turned into
                // spaces.
                _text.Append('\n');
                break;
            case "small":
                _isDetail = !isEnd;
                break;
            case "span" when !isEnd:
                // The class has to be exactly "new"; the mark then holds until the next Add or
                // Start.
                _isMarked |= Value(rest, "class") == "new";
                break;
            case "a" when !isEnd:
                _address = Value(rest, "href");
                // Drops the words before the link: "See <a>Rules</a> today" in a paragraph gives a
                // Link "Rules" and then a Text "today".
                _text.Clear();
                break;
            case "a":
                Add(_kind == "act" ? PageBlock.KIND.Button : PageBlock.KIND.Link, address: _address);
                _address = "";
                break;
            case "td" or "th" when isEnd:
                _cells.Add(Take(_text));
                break;
            case "tr" when isEnd:
                // A row of "HP" and "120" becomes Text "HP" with Detail "120". Further cells are
                // ignored, a single cell gets an empty Detail, and a row without cells adds
                // nothing.
                if (_cells.Count > 0)
                    _blocks.Add(new(PageBlock.KIND.Fact, _cells[0], _cells.ElementAtOrDefault(1) ?? "", IsMarked: _isMarked));
                _cells.Clear();
                Start("");
                break;
            case "form":
                // Remembered until the form closes, because the submit button inside it needs it
                // as its address.
                _action = isEnd ? "" : Value(rest, "action");
                break;
            case "input" when Value(rest, "type") == "hidden":
                // A later field of the same name replaces the earlier one.
                Hidden[Value(rest, "name")] = Value(rest, "value");
                break;
            case "input" or "textarea" when !isEnd:
                // The placeholder becomes the Text, the maxlength the Detail (empty if missing)
                // and the name the Address.
                _blocks.Add(new(PageBlock.KIND.Field, Value(rest, "placeholder"), Value(rest, "maxlength"), Value(rest, "name")));
                break;
            case "button" when isEnd:
                Add(PageBlock.KIND.Submit, address: _action);
                break;
        }
    }

    void Start(string kind)
    {
        // The word of whoever speaks stands in a paragraph of its own.
        if (_kind == "header" && kind.Length == 0)
            return;
        _text.Clear();
        _detail.Clear();
        (_kind, _isMarked, _isDetail) = (kind, false, false);
    }

    void End()
    {
        Add(
            _kind switch
            {
                "h1" => PageBlock.KIND.Title,
                "h2" or "h3" or "summary" => PageBlock.KIND.Heading,
                "quiet" => PageBlock.KIND.Note,
                "warning" => PageBlock.KIND.Warning,
                "code" => PageBlock.KIND.Code,
                _ => PageBlock.KIND.Text,
            }
        );
        // Forgets the kind, so that text between elements doesn't inherit it.
        Start("");
    }

    void Add(PageBlock.KIND kind, string address = "")
    {
        var text = Take(_text);
        // The sign is drawn, not written.
        if (_isMarked && text.StartsWith("NEW", StringComparison.Ordinal))
            text = text[3..];
        // An element without text leaves no block, such as a paragraph whose link has already been
        // added.
        if (text.Length > 0)
            _blocks.Add(new(kind, text, Take(_detail), address, _isMarked));
        _isMarked = false;
        if (kind == PageBlock.KIND.Speech)
            _kind = "";
    }

    static string Take(StringBuilder words)
    {
        var text = words.ToString().Trim();
        words.Clear();
        return text;
    }

    /// <summary>
    /// Returns the first attribute of that name, decoded, or an empty string if there is none. Only
    /// values in double quotes are found.
    /// </summary>
    static string Value(string attributes, string name)
    {
        foreach (Match match in Attributes().Matches(attributes))
            if (match.Groups["name"].Value.Equals(name, StringComparison.OrdinalIgnoreCase))
                return WebUtility.HtmlDecode(match.Groups["value"].Value);
        return "";
    }

    /// <summary>
    /// A closing tag has "/" in "end"; the attributes stay unparsed in "rest" until Value looks for
    /// one.
    /// </summary>
    [GeneratedRegex("""<(?<end>/?)(?<tag>[a-zA-Z][a-zA-Z0-9]*)(?<rest>[^>]*)>|<[^>]*>|[^<]+""")]
    private static partial Regex Tokens();

    [GeneratedRegex("(?<name>[a-zA-Z-]+)=\"(?<value>[^\"]*)\"")]
    private static partial Regex Attributes();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();
}
