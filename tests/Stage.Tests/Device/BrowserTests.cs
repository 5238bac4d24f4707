/*
 * Checks that only http and https count as web addresses, and that paths, other schemes and null
 * give false rather than an exception.
 */
using Stage.Device;

namespace Stage.Tests.Device;

public class BrowserTests
{
    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData(null, false)]
    public void Only_web_addresses_are_opened(string? url, bool isWeb) => Browser.IsWebAddress(url).ShouldBe(isWeb);
}
