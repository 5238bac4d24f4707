using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Storage;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A shelf of genres.</summary>
public sealed class GenreDiscoveryScrollview : BaseDiscoveryScrollview
{
    /// <summary>With the genre's name: how many songs it has, where that is known.</summary>
    private const string LengthKey = "discovery_genre_";

    private const int UnknownLength = 100;

    public List<GenreConfigInfo> datas { get; private set; } = [];

    public override bool HasCells => datas.Count > 0;

    protected override Vector2 CellSize => new(440, 200);

    private static List<GenreConfigInfo> All => GenreController.SortedGenre ?? [];

    public override void Refresh()
    {
        var played = PlayerDataService.Instance.GetSortedGenrePlayed().Select(static entry => (GenreController.GetGenreConfigInfo(entry.Key), entry.Value));
        datas = [.. PlayedFirst.Order(All, played, static genre => Preferences.GetInt(LengthKey + genre.genre, UnknownLength)).Take(_data.limit)];
        ShowCells(datas.Count, datas.Count);
    }

    public override void OnSeeAllClicked()
    {
        base.OnSeeAllClicked();
        ShowGridGenre(skipAnim: false);
    }

    public void ShowGridGenre(bool skipAnim) => _layout.ShowGridGenre(Title, All, default, skipAnim);

    /// <summary>So many songs are a genre played through.</summary>
    internal static void KeepLength(string genre, int songs) => Preferences.SetInt(LengthKey + genre, songs);

    /// <param name="genreID">Its name, with or without what is no letter: "hiphop" is "hip-hop".</param>
    public static GenreConfigInfo? FindGenre(string genreID) => string.IsNullOrEmpty(genreID) ? null
        : All.Find(known => known.genre == genreID || (known.genre.Length > 0 && string.Concat(known.genre.Where(char.IsLetterOrDigit)) == genreID));

    protected override RowKind Cells() => Cells<GenreDiscoveryItem>((cell, index) =>
    {
        cell.SetData(datas[index], _layout, _data);
        cell.SetTempPos(index + 1);
    });
}
