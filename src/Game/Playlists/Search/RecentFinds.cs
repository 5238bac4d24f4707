using System.Numerics;
using Game.Config;
using Game.Content;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Platform;
using Stage.Storage;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>The songs that the player found and played lately, newest first. They are offered before the first letter is written.</summary>
public sealed class RecentFinds : Part
{
    private const string StoreKey = "SEARCH_RECENT_SONGS";
    private const int Most = 12;

    private readonly List<ConfigSongDataItem> songs = [];
    private RecyclingList list = null!;
    private ListKeys keys = null!;

    private static string[] Ids => Preferences.GetText(StoreKey).Split(';', StringSplitOptions.RemoveEmptyEntries);

    protected internal override Vector2 NaturalSize => new(1000, 1400);

    public static void Note(ConfigSongDataItem song)
    {
        if (song.troveID.Length > 0) Preferences.SetText(StoreKey, string.Join(';', Ids.Except([song.troveID]).Prepend(song.troveID).Take(Most)));
    }

    /// <summary>Shows them; false when there are none.</summary>
    public bool Show()
    {
        songs.Clear();
        songs.AddRange(Ids.Select(static id => TroveHelper.Instance.GetSongDataFromCache(0, id)).OfType<ConfigSongDataItem>().Where(IsOffered));
        list.Count = songs.Count;
        list.Refresh();
        list.JumpTo(0);
        return songs.Count > 0;
    }

    /// <summary>The arrows and Enter, while the player may also write.</summary>
    public bool Take(in KeyEvent happened) => Node.IsVisible && keys.Take(happened);

    protected internal override void Lay()
    {
        var head = Box.AddPart<Section>().Show("Discovery.Search.Recent");
        head.Box.FillTop(Section.Height, 0, Space.Page, Space.Page);
        var forget = head.Box.AddBox("Forget").FillRight(260);
        forget.With<Image>(static area => area.Colour = Tint.Clear);
        forget.AddBox("Text").Fill().AddLine("Discovery.Search.Forget", TypeScale.Small.OnTheRight().Bold(), Palette.Aqua);
        forget.Tappable(Forget).Reach = Space.ReachOf(Section.Height);

        var view = Box.AddBox("List").Fill(0, 0, 0, Section.Height);
        list = view.With<RecyclingList>(static it => (it.Spacing, it.Padding) = (new Vector2(Space.BetweenRows), new Border(Space.Page, 60, Space.Page, 12)));
        list.Kind = PartBoxes.Rows<SongCardUGUI>((card, index) => card.Show(songs[index], SearchLayout.Location, index + 1));
        keys = view.With<ListKeys>(static it => it.IsHeard = static () => !LayoutDiscovery.IsCovered);
        view.AddSoftTop();
    }

    /// <summary>Children see songs for children only.</summary>
    private static bool IsOffered(ConfigSongDataItem song) =>
        ConfigManager.Instance.ConfigSongDataSummary.isSongAvailable(song.id) || (song.id <= 0 && !ABTestManager.Instance.IsInKidMode);

    private void Forget()
    {
        Preferences.Delete(StoreKey);
        Node.GetAbove<SearchLayout>()!.ShowParts();
    }
}
