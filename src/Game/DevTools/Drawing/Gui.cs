using Game.Kit;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>
/// Draws tools in immediate mode: in each pass a panel says what stands there, and hears what was done with it.
/// <code>if (gui.Button("Coins")) ConsoleCommands.ExecuteCommand("coin 5000");</code>
/// </summary>
/// <remarks>A pass follows each touch and each key, and comes now and then for what changes by itself.</remarks>
public sealed class Gui : Component
{
    private const double RefreshSeconds = 0.5;

    private static readonly TextStyle plain = TypeScale.Small with { Rich = false }, heading = TypeScale.Text.Bold() with { Rich = false };

    private ScrollView scroll = null!;
    private GuiGroup body = null!, foot = null!, place = null!;
    private GuiGroup? line;
    private Action<Gui>? panel;
    private double drawnAt;
    private float footHeight, nextShare = 1;
    private int columns = 1;
    private bool isDue = true, goesToEnd, focusesNext;

    /// <summary>What stands here. Another panel begins at its top, with controls of its own.</summary>
    public Action<Gui>? Panel
    {
        get => panel;
        set
        {
            panel = value;
            Clear();
            Redraw();
        }
    }

    /// <summary>Off, what follows in this pass cannot be used.</summary>
    public bool Enabling { get; set; } = true;

    /// <summary>The colour of texts that name none.</summary>
    public Tint Colour { get; set; } = Palette.Text;

    /// <summary>Another pass comes with the next frame.</summary>
    public void Redraw() => isDue = true;

    /// <summary>Lets what follows share lines, so many a line.</summary>
    public void Columns(int count)
    {
        EndLine();
        columns = count;
    }

    /// <summary>The next field takes what is typed, without a tap on it first.</summary>
    public void Focus() => focusesNext = true;

    /// <summary>What comes next takes the room of several in its line.</summary>
    public Gui Wide(float share)
    {
        nextShare = share;
        return this;
    }

    /// <summary>What follows stays in sight below what scrolls.</summary>
    public void Foot()
    {
        Columns(1);
        place = foot;
    }

    public void GoToTop() => scroll.JumpTo(default);

    /// <summary>Shows the last of what scrolls.</summary>
    public void GoToEnd() => goesToEnd = true;

    public void Heading(string text)
    {
        Columns(1);
        Take<GuiGap>("");
        Take<GuiText>("heading").Show(text, heading, Palette.Aqua);
    }

    /// <param name="isRich">Tags such as &lt;b&gt; count.</param>
    public void Text(string text, Tint? colour = null, bool isRich = false) =>
        Take<GuiText>("").Show(text, isRich ? TypeScale.Small : plain, colour ?? Colour);

    /// <returns>Whether it was pressed.</returns>
    public bool Button(string text, bool isLit = false)
    {
        var button = Take<GuiButton>("");
        // Where buttons came or went since the press, this may be another one by now.
        var happened = button.TakeEvent() && button.Text == text;
        button.Show(text, isLit, Enabling);
        return happened;
    }

    /// <returns>Whether it was switched.</returns>
    public bool Toggle(string text, ref bool isOn)
    {
        var toggle = Take<GuiSwitch>(text);
        var happened = toggle.TakeEvent();
        if (happened) isOn = toggle.Value;
        toggle.Show(text, isOn, Enabling);
        return happened;
    }

    /// <param name="name">Stands in the field while it is empty.</param>
    /// <param name="lines">More than one take several, and Enter begins the next.</param>
    public GuiTyping Field(string name, ref string text, int lines = 1)
    {
        var field = Take<GuiField>(name);
        var typing = field.TakeTyping();
        if (typing != GuiTyping.None) text = field.Text;
        field.Show(text, name, lines, Enabling, focusesNext);
        focusesNext = false;
        return typing;
    }

    /// <returns>Whether it was moved.</returns>
    public bool Slider(string name, ref float value, float min, float max)
    {
        var slider = Take<GuiSlider>(name);
        var happened = slider.TakeEvent();
        if (happened) value = MathF.Round(slider.Value, 2);
        slider.Show(name, value, min, max);
        return happened;
    }

    /// <returns>Whether another one was chosen.</returns>
    public bool Choice(string name, ref int index, IReadOnlyList<string> options)
    {
        var choice = Take<GuiChoice>(name);
        var happened = choice.TakeEvent();
        if (happened) index = choice.Value;
        choice.Show(index, options, Enabling);
        return happened;
    }

    /// <summary>Runs a pass now.</summary>
    public void Draw()
    {
        (isDue, drawnAt) = (false, Time.RealNow);
        (columns, Enabling, Colour) = (1, true, Palette.Text);
        foot.Start(isLine: false);
        place = body.Start(isLine: false);
        try
        {
            panel?.Invoke(this);
        }
        finally
        {
            EndLine();
            body.End();
            foot.End();
        }
    }

    protected override void Created()
    {
        var box = Node.Box();
        scroll = box.AddBox("Scroll").Fill().With<ScrollView>();
        body = new GuiGroup();
        body.Begin(this, "", scroll.Content);
        scroll.Content.With<VerticalLayout>(static lines => (lines.Width, lines.Padding) = (LayoutSize.Fill, new Border(0, 24, 0, 0)));
        scroll.Content.With<FitToContent>();
        foot = new GuiGroup();
        foot.Begin(this, "", box);
        foot.Box.FillBottom(0);
        Clear();
    }

    protected override void Enabled() => Redraw();

    protected override void Update()
    {
        if (goesToEnd && !isDue)
        {
            // What the last pass added has its place by now.
            goesToEnd = false;
            scroll.JumpTo(scroll.End);
        }
        if (isDue || Time.RealNow - drawnAt > RefreshSeconds) Draw();
    }

    protected override void LateUpdate()
    {
        if (foot.Box.Height == footHeight) return;
        footHeight = foot.Box.Height;
        scroll.Box.Fill(0, footHeight > 0 ? footHeight + 12 : 0, 0, 0);
    }

    private T Take<T>(string key) where T : GuiControl, new()
    {
        if (columns == 1) return place.Take<T>(key);
        if (line == null || line.Count == columns)
        {
            EndLine();
            line = place.Take<GuiGroup>("line").Start(isLine: true);
        }
        var share = nextShare;
        nextShare = 1;
        return line.Take<T>(key, share);
    }

    /// <summary>A line that is not full keeps its gaps, so that columns stand below each other.</summary>
    private void EndLine()
    {
        while (line != null && line.Count < columns) line.Take<GuiText>("gap").Show("", plain, Colour);
        line?.End();
        line = null;
    }

    private void Clear()
    {
        if (body == null) return;
        body.Start(isLine: false).End();
        foot.Start(isLine: false).End();
        scroll.JumpTo(default);
    }
}
