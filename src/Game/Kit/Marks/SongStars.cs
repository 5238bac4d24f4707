using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Three stars, or crowns once there are any.</summary>
public sealed class SongStars : Part
{
    private readonly Image[] marks = new Image[3];

    protected internal override Vector2 NaturalSize => new(176, 56);

    protected internal override void Lay()
    {
        for (var i = 0; i < marks.Length; i++)
        {
            var mark = Box.AddBox("Mark");
            mark.SetAnchors(new Vector2(i / 3f, 0), new Vector2((i + 1) / 3f, 1));
            mark.SetOffsets(Vector2.Zero, Vector2.Zero);
            marks[i] = mark.AddArt("stars/star-off");
            marks[i].PreserveAspect = true;
        }
    }

    public SongStars Show(int stars, int crowns = 0)
    {
        var (count, art) = crowns > 0 ? (crowns, "stars/crown") : (stars, "stars/star");
        for (var i = 0; i < marks.Length; i++) marks[i].Sprite = Art.Sprite(i < count ? art : art + "-off");
        return this;
    }

    /// <summary>In another height, with the marks as wide.</summary>
    public SongStars High(float height)
    {
        Box.Size = new Vector2(3 * height + 8, height);
        return this;
    }
}
