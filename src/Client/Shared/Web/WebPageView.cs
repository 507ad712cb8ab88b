using System.Text;
using Tarvo.Core.Component;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// The game's web view. It follows links within the same server and opens all others in the player's browser. Links that lead back into the
/// game go to <see cref="QUILLONCallbackReceiver"/>.
/// </summary>
public sealed partial class WebPageView : BaseView
{
    const string CloseScript = "javascript:window.close()";
    const int MostRedirects = 10;
    const int LargestPage = 2 << 20;

    readonly SceneObject _place = Ui.Layer("Page");
    readonly List<(PageBlock Block, RichTextInputFieldWrapper Field)> _fields = [];

    /// <summary>The forms that already have a button for Enter: their first one.</summary>
    readonly HashSet<PageForm> _entered = [];
    CancellationTokenSource? _loading;
    WebViewActionData _actions = new();
    Uri? _address;

    [Inject]
    readonly QUILLONCallbackReceiver _receiver;

    /// <summary>The title of the panel around the page, which the page needn't repeat.</summary>
    string? Title => Object.GetInParents<Panel>()?.Title;

    public WebPageView() => this.Put(_place);

    /// <summary>The scroll position: 1 at the top of the page, 0 at its end.</summary>
    public float ReadingPlace
    {
        get => _place.GetInChildren<ScrollView>()?.NormalizedPosition.Y ?? 1;
        set
        {
            if (_place.GetInChildren<ScrollView>() is not { } scroll)
                return;
            Stage.Arrange(_place);
            scroll.NormalizedPosition = new(0, value);
        }
    }

    /// <summary>Loads a page in place of the one that is shown.</summary>
    public void Load(string url, WebViewActionData actions)
    {
        _actions = actions;
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            Load(address, null).Forget();
        else
            actions.ErrorCallback?.Invoke();
    }

    /// <summary>Cancels the page that is being loaded.</summary>
    public void LoadStop() => _loading?.Cancel();

    /// <param name="posted">The data of a submitted form; null for none.</param>
    async Task Load(Uri address, string? posted, int redirects = 0)
    {
        var token = Tasks.Renew(ref _loading, Gone).Token;
        _actions.StartedCallback?.Invoke(address.AbsoluteUri);
        if (token.IsCancellationRequested)
            return;
        var outcome = await Fetch(address, posted, token);
        if (outcome.Status is >= 301 and <= 308 && outcome.Header("Location") is { } location && redirects < MostRedirects)
        {
            if (IsForTheGame(location))
                return;
            if (Uri.TryCreate(address, location, out var next) && Device.IsWebAddress(next.AbsoluteUri))
            {
                var postsAgain = outcome.Status >= 307 && next.Authority == address.Authority;
                await Load(next, postsAgain ? posted : null, redirects + 1);
                return;
            }
        }
        if (!outcome.IsSuccess || outcome.Status != 200)
        {
            Clear();
            _actions.ErrorCallback?.Invoke();
            return;
        }
        var page = await Tasks.OnPool(() => PageReader.Read(outcome.Text));
        token.ThrowIfCancellationRequested();
        Show(page, address);
    }

    static async Task<HttpOutcome> Fetch(Uri address, string? posted, CancellationToken token)
    {
        using var call = posted is null
            ? HttpCall.Get(address.AbsoluteUri)
            : HttpCall.Post(address.AbsoluteUri, Encoding.UTF8.GetBytes(posted));
        if (posted is not null)
            call.Headers["Content-Type"] = "application/x-www-form-urlencoded";
        (call.Timeout, call.MaxBodySize, call.FollowsRedirects) = (TimeSpan.FromSeconds(15), LargestPage, false);
        return await call.Send(token);
    }

    public void Clear()
    {
        _place.DestroyAllChildren();
        _fields.Clear();
        _entered.Clear();
    }

    internal void Show(PageReader page, Uri address)
    {
        Clear();
        _address = address;
        var list = new VerticalGroup
        {
            Spacing = 18,
            Align = LayoutAlign.UpperLeft,
            ExpandWidth = true,
            Padding = new Padding(8, 24, 8, 32),
        };
        if (page.NeedsBrowser)
            list.Put(BrowserOffer(address));
        foreach (var block in page.Blocks.Where(block => block.Kind != PageBlock.KIND.Title || block.Text != Title))
            list.Put(Make(block));
        var scroll = Ui.Scroll(list);
        scroll.Place.Stretch(0, 0, 24, 0);
        _place.Put(scroll);
        // The second half of a double click mustn't follow a link on the new page.
        Stage.Current.Input.RenewFront();
        _actions.ShownCallback?.Invoke();
    }

    Uri? Resolve(string address) => Uri.TryCreate(_address, address, out var whole) ? whole : null;

    bool IsOwn(Uri address) => address.Authority == _address?.Authority && Device.IsWebAddress(address.AbsoluteUri);

    /// <summary>Passes on a link that leads back into the game. Returns false for any other.</summary>
    bool IsForTheGame(string address)
    {
        var isForTheGame = address.StartsWith(QUILLONCallbackReceiver.Scheme, StringComparison.Ordinal);
        if (isForTheGame)
            _receiver.NativeDelegate(address);
        return isForTheGame;
    }

    /// <summary>Sends the player's input only to the page's own server. Opens the page in the browser if its form is for another.</summary>
    void Send(PageForm form)
    {
        if (Resolve(form.Action) is not { } to || !IsOwn(to))
            BrowserTabs.OpenURL(_address!.AbsoluteUri);
        else if (form.IsPost)
            Load(to, form.Encoded).Forget();
        else
            Load(new UriBuilder(to) { Query = form.Encoded }.Uri, null).Forget();
    }

    void Follow(string address)
    {
        if (address.StartsWith(CloseScript, StringComparison.Ordinal))
        {
            _actions.CloseCallback?.Invoke();
            return;
        }
        if (IsForTheGame(address) || Resolve(address) is not { } to)
            return;
        if (!IsOwn(to))
        {
            BrowserTabs.OpenURL(to.AbsoluteUri);
            return;
        }
        // The callback may handle the link itself, and cancel the load.
        var token = Tasks.Renew(ref _loading, Gone).Token;
        _actions.MessageCallback?.Invoke(to.AbsolutePath, Arguments(to));
        if (!token.IsCancellationRequested)
            Load(to, null).Forget();
    }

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
