using Game.Config;

namespace Game.Profile;

// What a mission asks for, in words.
public partial class Quest
{
    private const string Colour = "<color=#ffc84a>{0}</color>";

    /// <param name="colorNumber">The number stands out from the words.</param>
    public string GetName(bool colorNumber)
    {
        if (questType == QuestType.INVALID) return "";
        var key = "Quest." + questType;
        var text = Localization.Get(requirement == 1 && Localization.Has(key + ".One") ? key + ".One" : key);
        if (colorNumber || questType == QuestType.HaveSongsInArtistAlbum) text = text.Replace("{0}", Colour);
        return string.Format(text, questType switch
        {
            QuestType.HaveSongsInArtistAlbum => ConfigManager.Instance.configArtistDiscovery?.GetArtistById(valueForQuest)?.name ?? "",
            QuestType.Reach3Stars or QuestType.Reach3Crowns => TargetSong()?.songName ?? "",
            _ => requirement.ToString("N0"),
        });
    }

    public string GetDescription() => questType switch
    {
        QuestType.INVALID => "",
        QuestType.Wishlist when ABTestManager.Instance.IsPlaylistEnabled => Localization.Get("Quest.Desc.Wishlist2"),
        _ => Localization.Get("Quest.Desc." + questType),
    };

    private ConfigSongDataItem? TargetSong() =>
        int.TryParse(valueForQuest, out var id) ? ConfigManager.Instance.configSongData?.GetSongDataItemById(id) : null;
}
