using System.Globalization;

namespace Game.Config;

/// <summary>A song pack, or album: a named group of catalogue songs that opens as a whole.</summary>
[TableRow]
public class ConfigSongPackItem
{
    /// <summary>The pack that shows the player's favourites; its songs do not come from the table.</summary>
    public const int FavouritesPack = 10000;

    public int id;
    public int position;
    public string albumName = "";
    public string description = "";
    public string backgroundUrl = "";
    public string popularTag = "";
    public int priceDiamond = 15;
    public string eventName = "";
    public string str_songID = "";
    public string str_typeP = "";
    public float trialTime;
    public string group_pack = "";
    [Empty(3f)] public float countDownTime;
    public int priceET;
    public string coverimage = "";
    public string trialimage = "";
    public string backgroundUrlspecial = "";
    public string country = "";
    public string str_promoteSongIds = "";
    public string trovePlaylistId = "";

    /// <summary>The pack's own copies of its songs; none before they are first built from the catalogue.</summary>
    [NotColumn] public List<ConfigSongDataItem>? ChildSongItems;

    [NotColumn] public bool state;
    [NotColumn] public bool isSale;
    [NotColumn] public string party_id = "";

    private List<string>? songIDs;
    private List<string>? promoteSongIds;
    private List<string>? listCountrySupport;
    private TypesPack? typeP;

    public string ShownName => Localization.NameOf("Pack", albumName);

    public string ShownDescription => Localization.NameOf("Pack", description);

    public List<string> SongIDs => songIDs ??= TextList.Texts(str_songID);

    /// <summary>Those of its songs that the catalogue in force has, as they stand there.</summary>
    public IEnumerable<ConfigSongDataItem> KnownSongs => SongIDs.Select(InCatalogue).OfType<ConfigSongDataItem>();

    public List<string> PromoteSongIds => promoteSongIds ??= TextList.Texts(str_promoteSongIds);

    public List<string> ListCountrySupport => listCountrySupport ??= [.. country.Split(';')];

    public TypesPack TypeP => typeP ??= AbTestModel.ToEnum(str_typeP, TypesPack.NONE);

    /// <summary>The pack's playlist at the content service; the other backend keeps it under another id.</summary>
    public string TrovePlaylistId
    {
        get
        {
            var map = ConfigManager.Instance.configsFrb?.trove_playlist_map;
            if (string.IsNullOrWhiteSpace(trovePlaylistId) || string.IsNullOrWhiteSpace(map) || !ABTestManager.Instance.ABTestVDK.enable) return trovePlaylistId;
            return JsonMapper.ReadOr(map, static () => new Dictionary<string, string>()).GetValueOrDefault(trovePlaylistId, trovePlaylistId);
        }
    }

    public bool checkPackIsPopular() => popularTag.Contains("popular");

    public bool IsMatchID(string? id) => !string.IsNullOrEmpty(id) && (id == TrovePlaylistId || id == this.id.ToString());

    /// <summary>Builds the songs anew from the catalogue in force; ids it does not know leave the pack.</summary>
    public void RefreshSongDataItems()
    {
        ChildSongItems ??= [];
        ChildSongItems.Clear();
        var known = new List<string>(SongIDs.Count);
        foreach (var text in SongIDs)
        {
            if (InCatalogue(text) is not { } song) continue;
            song.fakePackid = id;
            var copy = song.Clone();
            copy.packid = id;
            ChildSongItems.Add(copy);
            known.Add(text);
        }
        songIDs = known;
    }

    /// <summary>Where a song stands in the pack, by either of its ids; -1 when it is not there.</summary>
    public int FindSongIndex(string? songId)
    {
        if (string.IsNullOrEmpty(songId)) return -1;
        var number = int.TryParse(songId, NumberStyles.None, CultureInfo.InvariantCulture, out var parsed) ? parsed : -1;
        var index = ChildSongItems?.FindIndex(song => song.troveID == songId || song.id == number) ?? -1;
        return index >= 0 ? index : SongIDs.IndexOf(songId);
    }

    public ConfigSongDataItem? GetSongChildByIndex(int index)
    {
        if (ChildSongItems == null && id != FavouritesPack) ChildSongItems = [.. KnownSongs];
        return ChildSongItems?.ElementAtOrDefault(index);
    }

    /// <summary>Forgets the ids of songs that the catalogue does not have.</summary>
    public void ValidateSongIDs()
    {
        if (id == FavouritesPack || SongIDs.RemoveAll(static song => InCatalogue(song) == null) == 0) return;
        LogV2.LogWarning($"Number of songs changed in Album : {albumName} ---> {SongIDs.Count}");
    }

    private static ConfigSongDataItem? InCatalogue(string id) =>
        int.TryParse(id, out var number) ? ConfigManager.Instance.configSongData?.GetSongDataItemById(number) : null;
}
