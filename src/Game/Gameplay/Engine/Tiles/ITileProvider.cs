using Game.Charts;
using Stage.Drawing;

namespace Game.Gameplay.Engine;

/// <summary>Lends out tiles and takes them back.</summary>
public interface ITileProvider
{
    void SetTilePrefabs(List<TileBase>? templates);

    /// <summary>The tiles that a note needs, none for a kind that has no tile.</summary>
    /// <param name="count">How many notes of the chart they play.</param>
    IReadOnlyList<TileBase> GetTile(NoteData note, out int count);

    void ReuseTile(TileBase tile);

    IReadOnlyList<TileBase> GetTileByType(NoteDataType type, out int count);

    /// <summary>Another look for a long tile, or none to keep its own.</summary>
    Sprite? GetLongSpriteRand();

    /// <summary>Plays with the tiles of this set from now on.</summary>
    void Use(TileSet tileSet);

    /// <inheritdoc cref="GetLongSpriteRand"/>
    Sprite? GetShortSpriteRand();

    /// <summary>Makes as many tiles as a song needs at once, so that none is made while it plays.</summary>
    /// <param name="most">How many notes are on the lanes together.</param>
    void Prepare(IReadOnlyList<NoteData> notes, int most);

    /// <summary>The light of a perfect hit.</summary>
    Tint HitLight { get; }

    /// <summary>The light of any other hit.</summary>
    Tint OtherLight { get; }
}
