using System.Numerics;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Two to four views of the same thing, of which one shows.</summary>
public sealed class Segments : Part
{
    private const float Inset = 8;

    private readonly List<Label> names = [];
    private Box thumb = null!;
    private Action<int>? changed;

    public int Chosen { get; private set; }

    protected internal override Vector2 NaturalSize => new(1000, 88);

    protected internal override void Lay()
    {
        Box.AddArt("ui/field");
        thumb = Box.AddBox("Thumb");
        thumb.AddArt("ui/card-selected");
    }

    public Segments Show(Action<int> choose, params ReadOnlySpan<Words> words)
    {
        changed = choose;
        for (var i = 0; i < words.Length; i++)
        {
            var index = i;
            var place = Box.AddBox("Segment" + i);
            place.SetAnchors(new Vector2((float)i / words.Length, 0), new Vector2((i + 1f) / words.Length, 1));
            place.SetOffsets(Vector2.Zero, Vector2.Zero);
            place.With<Image>(static area => area.Colour = Tint.Clear);
            place.Node.Add<Button>(static button => (button.GivesWay, button.Reach) = (false, Space.ReachOf(88))).OnClick(() => Choose(index));
            names.Add(place.AddBox("Name").Fill(12, 0, 12, 0).AddLine(words[i], TypeScale.Small.Centred().Bold(), Palette.QuietText));
        }
        Mark(0);
        return this;
    }

    public void Choose(int index)
    {
        if (index == Chosen) return;
        Mark(index);
        changed?.Invoke(index);
    }

    /// <summary>Moves the thumb there without a call.</summary>
    public void Mark(int index)
    {
        var (from, to) = (Chosen, index);
        Chosen = index;
        for (var i = 0; i < names.Count; i++) names[i].Colour = i == index ? Palette.Text : Palette.QuietText;
        Tween.Stop(thumb);
        if (!IsLive || from == to)
        {
            Place(to, to + 1);
            return;
        }
        // The side ahead leaves first, and the other follows.
        Tween.Number(0, 1, Motions.MoveSeconds, part =>
        {
            var (ahead, behind) = (Ease.OutCubic.At(part), Ease.InOutCubic.At(part));
            var (left, right) = to > from ? (behind, ahead) : (ahead, behind);
            Place(float.Lerp(from, to, left), float.Lerp(from, to, right) + 1);
        }, thumb).Ease(Ease.Linear).RealTime();
    }

    private void Place(float from, float to)
    {
        thumb.SetAnchors(new Vector2(from / names.Count, 0), new Vector2(to / names.Count, 1));
        thumb.SetOffsets(new Vector2(Inset), new Vector2(-Inset));
    }
}
