using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>What a player said, for a bubble to lie around: words that wrap, or the faces they chose.</summary>
public sealed class SaidLine : Component
{
    private const float Gap = 8;

    private readonly Image[] faces = new Image[ChatFaces.MostInOneLine];
    private Label words = null!;
    private float faceSide;
    private int count;

    public static SaidLine Build(Box place, TextStyle style, Tint colour, float faceSide) => place.With<SaidLine>(line =>
    {
        line.faceSide = faceSide;
        line.words = place.AddBox("Words").Fill().AddLabel("", style with { Rich = false }, colour);
        line.words.Overflow = TextOverflow.Shorten;
        for (var i = 0; i < line.faces.Length; i++) line.faces[i] = place.AddBox("Face").AddArt(ChatFaces.ArtOf(1));
    });

    public void Say(string content)
    {
        var shown = ChatFaces.Read(content);
        count = shown.Count;
        words.Text = count == 0 ? content : "";
        for (var i = 0; i < faces.Length; i++)
        {
            faces[i].Node.IsOn = i < count;
            if (i >= count) continue;
            faces[i].Sprite = Art.Sprite(ChatFaces.ArtOf(shown[i]));
            faces[i].Box.PlaceMiddle(Anchor.Middle, (i - (count - 1) / 2f) * (faceSide + Gap), 0, faceSide, faceSide);
        }
    }

    public Vector2 SizeWithin(float mostWidth)
    {
        if (count > 0) return new Vector2(count * (faceSide + Gap) - Gap, faceSide);
        var width = Math.Min(MathF.Ceiling(words.PreferredSize.X) + 2, mostWidth);
        return new Vector2(width, words.PreferredHeight(width));
    }
}
