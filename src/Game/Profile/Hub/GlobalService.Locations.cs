using System.Text;
using Game.Config;

namespace Game.Profile;

// Where in the game a song was started, as analytics write it.
public partial class GlobalService
{
    private readonly Stack<string> suggestStack = [];
    private DiscoveryCateModel? disModel;
    private string subCatName = "";
    private int subPos;

    /// <summary>The player asked for all songs of the discovery category.</summary>
    public bool discoverySeeAllClicked;

    public string detailedSongLocation = "";
    public string createPlaylistLocation = "";

    public void SetDiscoverySubLoc(DiscoveryCateModel? category, string name, int position) => (disModel, subCatName, subPos) = (category, name, position);

    public void ResetDiscoveryCache()
    {
        discoverySeeAllClicked = false;
        SetDiscoverySubLoc(null, "", 0);
        suggestStack.Clear();
        MessageBus.Annouce(MessageBusType.ClosePlaylist);
    }

    public bool IsShowingDiscoveryList() =>
        subPos > 0 || PlayerDataService.Instance is { BackupSong: not null } or { BackupGrid: not null } or { BackUpStack.Count: > 0 };

    public void AddSuggestionItem(string name, int position) => suggestStack.Push(Place(position, name));

    public void RemoveSuggestionItem() => suggestStack.TryPop(out _);

    /// <summary>The location of a song at that place of a list; empty when there is none to tell.</summary>
    public string GetDetailSongLoc(int tempPos, string location)
    {
        if (isInRewardScreen) return $"is_reward_screen.{tempPos}";
        if (ScreenInFront.Scene == Scenes.ResultUI) return $"result.{tempPos}";
        return ConfigManager.Instance.CurrentSceneType switch
        {
            MergeSceneType.SEARCH or MergeSceneType.DISCOVERY => DiscoveryLocation(tempPos),
            MergeSceneType.ONLINE => BattleRoom?.Invoke() switch
            {
                null => "",
                { type: 2 } => "battle_mode.(1)quick_match.(0)_random.0",
                { isOwn: false } => "battle_mode.(2)custom_match.(0)_na.0",
                _ when tempPos == -1 => "battle_mode.(2)custom_match.(0)_random.0",
                _ => $"battle_mode.(2)custom_match.{tempPos}",
            },
            MergeSceneType.HOME => $"home.{tempPos}",
            _ => string.IsNullOrEmpty(location) ? "" : $"{location}.{tempPos}",
        };
    }

    private string DiscoveryLocation(int tempPos)
    {
        if (disModel == null) return "";

        var text = new StringBuilder("discovery.", 50).Append(Place(disModel.pos, disModel.name));
        if (discoverySeeAllClicked) text.Append("(0)see_all.");
        if (!string.IsNullOrEmpty(subCatName))
        {
            text.Append(Place(subPos, subCatName));
            if (suggestStack.Count >= 2) text.Append("(0)_multi_suggested.");
            if (suggestStack.TryPeek(out var suggested)) text.Append(suggested);
        }
        return text.Append(tempPos).ToString();
    }

    private static string Place(int position, string name) => $"({position}){name.ToLowerInvariant().Replace(' ', '_')}.";
}
