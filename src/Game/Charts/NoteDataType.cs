namespace Game.Charts;

/// <summary>The kind of tile that a note becomes. Everything above <see cref="Big_Tile"/> is a red tile, which must not be touched.</summary>
public enum NoteDataType
{
    Single = 0,
    Multi = 1,
    Slash = 2,
    Shake = 3,
    Dual_Single = 4,
    Dual_Multi = 5,
    Hold = 6,
    Slide = 7,
    Dual_Slide = 8,
    Multi_Sfx = 9,
    Dual_Multi_Sfx = 10,
    Companion_Tile = 11,
    Big_Tile = 12,
    Red_Tile_Single = 13,
    Red_Tile_Multi = 14,
    Red_Tile_Dual_Single = 15,
    Red_Tile_Dual_Multi = 16,
}
