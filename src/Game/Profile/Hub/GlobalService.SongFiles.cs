using Stage.Storage;

namespace Game.Profile;

// Where a song's files are: in the cache, with the game, or only at their address.
public partial class GlobalService
{
    private const string Tag = LogV2Type.LOAD_SONG_DATA;

    /// <summary>
    /// Turns the address into that of a local file when there is one. A file that came with the game is copied to the cache
    /// first, and again when the copy is damaged.
    /// </summary>
    public void CheckCachedData(string fileName, int version, ref string dataURL, ref bool isLocal)
    {
        var name = ShippedName(dataURL, version);
        var shipped = Resources.Bytes(name);
        isLocal = shipped == null ? FileUtilities.IsFileExist(fileName) : FileUtilities.LoadFile(fileName).AsSpan().SequenceEqual(shipped);
        if (isLocal)
        {
            dataURL = LocalUrl(fileName);
            LogV2.Log(Tag, $"Song: {dataURL} - found in cache");
            return;
        }

        if (shipped == null)
        {
            LogV2.Log(Tag, $"Song is not embed: {name}\n--> download from: {dataURL}");
            return;
        }
        isLocal = true;
        var isCopied = FileUtilities.SaveFile(shipped, fileName) != null;
        dataURL = isCopied ? LocalUrl(fileName) : "file://" + Resources.PathOf(name);
        LogV2.Log(Tag, $"First time play: {name} - found in embed --> copy to local " + (isCopied ? "success" : $"failed: \n WritePath:{FileUtilities.GetWritablePath(fileName)}"));
    }

    /// <summary>The file is in the cache, or came with the game.</summary>
    public static bool HasSongFile(string fileName, int version, string dataURL) =>
        FileUtilities.IsFileExist(fileName) || Resources.Exists(ShippedName(dataURL, version));

    private static string LocalUrl(string fileName) => "file://" + FileUtilities.GetWritablePath(fileName);

    private static string ShippedName(string url, int version)
    {
        var name = Helpers.ValidatePath(url) ?? "";
        return "local_song/" + (version > 0 ? version + "_" : "") + name[(name.LastIndexOfAny(['/', '\\']) + 1)..];
    }
}
