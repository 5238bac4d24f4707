using System.Numerics;
using Game.Charts;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A short tile whose set brings its own effects.</summary>
public sealed class TileShortCustom : TileShort
{
    public List<ObjectEffectTile> effectObjects = [];

    /// <summary>Pictures that are as large as the main one.</summary>
    public List<SpriteRenderer> resizeWithMainSprite = [];

    /// <summary>A hit tile can still be made out.</summary>
    public bool isSetalphaTile;

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        foreach (var effect in effectObjects) effect.Setup(CurrentCamera?.Node);
        foreach (var picture in resizeWithMainSprite) picture.Fit(sizeX, scaleTileY * sizeY);
    }

    public override void DoHitEffect(Vector2 position)
    {
        var place = Node.Position;
        foreach (var effect in effectObjects) effect.Hit(place with { Y = place.Y + 0.5f * tileSizeX });
        if (!isSetalphaTile || sprite == null) return;
        sprite.IsOn = true;
        sprite.Alpha = 0.25f;
    }
}
