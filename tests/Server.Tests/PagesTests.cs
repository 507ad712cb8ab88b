/*
 * Opens the server's web pages as a browser would and checks their text: gacha details, help,
 * news, the move of an account to another device, and letters to support. Each test starts a
 * server of its own, and reads or posts pages through Read, Send and TakeOver, which all end in
 * Text. Text demands status 200 and HTML of every answer, so even a page that reports a problem
 * must arrive in that form, and the tests tell success from failure by the words on it.
 */
using System.Net;
using System.Text.RegularExpressions;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Pages;

namespace Tarvo.Server.Tests;

public class PagesTests
{
    /// <summary>
    /// One client serves all tests. It has no base address, as each test's server has its own, so
    /// the helpers build full addresses.
    /// </summary>
    static readonly HttpClient _browser = new();

    [Fact]
    public async Task Every_page_that_the_game_opens_is_there()
    {
        await using var server = await TestServer.Start();
        string[] pages =
        [
            .. new[] { "help-top", "agreement", "privacy", "shikin", "tokusyo", "gacha-caution" }.Select(name => $"help/{name}.html"),
            .. new[] { "top", "event", "important" }.Select(name => $"news/news-{name}.html?newids="),
            .. server.Get<GameWorld>().Rows<GachaMaster>().Select(gacha => "pages/gachas/detail?gacha_code=" + gacha.Code),
            $"pages/gachas/ceiling_notification?gacha_code={GachaContent.Everybody}",
            "index.html?title_code=x",
            "api/federation?app_id=local",
        ];
        // The text says that something has peeled off, and stands on the page for things that
        // can't be found. As that page has status 200 too, only this text tells them apart.
        foreach (var page in pages)
            Assert.DoesNotContain("はがれています", await Read(server, page));

        // A missing gacha code, an unknown one and an unknown article must all lead to that page,
        // which also proves that the text searched for above is the right one.
        foreach (var page in new[] { "pages/gachas/detail", "pages/gachas/detail?gacha_code=no", "news/article.html?id=x" })
            Assert.Contains("はがれています", await Read(server, page));

        // Of two articles with the same id, only the first can be opened.
        Assert.Distinct(server.Get<News>().IDsAt(server.Clock.Now));
    }

    [Theory]
    [InlineData("news-top.html")]
    [InlineData("news-event.html")]
    public async Task An_article_leads_back_to_the_list_that_it_was_found_in(string list)
    {
        await using var server = await TestServer.Start();
        // The group leaves out the leading slash, because Read adds one itself. The address comes
        // from an HTML attribute, so it has to be decoded before it is requested.
        var link = Regex.Match(await Read(server, $"news/{list}?newids=1,2"), "href=\"/(news/article[^\"]*)\"").Groups[1].Value;
        Assert.Contains($"\"/news/{list}\"", await Read(server, WebUtility.HtmlDecode(link)));
    }

    [Fact]
    public async Task The_help_button_of_each_screen_finds_its_topic()
    {
        await using var server = await TestServer.Start();
        // The plain table of contents serves as the counterexample: a screen whose id leads to no
        // topic would show the same page.
        var contents = await Read(server, "help/help-top.html?help=");
        foreach (var screen in Enum.GetValues<SceneHelpEnum.TYPE>().Where(screen => screen != SceneHelpEnum.TYPE.Other))
        {
            var id = screen.GetValue<string>("ID");
            // Some screens name a whole category and not a single topic, and the page takes these
            // under another key.
            var key = screen.GetValue<int>("IS_CATEGORY") == 1 ? "category" : "help";
            Assert.NotEqual(contents, await Read(server, $"help/help-top.html?{key}={id}"));
        }
    }

