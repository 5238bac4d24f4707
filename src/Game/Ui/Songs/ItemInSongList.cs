using Game.Config;
using Game.Kit;
using Stage.Nodes;

namespace Game.Ui.Songs;

/// <summary>A cell of a song list, whatever it shows.</summary>
public abstract class ItemInSongList : Part
{
    private Node? cacheTrans;

    public ItemSongType type { get; set; } = ItemSongType.SONG;

    /// <summary>Its height in the list.</summary>
    public float _size { get; set; } = 260;

    public Node GetCacheTrans() => cacheTrans ??= Node;

    /// <summary>Shows the reward of a level, where the cell has one.</summary>
    public virtual void InitDataForGift(int level) { }

    /// <summary>Follows a change of the theme.</summary>
    public virtual void UpdateTheme() { }

    protected override void Created() => cacheTrans = Node;
}
