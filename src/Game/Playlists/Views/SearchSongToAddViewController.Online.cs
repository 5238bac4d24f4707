using Game.Config;
using Game.Content;

namespace Game.Playlists;

// The content service may know more songs. They follow those of this device, a page at a time.
public sealed partial class SearchSongToAddViewController
{
    private string currentTextSearch = "", pageToken = "";
    private bool isEndOfList = true, isAsking;

    /// <summary>Begins with a text; a blank one ends the search before it.</summary>
    private void SearchOnline(string text)
    {
        (currentTextSearch, pageToken) = (text, "");
        isEndOfList = string.IsNullOrWhiteSpace(text) || ABTestManager.Instance.IsInKidMode || !TroveConstant.IsWithinReach;
        if (!isEndOfList) SearchWithTrove(text, "");
    }

    /// <summary>The last of the songs is in sight.</summary>
    private void OnSeenChanged()
    {
        if (!isEndOfList && !isAsking && Page.List.Seen.Last >= listResultSearchItem.Count - 1) SearchWithTrove(currentTextSearch, pageToken);
    }

    private void SearchWithTrove(string keyword, string page)
    {
        isAsking = true;
        TroveHelper.Instance.SearchSong(keyword, page, _ =>
        {
            if (keyword == currentTextSearch) isAsking = false;
        }, (songs, _, next, _) =>
        {
            if (IsDestroyed || keyword != currentTextSearch) return;
            (isAsking, pageToken, isEndOfList) = (false, next, string.IsNullOrEmpty(next));
            TroveHelper.Instance.CheckSongSearchForCache(songs);
            var shown = listResultSearchItem.Select(static song => song.troveID).ToHashSet();
            listResultSearchItem.AddRange(songs.Where(song => song.troveID.Length > 0 && shown.Add(song.troveID)));
            ShowCount();
        });
    }
}