    [Fact]
    public async Task The_chances_of_a_draw_add_up_to_one_hundred_per_cent()
    {
        await using var server = await TestServer.Start();
        var page = await Read(server, "pages/gachas/detail?gacha_code=" + GachaContent.Everybody);
        // Index 0 is what stands before the first heading, so index 1 is the first pool alone.
        // Adding up several pools would give a multiple of 100.
        var firstPool = page.Split("<h2>")[1];
        var shares = Regex.Matches(firstPool, "<td>([0-9.]+)%</td>").Select(match => double.Parse(match.Groups[1].Value));
        // The tolerance allows for shares that are rounded on the page: a sum of 99.95 passes, one
        // of 99.8 doesn't.
        Assert.Equal(100, shares.Sum(), 0.1);
    }

    /// <summary>
    /// A unit that comes with a seal has to be listed as one result with both names, and items
    /// given along with a draw have to show their amounts, such as 20 and 500.
    /// </summary>
    [Fact]
    public async Task Extras_of_a_draw_are_listed_too()
    {
        await using var server = await TestServer.Start();
        var page = await Read(server, "pages/gachas/detail?gacha_code=gacha_0006");
        Assert.Contains("ベニオ＋シール「ベニオ」", page);
        Assert.Contains("スタミナ ×20、のり壺 ×500", page);
    }

    [Fact]
    public async Task The_history_and_the_units_are_above_the_long_lists_of_seals()
    {
        await using var server = await TestServer.Start();
        var page = await Read(server, "pages/gachas/detail?gacha_code=gacha_0006");
        // The first mention of a featured unit must come after the heading of the history and
        // before the list of two-star units.
        Assert.InRange(page.IndexOf("PICK UP"), page.IndexOf("ガチャの履歴") + 1, page.IndexOf("ユニット ★★　"));
    }

    [Fact]
    public async Task Possible_results_of_a_draw_have_different_names_and_featured_ones_come_first()
    {
        await using var server = await TestServer.Start();
        // Each piece between the details tags is checked by itself, so the same name may appear in
        // two lists but not twice in one.
        foreach (var gacha in server.Get<GameWorld>().Rows<GachaMaster>())
        foreach (var list in (await Read(server, "pages/gachas/detail?gacha_code=" + gacha.Code)).Split("<details>"))
        {
            var names = Regex.Matches(list, "<tr><td>(.*?)</td>").Select(match => match.Groups[1].Value).ToList();
            // The sort is stable, so the expected order differs from the page only if a name is
            // repeated or a featured one stands behind another. For A, B with only B featured it
            // expects B, A and fails.
            Assert.Equal(names.Distinct().OrderByDescending(name => name.Contains("PICK UP")), names);
        }
    }

    /// <summary>
    /// Follows one account from the page with its code to a second device and back again. The steps
    /// build on each other: the code works while the account is linked, the page that accepts it
    /// hands out a token, and that token moves the account.
    /// </summary>
    [Fact]
    public async Task A_code_on_a_page_brings_the_account_to_another_device()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The name consists of characters that mean something in HTML, so that the page which
        // greets the player by name has to escape each of them.
        await player.Ok("POST", "players/profiles/update_name", new { player_name = "<b>&\"'" });
        var ticket = (await player.Login())["ms_token"].GetString()!;

        var link = await Read(server, "api/inherit?token=" + ticket);
        var words = Regex.Match(link, "class=\"code\">([^<]+)<").Groups[1].Value;
        Assert.Contains("zandoro-qp://callback/inherit?sns=", link);
        await player.Ok("POST", "users/sns_linkage", new { sns_kind = "HoshiPass", linked = true });
        // The same ticket now gets a link for the opposite step, because the account has been
        // linked in between.
        Assert.Contains("zandoro-qp://callback/release?sns=", await Read(server, "api/inherit?token=" + ticket));
        // The last four characters of the code must not appear in the player's saved file.
        Assert.DoesNotContain(words[^4..], File.ReadAllText(Path.Combine(server.StateFolder, "players", "1.json")));

        // Swaps the last character for a quotation mark. The code is refused, and what was typed
        // comes back in the field with the mark escaped, so it can be corrected there.
        var mistyped = await TakeOver(server, words[..^1] + "\"");
        Assert.DoesNotContain("token=", mistyped);
        Assert.Contains($"value=\"{words[..^1]}&quot;\"", mistyped);
        // Lower case and spaces in place of hyphens are accepted, as people type the code by hand.
        var found = await TakeOver(server, words.ToLowerInvariant().Replace("-", " "));
        Assert.Contains("&lt;b&gt;&amp;&quot;&#x27;", found);
        Assert.DoesNotContain("<b>", found);

