using Microsoft.Win32.SafeHandles;
using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.Pages;

/// <summary>
/// The support form. Letters are saved in a file beside the players' files, one line of JSON each, for the person who runs the server.
/// </summary>
sealed class SupportPages(GameServerOptions options, Tickets tickets, ILogger<SupportPages> log) : IEndpoints
{
    const string Path = "/index.html";

    /// <summary>The thanks have an address of their own: reloading the form's answer would send the letter again.</summary>
    const string ThanksPath = "/letter.html";
    const string Opinion = "感想・要望";
    const int LongestLetter = 1000;
    const int LongestDetail = 200;

    /// <summary>A full letter box accepts nothing more, so that nobody can fill the disk.</summary>
    const long BoxSize = 4 << 20;

    static readonly string[] _subjects = ["不具合", "プレイヤーデータ", "購入", "ほかのプレイヤー", Opinion, "そのほか"];

    /// <summary>The address of the form for players who come by a banner. Their ticket is appended to it.</summary>
    public static readonly string OpinionPath = $"{Path}?subject={Uri.EscapeDataString(Opinion)}&mstoken=";

    /// <summary>Details that the game adds to the address if the player allows it.</summary>
    static readonly (string Key, string Name)[] _details =
    [
        ("user_id", "プレイヤーID"),
        ("device", "パソコン"),
        ("app_version", "アプリのバージョン"),
        ("os_version", "OSのバージョン"),
    ];

    /// <summary>On a player's own machine nobody else runs the server, so nobody would answer.</summary>
    static readonly Html _keptHere = $"""
        <p>ひとりで遊んでいるときは、手紙はこのパソコンにしまわれるだけで、だれにも届かず、返事も来ません。</p>
        <p>こまったときは、<a href="/help/help-top.html?category=help-cat20">ヘルプの「こまったとき」</a>を読んでみてください。</p>
        """;

    static readonly Html _readByHost =
        $"<p>手紙を読めるのは、このサーバーの管理者です。返事はここには届かないので、急ぐときは直接伝えてください。</p>";

    static readonly Page _thanks = new(
        "お問い合わせ",
        7,
        "たしかに、おあずかりしました！",
        $"<p>お手紙をありがとうございました。このページは閉じてかまいません。</p>"
    );

    readonly Lock _box = new();

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapGet(Path, (HttpRequest request) => Ask(request, name => request.Query[name].ToString(), $""));
        endpoints.MapGet(ThanksPath, () => _thanks);
        endpoints.MapPost(Path, Take);
    }

    Page Ask(HttpRequest request, Func<string, string> given, Html complaint)
    {
        var (word, reader) = options.IsOnOnePC(request)
            ? ("お手紙ですね！　しっぽにかけて、しまっておきます。", _keptHere)
            : ("お手紙ですね！　しっぽにかけて、届けます。", _readByHost);
        return new Page(
            "お問い合わせ",
            7,
            word,
            $"""
            {reader}
            {complaint}
            <form method="post" action="{Path}">
            <label for="subject">なにについて</label>
            <select id="subject" name="subject">{_subjects.Select(subject => Option(subject, subject == given("subject")))}</select>
            <label for="letter">内容（{LongestLetter}文字まで）</label>
            <textarea id="letter" name="letter" rows="8" required maxlength="{LongestLetter.ToString()}">{given("letter")}</textarea>
            <h2>いっしょに送られるもの</h2>
            <table class="facts">{_details.Select(detail => Detail(detail.Name, Sent(detail.Key, given)))}</table>
            {_details.Select(detail => detail.Key).Append("mstoken").Select(key => Hidden(key, given(key)))}
            <p class="act"><button class="button">送る</button></p>
            </form>
            """
        );
    }

    /// <summary>A banner's address contains no player id, but its ticket identifies the writer.</summary>
    string Sent(string key, Func<string, string> given) =>
        (key, given(key)) is ("user_id", "") ? DisplayIDs.Of(WriterOf(given("mstoken"))) : given(key);

    static Html Option(string subject, bool isChosen) => $"""<option{(isChosen ? " selected" : "")}>{subject}</option>""";

    static Html Detail(string name, string value) => $"<tr><th>{name}</th><td>{(value.Length == 0 ? "送りません" : value)}</td></tr>";

    static Html Hidden(string key, string value) => $"""<input type="hidden" name="{key}" value="{value}">""";

    async Task<IResult> Take(HttpRequest request)
    {
        var form = await PageForm.Read(request);
        var letter = form["letter"];
        if (letter.Length is 0 or > LongestLetter)
            return Ask(request, name => form[name], $"""<p class="warning">内容を、{LongestLetter}文字までで書いてください。</p>""");
        var line = ServerJson.Write(
            new
            {
                at = options.Clock.Now().Text(),
                player_id = WriterOf(form["mstoken"]),
                subject = _subjects.Contains(form["subject"]) ? form["subject"] : _subjects[^1],
                letter,
                details = _details.Select(detail =>
                    $"{detail.Key}: {form[detail.Key][..Math.Min(LongestDetail, form[detail.Key].Length)]}"
                ),
            }
        );
        return Drop(line)
            ? Results.Redirect(ThanksPath)
            : Ask(request, name => form[name], $"""<p class="warning">ポストがいっぱいです。日をあらためて、送ってください。</p>""");
    }

    /// <summary>The player who writes, from the game's menu or by a banner; 0 for anybody else.</summary>
    long WriterOf(string ticket) =>
        tickets.Read(ticket, Tickets.Use.Owner) is not 0 and var player ? player : tickets.Read(ticket, Tickets.Use.Pages);

    /// <returns>False if the letter can't be saved, because the disk or the box is full.</returns>
    bool Drop(byte[] line)
    {
        lock (_box)
            try
            {
                using var box = PrivateFiles.Open(System.IO.Path.Combine(options.StateFolder, "letters.jsonl"), FileMode.Append);
                return box.Length + line.Length <= BoxSize && Append(box.SafeFileHandle, [.. line, (byte)'\n']);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                log.LogError("A letter can't be kept. {Reason}", exception.Message);
                return false;
            }
    }

    /// <summary>Writes all of it or nothing.</summary>
    static bool Append(SafeFileHandle file, byte[] bytes)
    {
        var end = RandomAccess.GetLength(file);
        try
        {
            RandomAccess.Write(file, bytes, end);
            return true;
        }
        catch
        {
            RandomAccess.SetLength(file, end);
            throw;
        }
    }
}
