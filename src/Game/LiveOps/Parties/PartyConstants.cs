namespace Game.LiveOps;

/// <summary>What party files call the kinds of their features.</summary>
public static class PartyConstants
{
    public const string TypeAP = "Ap", TypeSOTD = "Sotd", TypeAlbum = "Discover_album", TypeCrossPromo = "CrossPromo", TypeSfx = "Sfx";

    /// <summary>Kinds that this game knows and leaves as they are: its menu and results stay its own.</summary>
    public const string TypeMainMenu = "Main_menu", TypeResult = "Result", TypeLoading = "Loading";
}
