/*
 * Fetches a page over HTTP, has PageReader split it into blocks and builds one scene object per
 * block in a scrolling list. The public Load sets the callbacks and starts the private one, which
 * reports start, success or failure through them. Presses on the built buttons come back through
 * Follow or Submitting, which resolve addresses against the shown page and load again. Loads share
 * _loading, so LoadStop can cancel the current one, and _fields holds the inputs of the shown page
 * until Clear.
 */
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Core.Component;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// A page of the server inside the game. Links within the same server are followed here, all others open in the player's browser; those
/// that lead back into the game are handed to whoever waits for them.
/// </summary>
public sealed class WebPageView : BaseView
{
    /// <summary>
    /// Addresses with this start go to the callback receiver and are never fetched or opened in the
    /// browser.
    /// </summary>
    const string IntoTheGame = "zandoro-qp://";
    /// <summary>
    /// 2 &lt;&lt; 20 is 2,097,152 bytes (2 MiB); the limit holds for pages and for the faces in
    /// speech blocks.
    /// </summary>
    const int LargestPage = 2 << 20;

    readonly SceneObject _place = Ui.Layer("Page");
    /// <summary>
    /// Inputs of the shown page by their form name, read when a submit button is pressed.
    /// </summary>
    readonly Dictionary<string, RichTextInputFieldWrapper> _fields = [];
    CancellationTokenSource? _loading;
    WebViewActionData _actions = new();
    /// <summary>
    /// The last page that loaded successfully, and the base for relative addresses. It is null
    /// until then, and Clear leaves it as it is.
    /// </summary>
    Uri? _address;
    CustomScrollRect? _scroll;

    [Inject]
    readonly QUILLONCallbackReceiver _receiver;

    /// <summary>What stands above the page already.</summary>
    public string Title { get; set; } = "";

    public WebPageView() => this.Put(_place);

    /// <summary>Loads a page in place of the one that is shown.</summary>
    public void Load(string url, WebViewActionData actions)
    {
        // Stored before the address is checked, because later loads from links and forms report to
        // the same callbacks.
        _actions = actions;
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Load(address, null).Forget();
        else
            actions.ErrorCallback?.Invoke();
    }

    /// <summary>What was about to load doesn't come any more.</summary>
    public void LoadStop() => _loading?.Cancel();

    /// <summary>
    /// Sends a GET without a form and a POST with one, even if the form is empty. Only a successful
    /// outcome with status 200 is shown; anything else empties the page and calls ErrorCallback.
    /// </summary>
    async Task Load(Uri address, IReadOnlyDictionary<string, string>? form)
    {
        var token = Tasks.Renew(ref _loading, Gone).Token;
        _actions.StartedCallback?.Invoke(address.AbsoluteUri);
        // StartedCallback may have called LoadStop, in which case no request is sent.
        if (token.IsCancellationRequested)
            return;
        using var call = form is null ? HttpCall.Get(address.AbsoluteUri) : HttpCall.Post(address.AbsoluteUri, Encoded(form));
        if (form is not null)
            call.Headers["Content-Type"] = "application/x-www-form-urlencoded";
        (call.Timeout, call.MaxBodySize) = (TimeSpan.FromSeconds(15), LargestPage);
        var outcome = await call.Send(token);
        if (outcome.IsSuccess && outcome.Status == 200)
        {
            // Must be set before Show, because building a speech block starts LoadFace, which
            // resolves its picture against this address at once.
            _address = address;
            Show(PageReader.Read(outcome.Text));
            _actions.ShownCallback?.Invoke();
            return;
        }
        Clear();
        _actions.ErrorCallback?.Invoke();
    }

    /// <summary>
    /// Escapes names and values before joining them, so that separators inside a value survive: the
    /// field "a b" with the text "c&amp;d" becomes "a%20b=c%26d".
    /// </summary>
    static byte[] Encoded(IReadOnlyDictionary<string, string> form) =>
        System.Text.Encoding.UTF8.GetBytes(
            string.Join("&", form.Select(static field => $"{Uri.EscapeDataString(field.Key)}={Uri.EscapeDataString(field.Value)}"))
        );

    /// <summary>
    /// Both go together: an input left in _fields after its object is destroyed would be sent along
    /// with the next page's form.
    /// </summary>
    public void Clear()
    {
        _place.DestroyChildren();
        _fields.Clear();
    }

