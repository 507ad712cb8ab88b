/*
 * Serves fixed texts as web pages under /help. Map looks the name from the address up in a table
 * in memory, and Html sets the page found there into one common layout.
 */
using System.Text;
using Tarvo.Server.Api;

namespace Tarvo.Server.Files;

/// <summary>The pages that players read in their browser.</summary>
sealed class WebPages : IEndpoints
{
    sealed record Page(string Title, params string[] Paragraphs);

    /// <summary>
    /// The key is the file name in the address without ".html", and its case matters. A new entry
    /// is served without another route.
    /// </summary>
    static readonly Dictionary<string, Page> _pages = new()
    {
        ["agreement"] = new(
            "利用規約",
            "この規約は、「ホシハリのくに」で遊ぶときの 約束です。",
            "第1条　ゲームは、あなたのコンピューターの中で動きます。プレイヤーデータも その中だけに保存され、外へは送られません。",
            "第2条　ゲームの中のジェム、アイテム、ユニット、シールは 遊ぶためのもので、お金には かえられません。",
            "第3条　ほかの人が読む名前やコメントには、人を傷つける言葉を 書かないでください。",
            "第4条　プレイヤーデータの削除は もとに もどせません。データ連携をしてから 行ってください。",
            "第5条　この規約が新しくなったときは、ログインの前に もう一度 おたずねします。"
        ),
    };

    /// <summary>
    /// The path of HelpPages fits this pattern too, but routing prefers a literal path to a
    /// parameter, whichever was mapped first.
    /// </summary>
    public void Map(IEndpointRouteBuilder endpoints) =>
        endpoints.MapGet("/help/{name}.html", (string name) =>
            _pages.TryGetValue(name, out var page) ? Results.Text(Html(page), "text/html", Encoding.UTF8) : Results.NotFound()
        );

    /// <summary>
    /// With two dollar signs, single braces stay plain text for the style sheet. Values go in
    /// unescaped, so the table's texts count as markup.
    /// </summary>
    static string Html(Page page) =>
        $$"""
            <!doctype html>
            <html lang="ja">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width">
            <title>{{page.Title}}</title>
            <style>
              body { margin: 0; padding: 4vh 0; background: #231f47; font: 18px/1.9 sans-serif; color: #352d5f }
              main { max-width: 40em; margin: auto; padding: 2em 3em; background: #fff8ea; border-radius: 36px }
            </style>
            <main><h1>{{page.Title}}</h1>{{string.Concat(page.Paragraphs.Select(text => $"<p>{text}</p>"))}}</main>
            </html>
            """;
}
