using System.Numerics;
using Game.Charts;
using Game.Gameplay.Engine;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>A short tile that gives way to an effect when it is hit.</summary>
public class TileShortBoy : TileShort
{
    public ObjectEffectTile TapVFX = new();

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        TapVFX.Setup(CurrentCamera?.Node);
    }

    public override void DoHitEffect(Vector2 position)
    {
        base.DoHitEffect(position);
        if (sprite != null) sprite.Alpha = 0;
        TapVFX.Hit(Node.Position + new Vector3(0, tileSizeX / 2, 0));
    }
}
