/*
 * Hands out, checks and releases the words that tie an account to its owner. The game opens Link
 * with an owner ticket: an account not yet linked gets new words, a linked one gets the way to
 * release them. On another device, AskWords shows a form that posts to TakeOver, which finds the
 * player and puts an account ticket into the link back to the game, or shows the form again. Link
 * and AskWords also ask the options whether the player is alone on this machine, since that
 * decides which advice is true.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.Pages;

/// <summary>
/// The account service of this server. A code to write down links an account to its owner, and moves it to another device. Each page ends
/// with a button that leads back into the game. If other devices can't reach the server, a code can't move anything, so the pages name the
/// folder to copy.
/// </summary>
sealed class AccountPages(PlayerStore players, Tickets tickets, GameServerOptions options) : IEndpoints
{
    /// <summary>The game's name for the service.</summary>
    const string Service = "HoshiPass";
    /// <summary>
    /// The start of the links that the game itself receives. The path after it says what the player
    /// chose: cancel, release, inherit or federation.
    /// </summary>
    const string Game = "zandoro-qp://callback";

    /// <summary>Holds the players' files and the logins.</summary>
    static readonly string _folder = System.IO.Path.Combine(UserFolders.Data, "tarvo");

    /// <summary>Systems hide the folder, and its name disappears from the screen with the game.</summary>
    static readonly Html _wayToFolder = $"""
        <p>フォルダーは、ふだん見えないところにあります。名前を書きとめ、ゲームを終了してから、{(
            OperatingSystem.IsWindows() ? "エクスプローラー" : "ファイルマネージャー"
        )}のアドレス欄に入れると、開きます。</p>
        """;

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapGet("/api/inherit", Link);
        // The lambda shows the router nothing but the request. If AskWords were mapped directly,
        // its other two parameters would be filled from the query string.
        endpoints.MapGet("/api/federation", (HttpRequest request) => AskWords(request));
        endpoints.MapPost("/api/federation", TakeOver);
    }

    async Task<Page> Link(string? token, HttpRequest request)
    {
        // A missing token is read as an empty one, and 0 stands for no usable ticket. This must
        // come first, because the id is used below without another check.
        var id = tickets.Read(token ?? "", Tickets.Use.Owner);
        if (id == 0)
            return new Page(
                "データ連携",
                27,
                "この合いかぎ、もうさびちゃってるね。",
                $"""<p>ページの期限が切れました。タイトル画面からはじめ直して、もう一度開いてください。</p>{Back("/cancel", "ゲームに戻る")}"""
            );
        var isOnOnePC = options.IsOnOnePC(request);
        var moving = Html.When(
            isOnOnePC,
            $"""
            <p>新しいパソコンへは、フォルダー「{_folder}」の中身をすべてコピーしてください。入れる場所は、新しいパソコンのタイトル画面の「データ連携」に出ます。</p>
            {_wayToFolder}
            """
        );
        // A linked account leaves here, before Renew, so opening the page again doesn't spoil the
        // words that its owner wrote down. New ones need a release first.
        if (players.Find(id)!.Peek<AccountSection>().IsLinked)
            return new Page(
                "データ連携の解除",
                27,
                "ほんとに、はがしちゃう？　あとで、また貼れるけどね。",
                $"""
                <p>このデータは、すでに連携されています。</p>
                <p>合言葉をなくしたときは、連携を解除してから、もう一度「データ連携」を開くと、新しい合言葉がもらえます。</p>
                {moving}
                <p class="warning">解除すると、いまの合言葉は使えなくなります。</p>
                <p class="act"><a class="button danger" href="{Game}/release?sns={Service}">連携を解除する</a></p>
                """
            );
        var words = "";
        // Renew runs inside the change to the player, and the captured variable carries the words
        // out. The page must wait for it, or it would show an empty code.
        await players.Change(id, player => words = TransferCode.Renew(player));
        return new Page(
            "データ連携",
            27,
            isOnOnePC
                ? "パソコンがこわれると、合言葉だけでは戻せないんだ。フォルダーの写しも、ときどきとっておいてね。"
                : "この合言葉があれば、いつでも貼り直せるよ。",
            $"""
            <p>引継ぎの合言葉です。紙に書いて、大切にしまってください。</p>
            <p class="code">{words}</p>
            <p>{(
                isOnOnePC ? "このデータに戻るときは" : "新しいパソコンでは、同じサーバーにつないで"
            )}、タイトル画面の「データ連携」で、この合言葉を入れます。</p>
            {moving}
            <p class="warning">合言葉は、このページを開くたびに新しくなります。前の合言葉は使えません。だれにも見せないでください。</p>
            {Back($"/inherit?sns={Service}", "書きとめました")}
            """
        );
    }

    async Task<Page> TakeOver(HttpRequest request)
    {
        var typed = (await PageForm.Read(request))["words"];
        // The page itself moves nothing. Its button carries a ticket for the found player, issued
        // for another use than the one that Link accepts, and the game goes on from there. Words
        // that match no player lead back to the form.
        return TransferCode.Read(players, typed) is { } player
            ? new Page(
                "データ引継ぎ",
                27,
                $"見つけた！　おかえりなさい、{player.Peek<PlayerSection>().Name}さん。",
                $"""
                <p>「{player.Peek<PlayerSection>().Name}」さんのデータが見つかりました。</p>
                <p class="warning">このパソコンに別のデータがあるときは、先にそのデータの合言葉をもらっておかないと、引継ぎのあとは開けなくなります。</p>
                {Back($"/federation?token={tickets.Issue(player.ID, Tickets.Use.Account)}&sns={Service}", "このデータで遊ぶ")}
                """
            )
            : AskWords(request, typed, isWrong: true);
    }

    /// <param name="typed">Stays in the field, so that the player can check it.</param>
    Page AskWords(HttpRequest request, string typed = "", bool isWrong = false)
    {
        var isOnOnePC = options.IsOnOnePC(request);
        // Serves both the first visit and a failed try. The hint about "--server" needs both
        // conditions: wrong words, and a server for this machine alone, which doesn't have the
        // players of another server. Html escapes the typed text, so a quotation mark in it can't
        // end the field's value.
        return new Page(
            "データ引継ぎ",
            27,
            "前にもらった合言葉、覚えてる？",
            $"""
            {Html.When(isWrong, $"""<p class="warning">合言葉がちがうようです。もう一度、確かめてください。</p>""")}
            {Html.When(
                isWrong && isOnOnePC,
                $"""<p>「--server」をつけて遊んだデータは、ここにはありません。ゲームを終了して、前と同じようにつけて起動してください。</p>"""
            )}
            <form method="post" action="/api/federation">
            <label for="words">引継ぎの合言葉</label>
            <input id="words" name="words" required maxlength="60" autocomplete="off" placeholder="100001-ABCD-EFGH-JKLM" value="{typed}">
            <p class="act"><button class="button">データを探す</button></p>
            </form>
            {Html.When(
                isOnOnePC,
                $"""
                <p>ほかのパソコンだけで遊んだデータは、合言葉では移せません。そのパソコンのメニューの「データ連携」に出るフォルダーの中身を、ここのフォルダー「{_folder}」の中身と入れかえてください。ここにあるデータは、なくなります。</p>
                {_wayToFolder}
                """
            )}
            {Html.When(!isOnOnePC, $"""<p>使えるのは、このサーバーでもらった合言葉だけです。</p>""")}
            <p><a href="{Game}/cancel">やめて、ゲームに戻る</a></p>
            """
        );
    }

    /// <summary>
    /// The path must begin with a slash, since the constant ends without one. Html escapes the
    /// joined address, and the browser turns "&amp;amp;" back into "&amp;" before the game gets it.
    /// </summary>
    static Html Back(string path, string name) => $"""<p class="act"><a class="button" href="{Game + path}">{name}</a></p>""";
}
