/*
 * Checks that Device.IsWebAddress accepts complete http and https addresses, and refuses other
 * schemes, bare paths, addresses without a scheme, an empty text and null.
 */
namespace Mirel.Engine.Tests;

public sealed class DeviceTests
{
    [Theory]
    [InlineData("https://example.com/a?b=c", true)]
    [InlineData("http://127.0.0.1:5080", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/etc/passwd", false)]
    [InlineData("//example.com", false)]
    [InlineData("calculator://", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Only_web_addresses_leave_the_game(string? url, bool leaves) => Assert.Equal(leaves, Device.IsWebAddress(url));
}
