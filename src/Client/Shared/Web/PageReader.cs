/*
 * Turns HTML into a flat list of blocks in the order of the page. Read parses the page and walks
 * the body recursively: ReadChildren collects text, ReadElement decides what each element becomes,
 * and EndParagraph turns the collected text and links into blocks. That happens before another
 * block is added, so nothing overtakes the text before it. Content that has no block sets
 * NeedsBrowser instead of failing. The fields hold the state of one page, so each call of Read
 * makes a new reader.
 */
using System.Text;
using System.Text.RegularExpressions;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Parser;
using static Tarvo.Data.PageBlock;

namespace Tarvo.Data;

/// <summary>Reads any server's page into blocks that the game can show: texts, pictures, links, tables and small forms.</summary>
public sealed partial class PageReader
{
    /// <summary>
    /// Links that still wait for the end of their paragraph count too. Beyond this or the nesting
    /// limit, nodes are skipped and NeedsBrowser is set.
    /// </summary>
    const int MostBlocks = 1500;
    const int DeepestNesting = 100;

    readonly List<PageBlock> _blocks = [];
    /// <summary>
    /// Keyed by the element, so that all controls of one form write their values into the same
    /// PageForm.
    /// </summary>
    readonly Dictionary<IHtmlFormElement, PageForm> _forms = [];

    // The paragraph that is being read, and the links within it.
    readonly StringBuilder _text = new();
    readonly List<PageBlock> _links = [];
    /// <summary>
    /// True once the paragraph has words outside its links. A paragraph of links alone adds no text
    /// block, which would only repeat them.
    /// </summary>
    bool _hasOwnWords;

    public IReadOnlyList<PageBlock> Blocks => _blocks;

    /// <summary>Whether the page has something that only a browser can show or run.</summary>
    public bool NeedsBrowser { get; private set; }

    public static PageReader Read(string page)
    {
        using var document = new HtmlParser().ParseDocument(page);
        // Looks for scripts in the head only, since the walk starts at the body and finds the
        // others there.
        var reader = new PageReader { NeedsBrowser = document.Body is null || document.Head?.QuerySelector("script") is not null };
        if (document.Body is { } body)
            reader.ReadBlock(body, KIND.Text, 0);
        return reader;
    }

    void ReadChildren(IElement element, KIND kind, int depth)
    {
        foreach (var node in element.ChildNodes)
            if (depth > DeepestNesting || _blocks.Count + _links.Count >= MostBlocks)
                NeedsBrowser = true;
            else if (node is IText words)
            {
                // Line breaks in the source become spaces here, so a '\n' in the collected text
                // stands for a br element.
                _text.Append(Spaces().Replace(words.Data, " "));
                _hasOwnWords |= !string.IsNullOrWhiteSpace(words.Data);
            }
            else if (node is IElement child && !child.HasAttribute("hidden"))
                ReadElement(child, kind, depth + 1);
    }

    /// <param name="kind">The kind of the text around the element.</param>
    void ReadElement(IElement element, KIND kind, int depth)
    {
        // A case whose condition fails falls through to the default: a footer with links is read
        // as an ordinary block, and an anchor without an address as inline text.
        switch (element.LocalName)
        {
            case "style" or "template":
            case "nav" when element.ClassList.Contains("tabs"): // the dialog around the page shows them
            case "footer" when element.QuerySelector("a") is null:
                break;
            case "script" or "iframe" or "video" or "audio" or "canvas" or "object" or "embed" or "svg":
                NeedsBrowser = true;
                break;
            case "br":
                _text.Append('\n');
                break;
            case "a" when element.HasAttribute("href"):
                // Must come before LinkOf, which removes the mark and the small text from the
                // element. The paragraph keeps the full wording, and _hasOwnWords stays as it was.
                _text.Append(WordsOf(element));
                _links.Add(LinkOf(element));
                break;
            case "header" when element.Children is [{ LocalName: "img" } face, { LocalName: "p" } word]:
                Add(kind, new(KIND.Speech, WordsOf(word), Address: face.GetAttribute("src") ?? ""));
                break;
            case "img":
                Add(kind, new(KIND.Picture, element.GetAttribute("alt") ?? "", Address: element.GetAttribute("src") ?? ""));
                break;
            case "tr" when element.QuerySelector("table, a, img, input, select, textarea, button") is null:
                var cells = element.Children.Select(WordsOf).ToList();
                Add(kind, new(KIND.Fact, cells.FirstOrDefault() ?? "", string.Join("　", cells.Skip(1))));
                break;
            case "input" or "textarea" or "select" or "button":
                if (ControlOf(element) is { } control)
                    Add(kind, control);
                break;
            default:
                if (KindOf(element, kind) is { } own)
                {
                    // Ends the outer text under its own kind first. "A", an h2 with "B", then "C"
                    // in a div give a text, a heading and another text.
                    EndParagraph(kind);
                    ReadBlock(element, own, depth);
                }
                else
                    ReadChildren(element, kind, depth);
                break;
        }
    }

    void ReadBlock(IElement element, KIND kind, int depth)
    {
        ReadChildren(element, kind, depth);
        EndParagraph(kind);
    }

