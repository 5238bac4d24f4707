using System.Numerics;
using Stage.Drawing;

namespace Stage.Tests.Drawing;

public class TextLayoutTests
{
    private static readonly TextStyle Small = new() { Size = 20 };

    [Theory]
    [InlineData("one two three", 60, "one|two|three")]
    [InlineData("one  two", 60, "one|two")]
    [InlineData("one\n\ntwo", 0, "one||two")]
    [InlineData("incomprehensible", 60, "incom|prehe|nsible")]
    [InlineData("中文歌曲、中文", 62, "中文歌|曲、中|文")]
    [InlineData("中文歌、曲中文", 62, "中文|歌、曲|中文")]
    [InlineData("両手で1つずつ", 85, "両手で|1つずつ")]
    [InlineData("新しい王冠と星", 85, "新しい|王冠と星")]
    public void Breaks_between_words_and_tears_only_what_cannot_fit(string text, float width, string expected)
    {
        foreach (var letter in text) Assert.SkipUnless(letter == '\n' || Fonts.Has(letter), $"No font on this machine has \"{letter}\".");
        using var layout = new TextLayout { Text = text, Style = Small, Area = new Vector2(width, 0) };
        Lines(layout).ShouldBe(expected);
        if (width > 0) layout.Size.X.ShouldBeLessThanOrEqualTo(width + 0.1f);
    }

    [Theory]
    [InlineData("Quick matches bring points to you", 230, "Quick matches|bring points to you")]
    [InlineData("One line", 230, "One line")]
    [InlineData("押してプレゼントを開けよう！", 250, "押してプレゼントを|開けよう！")]
    public void Centred_lines_leave_no_word_alone(string text, float width, string expected)
    {
        foreach (var letter in text) Assert.SkipUnless(Fonts.Has(letter), $"No font on this machine has \"{letter}\".");
        using var layout = new TextLayout { Text = text, Style = Small with { Align = TextAlign.Center }, Area = new Vector2(width, 0) };
        Lines(layout).ShouldBe(expected);
    }

    [Theory]
    [InlineData("<b>Nice</b> <color=#ff0>hit</color>", "Nice hit")]
    [InlineData("<color=\"#FFF800\">x</color><size=30>y</size><size=50%>z", "xyz")]
    [InlineData("a < b <unknown> <color=nocolour>c", "a < b <unknown> <color=nocolour>c")]
    [InlineData("</b></color>end", "end")]
    [InlineData("<", "<")]
    public void Takes_out_known_tags_only(string text, string letters)
    {
        using var layout = new TextLayout { Text = text };
        layout.Letters.ToString().ShouldBe(letters);
        layout.Style = TextStyle.Default with { Rich = false };
        layout.Letters.ToString().ShouldBe(text);
    }

    [Fact]
    public void Shrinks_until_it_fits_but_never_below_the_smallest_size()
    {
        using var layout = new TextLayout
        {
            Text = "A title that is far too long for its row",
            Style = new TextStyle { Size = 60, SmallestSize = 12, Wrap = false },
            Area = new Vector2(300, 50),
        };
        layout.FittedSize.ShouldBeInRange(13, 20);
        layout.Size.X.ShouldBeInRange(285, 300.1f);

        layout.Area = new Vector2(50, 50);
        layout.FittedSize.ShouldBe(12, 0.5);
        layout.Text = "Short";
        layout.Area = new Vector2(300, 100);
        layout.FittedSize.ShouldBe(60);
    }

    [Fact]
    public void Words_that_read_from_the_right_keep_their_order_within_a_sentence()
    {
        // Two Hebrew words in an English sentence: the first of them stands right of the second.
        using var layout = new TextLayout { Text = "ab אב גד 12 cd", Style = Small };
        float X(char letter) => layout.CaretAt(layout.Letters.IndexOf(letter)).X;
        X('a').ShouldBeLessThan(X('ג'));
        X('ג').ShouldBeLessThan(X('א'));
        X('א').ShouldBeLessThan(X('c'));
        X('1').ShouldBeLessThan(X('2'));
    }

    [Fact]
    public void A_press_finds_the_letter_whose_caret_stands_there()
    {
        using var layout = new TextLayout { Text = "first line\nsecond", Style = Small with { Align = TextAlign.Center }, Area = new Vector2(400, 0) };
        for (var letter = 0; letter <= layout.Letters.Length; letter++)
        {
            var caret = layout.CaretAt(letter);
            layout.LetterAt(caret.Center).ShouldBe(letter);
        }
        layout.CaretAt(11).Top.ShouldBeLessThan(layout.CaretAt(10).Top);
    }

    private static string Lines(TextLayout layout)
    {
        var lines = new List<string>();
        var count = layout.LineCount;
        var text = layout.Letters.ToString();
        var top = float.NaN;
        for (var i = 0; i <= text.Length; i++)
        {
            var caret = layout.CaretAt(i);
            if (caret.Top != top) lines.Add("");
            top = caret.Top;
            if (i < text.Length && text[i] != '\n') lines[^1] += text[i];
        }
        lines.Count.ShouldBe(count);
        return string.Join('|', lines.Select(line => line.TrimEnd()));
    }
}
