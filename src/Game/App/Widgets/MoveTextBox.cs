using Game.Config;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>
/// A text that runs sideways through its box when it is too long, followed by a copy of itself. Two of them can be
/// partners: then they wait for each other after each round.
/// </summary>
public sealed class MoveTextBox : Component
{
    private Label? textB;
    private float withText = -1;
    private bool isRun;
    private double pausedUntil = double.NaN;

    public Label? textA { get; set; }

    /// <summary>The gap between the text and its copy.</summary>
    public float offset { get; set; } = 50;

    /// <summary>Seconds between two rounds of partners; 0 for the usual time.</summary>
    public float timeDelayRunText { get; set; }

    public MoveTextBox? partner { get; set; }

    public bool isLongChar { get; private set; }

    /// <summary>Pixels a second; below 0 to the left.</summary>
    public float speed { get; private set; }

    public string text
    {
        get => Text.Text;
        set => Text.Text = value;
    }

    public Tint color
    {
        set => Text.Colour = value;
    }

    private Label Text => textA ??= Node.AddBox("Text").With<Label>(label => label.Style = new TextStyle { Wrap = false, Rise = TextRise.Middle });

    /// <summary>Both are too long, so that they run together.</summary>
    private bool HasRunningPartner => isLongChar && partner is { isLongChar: true };

    protected override void Started()
    {
        Node.GetOrAdd<Mask>();
        var set = ConfigManager.Instance.configsFrb?.defaultConfig ?? new DefaultConfig();
        speed = set.speedMoveText;
        if (timeDelayRunText == 0)
            timeDelayRunText = set.timeDelayRunText;
        Lay();
    }

    protected override void Update()
    {
        if (withText != Text.PreferredSize.X || textB?.Text != Text.Text)
            Lay();
        if (!isRun)
        {
            WaitForPartner();
            return;
        }

        var step = speed * Time.Delta;
        Move(Text, step);
        Move(textB!, step);
        if (textB!.Box.Position.X > 0)
            return;
        isRun = !HasRunningPartner;
        Place();
    }

    protected override void Disabled() => pausedUntil = double.NaN;

    private void WaitForPartner()
    {
        if (!HasRunningPartner || partner!.isRun && double.IsNaN(pausedUntil))
            return;
        if (double.IsNaN(pausedUntil))
            pausedUntil = Time.Now + timeDelayRunText;
        if (Time.Now < pausedUntil)
            return;
        pausedUntil = double.NaN;
        isRun = true;
    }

    private void Lay()
    {
        textB ??= Node.AddBox("Text again").With<Label>();
        (textB.Text, textB.Style, textB.Colour) = (Text.Text, Text.Style, Text.Colour);
        withText = Text.PreferredSize.X;
        isRun = isLongChar = withText > this.Box().Width;
        textB.Node.IsOn = isLongChar;
        pausedUntil = double.NaN;
        Place();
    }

    private void Place()
    {
        foreach (var (label, x) in ((Label, float)[])[(Text, 0), (textB!, withText + offset)])
            label.Box.Place(Anchor.Left, x, 0, Math.Max(withText, 1), this.Box().Height);
        textB!.Colour = Text.Colour;
    }

    /// <summary>In steps of a fifth of a pixel: finer ones make the letters shimmer.</summary>
    private static void Move(Label label, float step) => label.Box.Position = label.Box.Position with { X = Snap(label.Box.Position.X + step) };

    internal static float Snap(float value)
    {
        var tenths = MathF.Round(value * 10, MidpointRounding.AwayFromZero);
        return tenths % 2 == 0 ? value : (tenths + 1) / 10;
    }
}
