using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Tweens;

namespace Stage.Ui;

/// <summary>One choice out of a list that opens when it is tapped.</summary>
public sealed class DropDown : Tappable
{
    private const int OverAll = 500;

    private IReadOnlyList<string> options = [];
    private int value;
    private Node? opened;

    public event Action<int>? Changed;

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            SetQuietly(this.value);
        }
    }

    /// <summary>The index of the chosen option.</summary>
    public int Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            SetQuietly(value);
            Changed?.Invoke(this.value);
        }
    }

    /// <summary>Shows the chosen option.</summary>
    public Label? Caption { get; set; }

    public TextStyle Style { get; set; } = new() { Size = 38, Rise = TextRise.Middle, Wrap = false };

    public Tint TextColour { get; set; } = Tint.White;

    public Tint ListColour { get; set; } = Tint.FromRgb(0x2f2a5c);

    public Tint ChosenColour { get; set; } = Tint.White.WithAlpha(0.14f);

    /// <summary>Lies over all but the list while it is open.</summary>
    public Tint ShadeColour { get; set; } = Tint.Black.WithAlpha(0.35f);

    public float Radius { get; set; } = 28;

    public float RowHeight { get; set; } = 96;

    /// <summary>Longer lists scroll.</summary>
    public int MostRows { get; set; } = 6;

    public bool IsOpen => opened is { IsDestroyed: false };

    /// <summary>Chooses an option without raising <see cref="Changed"/>.</summary>
    public void SetQuietly(int value)
    {
        this.value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
        ShowCaption();
    }

    public void Open()
    {
        if (IsOpen || options.Count == 0 || Box.Canvas?.Outermost is not { } canvas)
            return;
        // Over everything else, with a cover that closes it wherever a finger goes.
        var cover = new Node("Options", canvas.Node);
        opened = cover;
        Keyboard.Add(TakeKey);
        cover.Box().Fill().With<Canvas>(it => it.Order = canvas.Order + OverAll);
        cover.Add<Image>(shade => shade.Colour = ShadeColour);
        cover.Add<Button>(button => (button.GivesWay, button.Sound) = (false, "")).Clicked += Close;

        var panel = BuildPanel(cover);
        var group = panel.Node.Add<Group>(it => it.Alpha = 0);
        group.FadeTo(1, 0.12f).RealTime();
        panel.Node.LocalScale = new Vector2(1, 0.9f);
        panel.Node.ScaleTo(1, 0.16f).Ease(Ease.OutCubic).RealTime();
    }

    public void Close()
    {
        Keyboard.Remove(TakeKey);
        opened?.Destroy();
        opened = null;
    }

    protected override void Created() => ShowCaption();

    protected override void Tapped() => Open();

    protected override void Disabled()
    {
        Close();
        base.Disabled();
    }

    /// <summary>Escape closes the list, and nothing else.</summary>
    private bool TakeKey(KeyEvent happened)
    {
        if (happened.Key != Key.Escape) return false;
        if (happened.Phase == KeyPhase.Down) Close();
        return true;
    }

    private Box BuildPanel(Node cover)
    {
        var room = cover.Box().Area;
        var place = Rect.Between(Box.PointTo(cover.Box(), Box.Area.Min), Box.PointTo(cover.Box(), Box.Area.Max));
        var height = Math.Min(options.Count, MostRows) * RowHeight + Radius;
        const float gap = 12;
        // Below the control, or above it where there is more room.
        var below = place.Bottom - gap - height >= room.Bottom || place.Bottom - room.Bottom > room.Top - place.Top;

        var panel = cover.AddBox("List");
        panel.Pivot = below ? Anchor.Top : Anchor.Bottom;
        panel.Size = new Vector2(place.Width, height);
        panel.Position = new Vector2(place.Center.X, below ? place.Bottom - gap : place.Top + gap);
        panel.With<Image>(image => (image.Colour, image.Radius) = (ListColour, Radius));

        panel.AddBox("Rows").Fill(Radius / 2).With<RecyclingList>(list =>
        {
            list.Kind = new RowKind(RowHeight, BuildRow, ShowRow);
            list.Count = options.Count;
        }).JumpTo(value, RowHeight * (MostRows / 2));
        return panel;
    }

    private void BuildRow(Node row)
    {
        row.Box().With<Image>(image => image.Radius = Radius / 2);
        row.AddBox("Text").Fill(Radius / 2, 0, Radius / 2, 0).With<Label>(label =>
            (label.Style, label.Colour, label.Overflow) = (Style, TextColour, TextOverflow.Shorten));
        row.Add<OptionRow>();
        row.Add<Button>().Clicked += () => Choose(row.Get<OptionRow>()!.Index);
    }

    private void ShowRow(Node row, int index)
    {
        row.Get<OptionRow>()!.Index = index;
        row.Get<Image>()!.Colour = index == value ? ChosenColour : Tint.Clear;
        row.Find("Text")!.Get<Label>()!.Text = options[index];
    }

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    private void ShowCaption()
    {
        if (Caption != null)
            Caption.Text = value < options.Count ? options[value] : "";
    }

    private sealed class OptionRow : Component
    {
        public int Index { get; set; }
    }
}
