using Stage.Drawing;

namespace Stage.Tests.Drawing;

public class TintTests
{
    [Theory]
    [InlineData("#f80", "FF8800FF")]
    [InlineData("#f808", "FF880088")]
    [InlineData("#FF1717", "FF1717FF")]
    [InlineData("#00000050", "00000050")]
    [InlineData(" Yellow ", "FFFF00FF")]
    [InlineData("#ff17", "FFFF1177")]
    [InlineData("ff1717", null)]
    [InlineData("#ff171", null)]
    [InlineData("#gg0000", null)]
    [InlineData("", null)]
    public void Reads_colours_as_texts_and_tables_write_them(string html, string? expected)
    {
        Tint.TryParse(html, out var tint).ShouldBe(expected != null);
        if (expected != null) tint.ToHtml().ShouldBe(expected);
    }
}
