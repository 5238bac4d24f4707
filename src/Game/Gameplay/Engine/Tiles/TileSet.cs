using Game.Config;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>One look of the lanes: a template for every kind of tile, the tiles to start with and the mark of a wrong tap.</summary>
public sealed class TileSet
{
    public string name = "";
    public Sprite? icon;
    public List<TileBase> tiles = [];

    /// <summary>Short and long tiles take these in turn; without any they look as their templates do.</summary>
    public Sprite[] shortPictures = [], longPictures = [];
    public TileStart? tileStart;
    public TileStartCheckPoint? tileStartCheckPoint;
    public SpriteRenderer? tileLose;

    /// <summary>The light of a perfect hit, and of others.</summary>
    public Tint hitLight = Tint.FromRgb(0x62E0FF), otherLight = Tint.FromRgb(0xB9A6FF);
    public SelectionThemeV2Data? selectionThemeV2Data;
}
