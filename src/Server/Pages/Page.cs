using System.Text;
using Tarvo.Server.Content;

namespace Tarvo.Server.Pages;

/// <summary>
/// A page in the game's look: a hero says something, above a sheet of paper. The query of a link ("?id=12") tells the game what to do. A
/// view inside the game reads it; in a browser, the link just leads on.
/// </summary>
/// <param name="hero">The number of the hero who speaks.</param>
sealed class Page(string title, int hero, string word, Html body) : IResult
{
    public const string GameName = "ホシハリのくに";

    /// <summary>Allows only the server's own styles, pictures and forms, and hides addresses with tickets from other sites.</summary>
    static readonly (string Name, string Value)[] _headers =
    [
        (
            "Content-Security-Policy",
            "default-src 'none'; style-src 'self'; img-src 'self'; form-action 'self'; base-uri 'none'; frame-ancestors 'none'"
        ),
        ("Referrer-Policy", "same-origin"),
        ("X-Content-Type-Options", "nosniff"),
        ("Cache-Control", "no-store"),
    ];

    /// <summary>Clients take any other status for a lost connection, so a missing page is reported on a page, too.</summary>
    public static Page Missing { get; } =
        new(
            "ページがはがれています",
            27,
            "あれ？　ここに、なにか貼ってあったはずなんだけど……。",
            $"<p>さがしているページは見つかりませんでした。</p>"
        );

    public Task ExecuteAsync(HttpContext http)
    {
        foreach (var (name, value) in _headers)
            http.Response.Headers[name] = value;
        var page = Encoding.UTF8.GetBytes(Whole().ToString());
        http.Response.ContentType = "text/html; charset=utf-8";
        http.Response.ContentLength = page.Length;
        return http.Response.Body.WriteAsync(page, http.RequestAborted).AsTask();
    }

    Html Whole() =>
        $"""
            <!doctype html>
            <html lang="ja">
            <head>
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width">
            <title>{title} | {GameName}</title>
            <link rel="stylesheet" href="/pages/look.css">
            </head>
            <body>
            <header><img src="/pages/faces/{Codes.Unit(hero)}.png" alt="{Heroes.All[hero - 1].Name}"><p>{word}</p></header>
            <main><h1>{title}</h1>{body}</main>
            <footer>{GameName}</footer>
            </body>
            </html>
            """;
}