    /// <summary>Returns null for inline elements.</summary>
    static KIND? KindOf(IElement element, KIND around) =>
        element.LocalName switch
        {
            "h1" => KIND.Title,
            "h2" or "h3" or "h4" or "h5" or "h6" or "summary" or "dt" or "caption" or "legend" => KIND.Heading,
            "label" or "figcaption" => KIND.Note,
            "p" when element.ClassList.Contains("quiet") => KIND.Note,
            "p" when element.ClassList.Contains("warning") => KIND.Warning,
            "p" when element.ClassList.Contains("code") => KIND.Code,
            var name when BlockNames().IsMatch(name) => around,
            _ => null,
        };

    static PageBlock LinkOf(IElement link)
    {
        // Both are found before they are removed, so the words below contain neither. A link with
        // "NEW" as its mark, "Event" and a small "3日" becomes the text "Event" with the detail
        // "3日", marked.
        var (mark, detail) = (link.QuerySelector("span.new"), link.QuerySelector("small"));
        // The mark is drawn, not written.
        mark?.Remove();
        detail?.Remove();
        var address = link.GetAttribute("href")!.Trim();
        return new(
            link.Closest("p.act") is null ? KIND.Link : KIND.Button,
            WordsOf(link) is { Length: > 0 } words ? words : link.QuerySelector("img")?.GetAttribute("alt") ?? address,
            detail is null ? "" : WordsOf(detail),
            address,
            mark is not null
        );
    }

    /// <summary>Returns null for controls that are hidden, or that the game can't show.</summary>
    PageBlock? ControlOf(IElement element)
    {
        var (name, form) = (element.GetAttribute("name") ?? "", FormOf(element));
        switch (element)
        {
            case IHtmlInputElement { Type: "hidden" } hidden:
                // Kept for sending, but not shown. Without a form there is nowhere to send it, so
                // it is dropped.
                form?.Values[name] = hidden.Value;
                return null;
            case IHtmlButtonElement { Type: "submit" } or IHtmlInputElement { Type: "submit" } when form is not null:
                var value = element.GetAttribute("value") ?? "";
                var label = element is IHtmlButtonElement ? WordsOf(element) : value;
                // The name and value stay in the block instead of the form's values, since the
                // player may press a different submit button.
                return new(KIND.Submit, label.Length > 0 ? label : "送る", value, name) { Form = form };
            case IHtmlSelectElement { IsMultiple: false, Options.Length: > 0 } select when form is not null:
                // Without a selected option the first one counts, so the form has a value even if
                // the player never touches the choice.
                form.Values[name] = (select.Options.FirstOrDefault(static option => option.IsSelected) ?? select.Options[0]).Value;
                return new(KIND.Choice, "", Address: name)
                {
                    Form = form,
                    Options = [.. select.Options.Select(static option => (option.Text, option.Value))],
                };
            case IHtmlTextAreaElement
            or IHtmlInputElement { Type: "text" or "email" or "search" or "tel" or "url" or "number" } when form is not null:
                form.Values[name] = element.GetAttribute("value") ?? element.TextContent;
                return new(KIND.Field, element.GetAttribute("placeholder") ?? "", element.GetAttribute("maxlength") ?? "", name)
                {
                    Form = form,
                };
            // Check boxes, multiple selections and the like end here, and so do visible controls
            // outside a form.
            default:
                NeedsBrowser = true;
                return null;
        }
    }

    PageForm? FormOf(IElement control)
    {
        if (control.Closest("form") is not IHtmlFormElement form)
            return null;
        // Without a method, or with an unknown one, the form counts as GET.
        var isPost = "post".Equals(form.GetAttribute("method"), StringComparison.OrdinalIgnoreCase);
        return _forms.TryGetValue(form, out var known) ? known : _forms[form] = new(form.GetAttribute("action") ?? "", isPost);
    }

    void Add(KIND around, PageBlock block)
    {
        EndParagraph(around);
        _blocks.Add(block);
    }

    /// <summary>Keeps the paragraph's text whole, and adds its links after it.</summary>
    void EndParagraph(KIND kind)
    {
        // Trims the whole and then each line, but keeps empty lines in between: " A \n\n B "
        // becomes "A\n\nB".
        if (_hasOwnWords)
            _blocks.Add(new(kind, string.Join('\n', _text.ToString().Trim().Split('\n', StringSplitOptions.TrimEntries))));
        _blocks.AddRange(_links);
        _links.Clear();
        _text.Clear();
        _hasOwnWords = false;
    }

    static string WordsOf(IElement element) => Spaces().Replace(element.TextContent, " ").Trim();

    /// <summary>
    /// Matches only these ASCII characters, so full-width spaces between Japanese words survive.
    /// </summary>
    [GeneratedRegex(@"[ \t\r\n\f]+")]
    private static partial Regex Spaces();

    /// <summary>
    /// Lists and tables themselves are missing here: they are read through like inline elements,
    /// and their items and rows end the paragraphs.
    /// </summary>
    [GeneratedRegex("^(p|div|li|dd|tr|td|th|pre|hr|main|section|article|aside|nav|header|footer|form|fieldset|blockquote|details|figure)$")]
    private static partial Regex BlockNames();
}
