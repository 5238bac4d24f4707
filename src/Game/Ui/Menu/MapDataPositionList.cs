namespace Game.Ui.Menu;

/// <summary>The pages of the home song map, from left to right.</summary>
public partial class MapDataPositionList
{
    public List<MapDataPosition> maps = [];
}
