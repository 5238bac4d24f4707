using Stage.Nodes;

namespace Game.Gameplay.Scene;

// The tiles that a theme brings of its own.
public partial class ThemeController
{
    /// <summary>Tile templates: the plain one first, then styled ones.</summary>
    public List<Component> notes = [];

    public bool isHaveStyleNote() => notes.Count > 1;
}
