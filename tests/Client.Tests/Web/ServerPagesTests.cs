/*
 * Follows the links of the news and help pages on the running server and checks that PageReader
 * can show each page without a browser.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Model.Shared;

namespace Tarvo.Client.Tests.Web;

public sealed class ServerPagesTests(ServerFixture server)
{
    [Fact]
    public async Task Everything_that_news_and_help_lead_to_can_be_read_inside_the_game()
    {
        List<Uri> found;
        using (var game = new HomeGame(server))
            found = [new(game.Get<NoticeDialogModel>().GetNewsTopUrl()), new(game.Get<WebUrlModel>().GetHelpUrl())];

        using var client = new HttpClient();
        // The list grows while it is walked. Union keeps the order and drops known addresses, so
        // the index stays valid and links in a circle come to an end.
        for (var i = 0; i < found.Count; i++)
        {
            var address = found[i];
            var page = PageReader.Read(await client.GetStringAsync(address, TestContext.Current.CancellationToken));
            Assert.True(page is { NeedsBrowser: false, Blocks.Count: > 1 }, address.AbsoluteUri);
            var links = page
                .Blocks.Where(block => block.Kind is PageBlock.KIND.Link or PageBlock.KIND.Button)
                .Select(link => new Uri(address, link.Address));
            found = [.. found.Union(links.Where(link => link.Authority == address.Authority))];
        }
        // Guards against a walk that passes because it found hardly any links.
        Assert.True(found.Count > 10);
    }
}
