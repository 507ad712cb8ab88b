/*
 * Checks how PageReader turns loose HTML into blocks, and when it gives a page up to the browser.
 */
using Tarvo.Data;

namespace Tarvo.Client.Tests.Web;

public sealed class PageReaderTests
{
    /// <summary>
    /// Unclosed tags, a "&gt;" inside quotes and a "new" badge must not spoil the text. A script
    /// sets NeedsBrowser even though the text around it is still read.
    /// </summary>
    [Theory]
    [InlineData("<div>ひとつ<p>ふた&amp;つ<br> みっつ<li><b>よっ</b>つ", "Text ひとつ|Text ふた&つ\nみっつ|Text よっつ", false)]
    [InlineData("<p>くわしくは<A HREF='/a?x=1>2'>こちら</A>へ。</p>", "Text くわしくはこちらへ。|Link こちら /a?x=1>2", false)]
    [InlineData("<li><a href=/n><span class=new>NEW</span>夜市<small>5月</small></a>", "Link 夜市 5月 /n", false)]
    [InlineData("<img src=a.png alt=地図><table><tr><th>名<td>一<td>二</table>", "Picture 地図 a.png|Fact 名 一　二", false)]
    [InlineData("<!-- <p>no</p> --><p hidden>no</p><p>yes</p><script>'<p>no</p>'</script>", "Text yes", true)]
    [InlineData("<form><input type=password name=p></form>", "", true)]
    public void A_page_of_any_server_keeps_its_content_or_asks_for_a_browser(string html, string blocks, bool needsBrowser)
    {
        var page = PageReader.Read(html);
        // Empty parts are left out, so a plain text block reads "Text yes".
        var read = page.Blocks.Select(b => string.Join(' ', new[] { $"{b.Kind}", b.Text, b.Detail, b.Address }.Where(s => s.Length > 0)));
        Assert.Equal((blocks, needsBrowser), (string.Join('|', read), page.NeedsBrowser));
    }

    /// <summary>
    /// The 3000 spans are never closed, so each one nests deeper.
    /// </summary>
    [Fact]
    public void A_page_without_a_bottom_is_left_to_the_browser() =>
        Assert.True(PageReader.Read(string.Concat(Enumerable.Repeat("<span>", 3000))).NeedsBrowser);
}
