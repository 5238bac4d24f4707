namespace Game.Config;

/// <summary>A picture that a kid profile may show.</summary>
[TableRow]
public class ConfigKidModeAvatarModel
{
    public int id;
    public string name = "";
    public int position;
    public string square_cover = "";
}
