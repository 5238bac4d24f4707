namespace Game.Config;

/// <summary>A song slot of a map page, placed by fractions of the page's size from its anchor point.</summary>
public class MapItemPosition
{
    public int id;
    public string name = "";
    public float x;
    public float y;
}