    void Show(PageReader page)
    {
        Clear();
        var list = new VerticalGroup
        {
            Spacing = 18,
            Align = LayoutAlign.UpperLeft,
            ExpandWidth = true,
            Padding = new Padding(8, 24, 8, 32),
        };
        // A title block that repeats Title is left out, since that text already stands above the
        // page.
        foreach (var block in page.Blocks.Where(block => block.Kind != PageBlock.KIND.Title || block.Text != Title))
            list.Put(Make(block, page));
        _scroll = Ui.Scroll(list);
        _scroll.Place.Stretch(0, 0, 24, 0);
        _place.Put(_scroll);
    }

    /// <summary>
    /// Chooses the look of a block by its kind; a kind not listed becomes small wrapped text. The
    /// page is passed on only for submit buttons, which need its hidden values.
    /// </summary>
    SceneObject Make(PageBlock block, PageReader page) =>
        block.Kind switch
        {
            PageBlock.KIND.Speech => Speech(block),
            PageBlock.KIND.Title => Words(block.Text, Type.Question, TextAlign.TopLeft),
            PageBlock.KIND.Heading => Words(block.Text, Type.Heading with { Color = Palette.Dusk, Wrap = true }, TextAlign.TopLeft),
            PageBlock.KIND.Note => Words(block.Text, Type.Note with { Wrap = true }, TextAlign.TopLeft),
            PageBlock.KIND.Warning => Words(block.Text, Type.Small with { Color = Palette.CoralDeep, Wrap = true }, TextAlign.TopLeft),
            PageBlock.KIND.Code => Framed(Words(block.Text, Type.Question, TextAlign.Centered)),
            PageBlock.KIND.Fact => Fact(block),
            PageBlock.KIND.Link => Link(block),
            PageBlock.KIND.Button => Centered(Leading(Ui.Secondary(block.Text), block.Address)),
            PageBlock.KIND.Field => Field(block),
            PageBlock.KIND.Submit => Centered(Submitting(Ui.Secondary(block.Text), block.Address, page)),
            _ => Words(block.Text, Type.Small with { Wrap = true }, TextAlign.TopLeft),
        };

    /// <summary>What a server writes is shown as it is.</summary>
    static Label Words(string text, TextStyle style, TextAlign align) => new(text, style with { Align = align }) { Markup = false };

    /// <summary>
    /// Gives a thing a fixed preferred height in the vertical list and returns the same thing, so
    /// that calls can be nested.
    /// </summary>
    static SceneObject Tall(SceneObject thing, float height)
    {
        thing.Add(new LayoutElement { PreferredHeight = height });
        return thing;
    }

    static SceneObject Centered(CustomButton button)
    {
        var row = Ui.Row(button.Sized(560, 84));
        (row.ControlWidth, row.ControlHeight) = (false, false);
        return Tall(row, 100);
    }

    static SceneObject Framed(Label text)
    {
        text.Place.Stretch(24, 8, 24, 8);
        return Tall(new Card().Put(text), 96);
    }

    /// <summary>
    /// The face takes 104 at the left and the card begins at 124, which leaves a gap of 20. The
    /// text doesn't wait for the picture.
    /// </summary>
    SceneObject Speech(PageBlock block)
    {
        var face = new Image { TakesHits = false };
        face.Place.Pin(0, .5f).At(0, 0).Sized(104, 104);
        LoadFace(face, block.Address).Forget();
        var text = Words(block.Text, Type.Small with { Wrap = true }, TextAlign.MiddleLeft);
        text.Place.Stretch(28, 8, 20, 8);
        var card = new Card().Put(text);
        card.Place.Stretch(124, 4, 4, 4);
        return Tall(new SceneObject("Speech").Put(face, card), 112);
    }

    /// <summary>
    /// The face stays hidden unless its picture arrives, so a failure leaves just the text. Only
    /// pictures from the page's own host and port are fetched; on a page at /news/1, "../img/a.png"
    /// leads to /img/a.png.
    /// </summary>
    async Task LoadFace(Image face, string picture)
    {
        face.Object.Active = false;
        if (_address is null || !Uri.TryCreate(_address, picture, out var address) || address.Authority != _address.Authority)
            return;
        using var call = HttpCall.Get(address.AbsoluteUri);
        call.MaxBodySize = LargestPage;
        var outcome = await call.Send(face.Gone);
        // The page may have been replaced during the download, so the face is checked again before
        // it is touched.
        if (!outcome.IsSuccess || face.IsGone)
            return;
        face.Sprite = new Sprite(Texture.Decode(outcome.Body, picture));
        face.Object.Active = true;
    }