        var device = server.Device();
        object Request(string token) =>
            new
            {
                federation_token = token,
                new_uuid = device.Uuid,
                os_type = 2,
            };
        // The login's own ticket isn't accepted as a token for the move; it takes the one from the
        // page that checked the code.
        Assert.Equal(AppStatus.Dialog, (await device.Post("users/federation", Request(ticket))).Status);
        await device.Ok("POST", "users/federation", Request(Regex.Match(found, "token=([0-9a-f]+)").Groups[1].Value));
        Assert.Equal(1, (await device.Login())["user_data.player.id"].GetInt64());

        // Only one device plays at a time: another would go on with outdated data, and pay prices that it doesn't show.
        var release = new { sns_kind = "HoshiPass", linked = false };
        // The first device has been replaced by the second and is unknown until it logs in again.
        // Only then can it release the link, after which the same code leads nowhere.
        Assert.Equal(AppStatus.UnknownClient, (await player.Post("users/sns_linkage", release)).Status);
        await player.Login();
        await player.Ok("POST", "users/sns_linkage", release);
        Assert.DoesNotContain("token=", await TakeOver(server, words));
    }

    /// <summary>
    /// The first address can be reached only from the same machine, while the second listens on all
    /// network interfaces. Port 0 lets the system pick a free one, so tests don't collide.
    /// </summary>
    [Theory]
    [InlineData("http://127.0.0.1:0", true)]
    [InlineData("http://0.0.0.0:0", false)]
    public async Task If_no_other_computer_reaches_the_server_the_page_says_how_to_move_its_folder(string url, bool isForThisMachine)
    {
        await using var server = await TestServer.Start(url);
        Assert.Equal(isForThisMachine, (await Read(server, "api/federation")).Contains("フォルダー"));
    }

    [Fact]
    public async Task Only_the_logins_ticket_leads_to_the_code_and_it_lasts_the_whole_day()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var ticket = (await player.Login())["ms_token"].GetString();

        // These tokens become part of the banners' addresses, and so of the browser's history.
        foreach (var (path, key) in new[] { ("players/enter_home", "webview_token"), ("players/jwt_token", "token") })
            Assert.DoesNotContain("class=\"code\"", await Read(server, $"api/inherit?token={(await player.Ok("GET", path))[key]}"));

        server.Clock.Now += TimeSpan.FromHours(15);
        // The clock has moved 15 hours since the login, and the ticket must still open the page.
        Assert.Contains("class=\"code\"", await Read(server, "api/inherit?token=" + ticket));
    }

    [Fact]
    public async Task A_letter_to_support_is_kept_and_shown_only_as_text()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var ticket = (await player.Login())["ms_token"].GetString()!;

        // The device in the address decodes to a quotation mark, a closing bracket and a script
        // tag, which would break out of the form's field if it were copied there unescaped.
        var form = await Read(server, $"index.html?mstoken={ticket}&user_id=100001&device=%22%3E%3Cscript%3E");
        Assert.DoesNotContain("\"><script>", form);
        // For players who come from a banner, the page finds the id by the ticket alone.
        Assert.Contains("<td>100001</td>", await Read(server, "index.html?mstoken=" + ticket));
        await Send(server, "index.html", ("mstoken", ticket), ("letter", "星が\r\nはがれません&="), ("device", "\"><script>"));
        // One character more than the longest letter allowed gets a warning and must not be saved.
        Assert.Contains("warning", await Send(server, "index.html", ("letter", new string('あ', 1001))));

        // A page of another site, open in the player's browser, can't send anything in the player's name. This server's own page can.
        foreach (var (site, text) in new[] { ("http://elsewhere.example", "買って"), ("null", "買って"), (server.Address, "ほんもの") })
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, $"{server.Address}/index.html");
            request.Headers.Add("Origin", site);
            request.Content = new FormUrlEncodedContent([KeyValuePair.Create("letter", text)]);
            await Text(_browser.SendAsync(request));
        }

        // Of five attempts two are kept: the first letter and the one whose origin is this server.
        // The long one and those from the two foreign origins leave no line.
        var letters = File.ReadAllLines(Path.Combine(server.StateFolder, "letters.jsonl"));
        Assert.Equal(2, letters.Length);
        Assert.Contains("ほんもの", letters[1]);
        var letter = letters[0];
        // The page shows the player as 100001, but the file names the internal id 1.
        Assert.Contains("\"player_id\":1,", letter);
        // The line break of the form, a carriage return and a line feed, is saved as a single
        // escaped line feed, so each letter stays on one line of the file.
        Assert.Contains("星が\\nはがれません&=", letter);
    }

    [Fact]
    public async Task A_letter_that_cant_be_saved_isnt_lost()
    {
        await using var server = await TestServer.Start();
        // A folder with the file's name makes writing fail. The answer must then carry a warning
        // and the whole letter, so the player can send it again.
        Directory.CreateDirectory(Path.Combine(server.StateFolder, "letters.jsonl"));
        var answer = await Send(server, "index.html", ("letter", "たいせつな手紙"));
        Assert.Contains("warning", answer);
        Assert.Contains(">たいせつな手紙</textarea>", answer);
    }

    /// <summary>
    /// Started without an address for other computers, the server shows no banner for letters, and
    /// the page itself says that no answer will come.
    /// </summary>
    [Fact]
    public async Task A_player_on_their_own_server_is_told_that_nobody_reads_letters()
    {
        await using var server = await TestServer.Start();
        var home = await (await server.Player()).Ok("GET", "players/enter_home");
        Assert.DoesNotContain("index.html", home["home_banners"].GetRawText());
        Assert.Contains("返事も来ません", await Read(server, "index.html"));
    }

    [Fact]
    public async Task A_banner_asks_for_letters_in_the_players_name()
    {
        await using var server = await TestServer.Start("http://0.0.0.0:0");
        var home = await (await server.Player()).Ok("GET", "players/enter_home");
        var banner = home.Find("home_banners", "action", 10);
        var ticket = home["webview_token"].GetString()!;

        // The banner's address ends where the ticket belongs, so the two are simply joined.
        var form = await Text(_browser.GetAsync(banner.GetProperty("action_address").GetString() + ticket));
        Assert.Contains("<option selected>感想・要望</option>", form);
        // The form has to carry the ticket along, as posting it is what ties the letter to player
        // 1 in the file.
        Assert.Contains($"""name="mstoken" value="{ticket}">""", form);
        await Send(server, "index.html", ("mstoken", ticket), ("letter", "たのしい"));
        Assert.Contains("\"player_id\":1,", File.ReadAllText(Path.Combine(server.StateFolder, "letters.jsonl")));
    }

    static Task<string> TakeOver(TestServer server, string words) => Send(server, "api/federation", ("words", words));

    static Task<string> Read(TestServer server, string page) => Text(_browser.GetAsync($"{server.Address}/{page}"));

    /// <summary>
    /// Sends no Origin header, unlike the requests that a test builds itself to pose as a page of
    /// some site.
    /// </summary>
    static Task<string> Send(TestServer server, string page, params (string Key, string Value)[] form) =>
        Text(
            _browser.PostAsync(
                $"{server.Address}/{page}",
                new FormUrlEncodedContent(form.Select(field => KeyValuePair.Create(field.Key, field.Value)))
            )
        );

    /// <summary>
    /// Takes the request as a running task, so that reading and sending share the same checks and
    /// the response is disposed of in one place.
    /// </summary>
    static async Task<string> Text(Task<HttpResponseMessage> request)
    {
        using var answer = await request;
        Assert.Equal(HttpStatusCode.OK, answer.StatusCode);
        Assert.Equal("text/html", answer.Content.Headers.ContentType?.MediaType);
        return await answer.Content.ReadAsStringAsync();
    }
}
