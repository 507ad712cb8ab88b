/*
 * Shows web dialogs without a server. Add registers a sample in which an Opener shows the dialog
 * as soon as it receives the dialog manager, then watches frame by frame for the dialog's web view
 * and puts fixed HTML into it once. The web-failed sample skips the Opener, so nothing replaces
 * what the dialog loads by itself.
 */
using Mirel.MVRP.Data;
using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Shared;

sealed class WebSamples : ISampleSource
{
    /// <summary>
    /// Gives the dialogs that need a Url a blank page to load, as the real content comes from
    /// Opener.
    /// </summary>
    const string Nowhere = "about:blank";

    /// <summary>
    /// The list items are left unclosed, which HTML allows, and one title is long enough to wrap.
    /// </summary>
    const string News = """
        <li><a href=1><span class=new>NEW</span>イベント「星ふる夜市」開催！<small>5月12日 〜 5月26日</small></a>
        <li><a href=2><span class=new>NEW</span>一部のシールで、とても長い名前が枠からはみ出して見えることがある不具合について（5月14日追記）<small>5月13日</small></a>
        <li><a href=3>第5章「はりあわせの夜空」を追加しました<small>5月1日</small></a>
        """;

    const string Article = """
        <h1>星ふる夜市の遊びかた</h1><p>期間中、夜市の地図にクエストが並びます。くわしくは<a href=help>ヘルプ</a>をごらんください。
        <h2>期間</h2><table><tr><th>クエスト<td>5月12日 4:00 〜 5月26日 3:59<tr><th>交換所<td>6月2日 3:59まで</table>
        <p class=warning>期間をすぎると、残った夜市の札は使えません。<p class=quiet>内容は変わることがあります。
        """;

    const string ForeignLogin = """
        <script></script><h2>ログイン</h2><form><label>名前</label><input name=who placeholder=ニックネーム><label>確認の方法</label>
        <select name=via><option>メール<option>ショートメッセージ<option>アプリ</select><button>次へ</button></form>
        """;

    public void AddSamples()
    {
        // Used by both web-page and web-failed, so a change here affects the two.
        var page = new WebViewDialogData
        {
            Title = "ヘルプ",
            Url = Nowhere,
            IsFullPath = true,
        };
        Add<NoticeDialogPresenter>("web-news", null, News);
        Add<SimpleWebViewDialogPresenter>("web-page", page, Article);
        Add<LinkageModalDialogPresenter>("web-account", new LinkageModalDialogData { Url = Nowhere }, ForeignLogin);
        Samples.AddDialog("web-failed", ObjectTemplate.Of<SimpleWebViewDialogPresenter>(), page);
    }

    static void Add<T>(string name, DialogData? data, string html)
        where T : Component, new() =>
        Samples.Add(name, () => Ui.Layer("Under", Ui.Backdrop(Land.Meadow, 5), new Opener(ObjectTemplate.Of<T>(), data, html)));

    /// <summary>Gives the dialog the page that a server would have sent.</summary>
    sealed class Opener(ObjectTemplate template, DialogData? data, string html) : Component
    {
        /// <summary>
        /// Once true, later frames do no more work.
        /// </summary>
        bool _isShown;

        [Inject]
        public void Setup(DialogManager dialogManager) => dialogManager.Show(data, template).Forget();

        /// <summary>
        /// The dialog is opened without waiting, so its web view may not exist yet. Each frame
        /// searches the active scene again until one is found.
        /// </summary>
        protected override void OnFrame()
        {
            if (_isShown || Stage.Current.Scenes.Active.FindAny<WebPageView>() is not { } view)
                return;
            // Set before the page is shown, so an exception below is not repeated on each frame.
            _isShown = true;
            // Ends the view's own load first, so that it does not compete with the page given
            // next.
            view.LoadStop();
            // The base address lets relative links in the HTML, such as the one to help, be
            // resolved.
            view.Show(PageReader.Read(html), new Uri("http://localhost/"));
        }
    }
}
