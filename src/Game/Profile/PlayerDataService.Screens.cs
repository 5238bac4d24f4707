using Game.Online;
using Stage.Drawing;

namespace Game.Profile;

// What screens keep here from one opening to the next; the service only holds it.
public partial class PlayerDataService
{
    public Sprite? CurrentAvatarSprite;
    public float timeSinceLoginBM;

    /// <summary>The player whose profile is open in the battle lobby.</summary>
    public ServerPlayerView? CurrentBattleUser;

    public string CurrentRoomBattlePass = "";
    public (float x, float y) PosHomeTab;
    public float BigScrollY = -99999;

    /// <summary>What the open search of the discovery screen looks for; null when it is closed.</summary>
    public string? SearchText;

    public (float x, float y) PosSearch;
    public int Suggestion;
    public string DiscoverySection = "";
    public bool initDiscovery;

    /// <summary>The open song list of the discovery screen.</summary>
    public object? BackupSong;

    /// <summary>The open grid of the discovery screen.</summary>
    public object? BackupGrid;

    /// <summary>The suggestion pages under the current one.</summary>
    public Stack<object> BackUpStack = [];
}
