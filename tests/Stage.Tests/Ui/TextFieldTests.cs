using Stage.Device;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Stage.Tests.Ui;

public sealed class TextFieldTests : IDisposable
{
    private readonly TouchStage stage = new(0.1f);
    private readonly List<string> told = [];
    private readonly TextField field;

    public TextFieldTests()
    {
        field = stage.Canvas.Box.AddBox("Name").Place(Anchor.Middle, 0, 0, 400, 100).With<TextField>();
        field.Changed += text => told.Add(text);
        stage.Frames();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Writes_where_the_caret_is_and_deletes_whole_letters()
    {
        stage.Tap("Name");
        Keyboard.WantsText.ShouldBeTrue();
        stage.Type("Ann👩‍👩‍👧é");
        stage.Type(Key.Left);
        stage.Type(Key.Backspace);
        stage.Type("a");
        field.Text.ShouldBe("Annaé");

        stage.Type(Key.A, KeyModifiers.Command);
        stage.Type(Key.X, KeyModifiers.Command);
        (field.Text, Clipboard.Text).ShouldBe(("", "Annaé"));
        stage.Type(Key.V, KeyModifiers.Command);
        field.SetQuietly("quiet");
        told.Last().ShouldBe("Annaé");

        stage.Type(Key.Enter);
        (field.IsFocused, Keyboard.WantsText).ShouldBe((false, false));
    }

    [Theory]
    [InlineData(TextInput.Line, 5, "a\nbcdefg", "abcde")]
    [InlineData(TextInput.Lines, 0, "a\r\nb", "a\nb")]
    [InlineData(TextInput.Digits, 0, "1a2 3٤", "123")]
    [InlineData(TextInput.Line, 3, "ab👍", "ab")]
    [InlineData(TextInput.Password, 0, "secret", "secret")]
    public void Takes_only_what_it_may(TextInput input, int most, string typed, string taken)
    {
        (field.Input, field.MaxLength, field.Placeholder) = (input, most, "Write your name here");
        stage.Frames();
        stage.Tap("Name");
        stage.Type(typed);
        field.Text.ShouldBe(taken);
    }

    [Fact]
    public void A_press_elsewhere_ends_the_writing()
    {
        stage.Tap("Name");
        stage.Tap(new System.Numerics.Vector2(10, 10));
        field.IsFocused.ShouldBeFalse();
        stage.Type("lost");
        field.Text.ShouldBe("");
    }
}
