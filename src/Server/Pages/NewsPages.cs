/*
 * Shows the news as lists under three addresses, which differ only in their topic filter, and
 * single articles under a fourth. Every request asks News.At again with the server's clock, so an
 * article that has ended leaves the lists and can't be opened either. Nothing is remembered about
 * the reader: the new ids travel in newids from tab to tab, and the list's path travels in from to
 * the article and back.
 */
using Tarvo.Server.Calls;
using Article = Tarvo.Server.Pages.News.Article;
using Topic = Tarvo.Server.Pages.News.Topic;

namespace Tarvo.Server.Pages;

/// <summary>The news in three tabs. In the address, the client sends which articles are new to the player.</summary>
sealed class NewsPages(News news, GameServerOptions options) : IEndpoints
{
    /// <summary>
    /// The first entry is also Show's fallback. Campaign and Gacha have no tab of their own and
    /// appear only there, where null lets every topic through.
    /// </summary>
    static readonly (string Path, string Name, Topic? Only)[] _tabs =
    [
        ("/news/news-top.html", "すべて", null),
        ("/news/news-event.html", "イベント", Topic.Event),
        ("/news/news-important.html", "重要", Topic.Important),
    ];

    static readonly Html _mark = $"""<span class="new">NEW</span>""";

    public void Map(IEndpointRouteBuilder endpoints)
    {
        foreach (var (path, _, only) in _tabs)
            endpoints.MapGet(path, (string? newids) => List(path, only, newids ?? ""));
        endpoints.MapGet("/news/article.html", Show);
    }

    Page List(string path, Topic? only, string unread)
    {
        // Ids are compared as whole texts: "12,1034" marks 12 and 1034, but not 2. An empty value
        // gives one empty text, which matches no id.
        var fresh = unread.Split(',');
        var articles = news.At(options.Clock.Now()).Where(article => only == null || article.Topic == only).ToList();
        return new Page(
            "お知らせ",
            37,
            "空から、とどけものでーす！",
            $"""
            <nav class="tabs">{_tabs.Select(tab => Tab(tab.Path, tab.Name, tab.Path == path, unread))}</nav>
            <ul class="list">{articles.Select(article => Line(article, path, fresh.Contains($"{article.ID}")))}</ul>
            {Html.When(articles.Count == 0, $"<p>いまは、お知らせがありません。</p>")}
            """
        );
    }

    /// <summary>
    /// Escaping turns "1,2" into "1%2C2", which the query decodes again.
    /// </summary>
    static Html Tab(string path, string name, bool isOn, string unread) =>
        $"""<a class="{(isOn ? "on" : "")}" href="{path}?newids={Uri.EscapeDataString(unread)}">{name}</a>""";

    static Html Line(Article article, string list, bool isNew) =>
        $"""<li><a href="/news/article.html?id={article.ID.ToString()}&amp;from={list}">{Html.When(isNew, _mark)}{article.Title}<small>{Period(article)}</small></a></li>""";

    /// <param name="from">The list that the link back leads to. The client adds what is still new by then.</param>
    Page Show(string? id, string? from)
    {
        // Only a path from the table is accepted; anything else, or nothing, leads back to the
        // first tab.
        var list = _tabs.FirstOrDefault(tab => tab.Path == from, _tabs[0]).Path;
        var article = news.At(options.Clock.Now()).FirstOrDefault(article => $"{article.ID}" == id);
        return article == null
            ? Page.Missing
            : new Page(
                article.Title,
                37,
                "はい、きみ宛て。中身は、いい知らせだといいな。",
                $"""
                <p class="quiet">{Period(article)}</p>{Html.Paragraphs(article.Text.Trim())}
                <p class="act"><a href="{list}">お知らせの一覧</a></p>
                """
            );
    }

    /// <summary>
    /// Without a begin the end is ignored.
    /// </summary>
    static string Period(Article article) =>
        article.Begin.Length == 0 ? "いつでも"
        : article.End.Length == 0 ? $"{Day(article.Begin)}から"
        : $"{Day(article.Begin)} ～ {Day(article.End)}";

    public static string Day(string date) => date.Length == 0 ? "" : $"{GameTime.Read(date):M月d日 H:mm}";
}