    static SceneObject Fact(PageBlock block)
    {
        var (name, value) = (
            Words(block.Text, Type.Small with { Wrap = true }, TextAlign.MiddleLeft),
            Words(block.Detail, Type.Small with { Wrap = true }, TextAlign.MiddleLeft)
        );
        // The fixed preferred width lines up the values of successive facts; the value takes the
        // rest of the row.
        name.With(new LayoutElement { PreferredWidth = 440 });
        value.With(new LayoutElement { FlexibleWidth = 1 });
        var row = Ui.Row(name, value);
        (row.Spacing, row.Align) = (24, LayoutAlign.UpperLeft);
        return row;
    }

    SceneObject Link(PageBlock block)
    {
        var text = Words(block.Text, Type.Heading with { Size = 28 }, TextAlign.MiddleLeft);
        var hasDetail = block.Detail.Length > 0;
        // A marked link starts its text at 120 instead of 32 to clear the badge, and a detail line
        // raises the title from 8 to 40.
        text.Place.Stretch(block.IsMarked ? 120 : 32, hasDetail ? 40 : 8, 64, 10);
        var card = new Card().Put(text, Ui.Glyph(Sign.Next, 24, Palette.Quiet).Placed(static place => place.Pin(1, .5f).At(-28, 0)));
        if (block.IsMarked)
        {
            var badge = Ui.Badge("NEW");
            badge.Place.Pin(0, .5f).At(20, 0);
            card.Put(badge);
        }
        if (hasDetail)
        {
            var detail = Words(block.Detail, Type.Note, TextAlign.MiddleLeft);
            detail.Place.Stretch(block.IsMarked ? 120 : 32, 10, 64, hasDetail ? 56 : 10);
            card.Put(detail);
        }
        return Tall(Leading(Ui.Touchable(card), block.Address), hasDetail ? 104 : 76);
    }

    SceneObject Field(PageBlock block)
    {
        // Detail holds the length limit: "20" gives 20, while an empty or non-numeric text gives
        // 100.
        var field = Ui.Field(block.Text, int.TryParse(block.Detail, out var limit) ? limit : 100);
        // Address serves as the form name here. If two fields share a name, the later one replaces
        // the earlier and is the one submitted.
        _fields[block.Address] = field;
        return Tall(field, 72);
    }

    /// <summary>
    /// Keeps the button's own type, so that the result can go straight into Centered or Tall.
    /// </summary>
    T Leading<T>(T button, string address)
        where T : CustomButton
    {
        button.Clicked.Subscribe(_ => Follow(address));
        return button;
    }

    CustomButton Submitting(CustomButton button, string address, PageReader page)
    {
        button.Clicked.Subscribe(_ =>
        {
            // Built at the press, so it has the current texts. Copying leaves the page's hidden
            // values unchanged for another press, and an input overrides a hidden value of the
            // same name.
            var form = new Dictionary<string, string>(page.Hidden);
            foreach (var (name, field) in _fields)
                form[name] = field.Text;
            // A form is posted only to the host and port of the shown page; for another target the
            // press does nothing.
            if (_address is not null && Uri.TryCreate(_address, address, out var to) && to.Authority == _address.Authority)
                Load(to, form).Forget();
        });
        return button;
    }

    void Follow(string address)
    {
        // Must come before the address is resolved: as an absolute address with another authority,
        // it would otherwise end up in the browser.
        if (address.StartsWith(IntoTheGame, StringComparison.Ordinal))
        {
            _receiver.NativeDelegate(address);
            return;
        }
        if (_address is null || !Uri.TryCreate(_address, address, out var to))
            return;
        if (to.Authority != _address.Authority)
        {
            BrowserTabs.OpenURL(to.AbsoluteUri);
            return;
        }
        // The game hears what a link says, and may have an answer of its own.
        var token = Tasks.Renew(ref _loading, Gone).Token;
        // The token is taken before this call, so that a LoadStop inside the callback keeps the
        // link from being loaded.
        _actions.MessageCallback?.Invoke(to.AbsolutePath, Arguments(to));
        if (!token.IsCancellationRequested)
            Load(to, null).Forget();
    }

    /// <summary>
    /// Reads the query into names and values. "?id=5&amp;x=&amp;=3" gives id "5" and x "", skipping
    /// the pair without a name; a pair that doesn't split into exactly two parts is skipped too,
    /// and a repeated name keeps its last value.
    /// </summary>
    static Dictionary<string, string> Arguments(Uri address)
    {
        var arguments = new Dictionary<string, string>();
        foreach (var pair in address.Query.TrimStart('?').Split('&'))
            if (pair.Split('=') is [{ Length: > 0 } name, var value])
                arguments[name] = Uri.UnescapeDataString(value);
        return arguments;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _loading?.Cancel();
    }
}
