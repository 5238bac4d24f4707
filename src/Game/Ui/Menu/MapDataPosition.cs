namespace Game.Ui.Menu;

/// <summary>One page of the home song map: its song slots, and the stars at which it opens.</summary>
public class MapDataPosition
{
    public int id;
    public string mapName = "";
    public int amountStarUnlock;
    public List<MapItemPosition> items = [];
}
