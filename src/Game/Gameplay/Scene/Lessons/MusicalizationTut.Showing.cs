using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.Scene;

// Shows the right touch on the tiles where the run was lost.
public partial class MusicalizationTut
{
    private const int SlidePointer = 0, CompanionHands = 1, BigPointer = 2;

    // How far below the missed tile's upper edge, when it stands on the line, the hands point.
    private const float BigDrop = 5.3f, CompanionDrop = 4.65f, BigShift = 1.6f;

    // The hands of a companion lean towards each other, with their labels above.
    private const float Lean = 6.75f, OuterShift = 0.725f, InnerShift = 0.425f, LabelRise = 2.25f, OuterLabel = 0.7f, InnerLabel = 0.42f;

    /// <summary>Notes of the companion itself are numbered from here, by their lane.</summary>
    private const int FirstCompanion = 96;

    private static GamePlayCore Engine => GamePlayCore.Instance;

    public void ShowActionTut(int tut, Action? cb)
    {
        Open(cb, 0);
        textObj.IsOn = true;
        var tile = Engine.lastDieTile;
        switch (tut)
        {
            case 1:
                instructionTxt.Text = Localization.Get("1125");
                if (tile is SlideTile slide) MoveAlong(slide);
                break;
            case 2:
                instructionTxt.Text = Localization.Get("1124");
                if (tile != null) PlaceHands(tile);
                break;
            case 3:
                instructionTxt.Text = Localization.Get("1126");
                tutActions[BigPointer].Position = new Vector3((Engine.left?.Position.X ?? 0) + 2 * Engine.tileSizeX + BigShift, HeightOf(tile, BigDrop), 0);
                tutActions[BigPointer].IsOn = true;
                break;
        }
        autoCloseCor = Run(AllowClosing(DemonstrationSeconds, showsIt: false));
    }

    private static float HeightOf(TileBase? tile, float drop) =>
        (Engine.perfectLine?.Position.Y ?? 0) + (tile?.GetSizeRender().Y ?? 0) / 2 - drop;

    private void MoveAlong(SlideTile slide)
    {
        var last = slide.GetLastArrowOfFirstSegIdx();
        if (slide.firstArrow == null || slide.arrows.Count == 0) return;
        var start = slide.firstArrow.Node.Position with { Z = 0 };
        var end = slide.arrows[Math.Min(last, slide.arrows.Count - 1)].Node.Position with { Z = 0 };
        var pointer = tutActions[SlidePointer];
        pointer.Position = start;
        moveSlide?.Stop();
        moveSlide = new Sequence(pointer);
        moveSlide.Call(() => pointer.IsOn = true).Interval(0.25f)
            .Then(pointer.MoveTo(end, 1.25f).Ease(Ease.InOutSine)).Interval(1.25f)
            .Call(() => (pointer.IsOn, pointer.Position) = (false, start))
            .RealTime().Loop();
    }

    private void PlaceHands(TileBase tile)
    {
        var group = tutActions[CompanionHands];
        Node a = group.Children[0], labelA = group.Children[1], b = group.Children[2], labelB = group.Children[3];
        if ((tile.noteData?.nodeID ?? 0) < FirstCompanion)
        {
            b.Position = At(tile.lane, tile);
            var other = Engine.activeTiles.Find(it => it != tile && it.Node.Position.Y >= tile.Node.Position.Y);
            if (other != null) a.Position = At(other.lane, other);
        }
        else
        {
            a.Position = At(tile.lane, tile);
            b.Position = At(tile.lane <= 1 ? 3 : 0, tile);
        }

        // The hand on the right is a right hand.
        var side = b.Position.X > a.Position.X ? 1 : -1;
        (b.LocalScale, a.LocalScale) = (new Vector2(side, 1), new Vector2(-side, 1));
        b.LocalAngle = Lean * side;
        a.LocalAngle = 0;
        b.Position += new Vector3(side * OuterShift, 0, 0);
        a.Position -= new Vector3(side * InnerShift, 0, 0);
        labelB.Position = new Vector3(b.Position.X - side * OuterLabel, b.Position.Y + LabelRise, 0);
        labelA.Position = new Vector3(a.Position.X + side * InnerLabel, a.Position.Y + LabelRise, 0);
        group.IsOn = true;

        static Vector3 At(int lane, TileBase tile) => new(Engine.GetLaneX(lane), HeightOf(tile, CompanionDrop), 0);
    }
}
