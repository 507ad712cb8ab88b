/*
 * Checks that linking an account works when the service's pages and callback links come from
 * elsewhere. One test hands links straight to the callback receiver. The other runs a small local
 * web server and lets the game read its page, fill in its form and follow the redirect back. Both
 * start from the dialog that OpenLinkage shows.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Web;

/// <summary>An account service that is not the game server's own.</summary>
public sealed class AccountLinkTests(ServerFixture server) : IDisposable
{
    const string Linked = "zandoro-qp://callback/inherit?sns=Outside";

    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Without a page, the dialog gets the address that the game itself would use. Forget lets the
    /// test go on while the dialog is open.
    /// </summary>
    void OpenLinkage(string? page = null)
    {
        var own = _game.Get<DataLinkageModel>().GetUserInheritURI();
        _game.Dialogs.Show(new LinkageModalDialogData { IsInherit = true, Url = page ?? own }, SharedDialogs.AccountLinkage).Forget();
        _game.Idle();
    }

    /// <summary>
    /// The dialog is always opened to inherit, so the federation link ends it as given up, even
    /// though it carries a token.
    /// </summary>
    [Theory]
    [InlineData(Linked, "データ連携に成功しました。")]
    [InlineData("zandoro-qp://callback/federation?token=theirs&sns=Outside", "データ連携をやめました。")]
    [InlineData("zandoro-qp://callback/failed?status=402&sns=Outside", "「Outside」はほかのデータに")]
    public void A_link_from_outside_counts_in_its_own_mode_and_at_each_try(string link, string message)
    {
        // The second round shows that nothing left from the first one swallows the same link.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            OpenLinkage();
            _game.Get<QUILLONCallbackReceiver>().NativeDelegate(link);
            _game.UntilSeen(message);
            _game.Idle();
            _game.Press(Key.Escape);
            _game.Idle();
        }
    }

    [Fact]
    public void A_service_may_end_a_form_with_a_redirect_into_the_game()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        // Port 0 lets the system pick a free port, so the real address can only be read from Urls
        // after the start.
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        var (service, sent) = (builder.Build(), "");
        service.MapGet("/start", () => Results.Redirect("/login/page"));
        service.MapGet("/login/face.png", () => Results.Bytes(Art.ArtWork.ToPng(Art.ArtKind.Banner, "sea")));
        // The picture and the form have relative addresses. They resolve against /login/page,
        // where the redirect from /start ends, so "done" becomes /login/done.
        service.MapGet("/login/page", () => Results.Content(
                """
                <script></script><img src=face.png alt=海><form action=done><input type=hidden name=h value="a&b"><input name=who value=わたし>
                <select name=via><option>手紙<option value=2>鳩</select><input type=submit value=つなぐ></form>
                """,
                "text/html; charset=utf-8"
            ));
        service.MapGet("/login/done", (string h, string who, string via) =>
        {
            sent = $"{h} {who} {via}";
            return Results.Redirect(Linked);
        });
        _game.Wait(Tasks.OnPool(() => service.StartAsync().Wait()));

        OpenLinkage(service.Urls.First() + "/start");
        _game.TapThrough("ブラウザで開く", "鳩");
        _game.Save("foreign-page");
        _game.Tap("つなぐ");
        _game.UntilSeen("データ連携に成功しました。");

        // The hidden value keeps its bare "&", the text field sends its preset value, and the
        // option 鳩 sends its value 2 instead of its label.
        Assert.Equal("a&b わたし 2", sent);
        Assert.EndsWith("/login/page", Assert.Single(_game.Device.OpenedUrls));
        _game.Wait(Tasks.OnPool(() => service.DisposeAsync().AsTask().Wait()));
    }
}
