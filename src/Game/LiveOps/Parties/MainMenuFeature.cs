namespace Game.LiveOps;

/// <summary>How the main menu is dressed while the party lasts. What is empty stays as it is.</summary>
public sealed class MainMenuFeature : BaseFeature
{
    /// <summary>Shipped pictures or addresses: the sky behind the pages, and what hangs from the upper edge.</summary>
    [PreloadProperty(PropertyType.Image)] public string backgroundUrl = "", headerImageURL = "";

    /// <summary>Colours of the foot, of its chosen tab and of the others, such as "#7FB8FF".</summary>
    public string colorHexCode = "", colorButtonOnHexCode = "", colorButtonOffHexCode = "";

    /// <summary>A bundle of "moodchanges" whose first air drifts over the menu.</summary>
    public string sceneVfxBundle = "";
}
