namespace Game.LiveOps;

/// <summary>What party files call the kinds of their features.</summary>
public static class PartyConstants
{
    public const string TypeAP = "Ap", TypeSOTD = "Sotd", TypeAlbum = "Discover_album", TypeCrossPromo = "CrossPromo", TypeSfx = "Sfx";
    public const string TypeMainMenu = "Main_menu", TypeResult = "Result", TypeLoading = "Loading";
}
