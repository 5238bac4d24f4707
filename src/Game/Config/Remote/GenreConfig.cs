namespace Game.Config;

/// <summary>The genres, and where the list of their songs is.</summary>
public class GenreConfig
{
    public string genre_song_url = ContentDelivery.Url("ConfigGenenal/Chordara_SongData_genre.txt");
    public List<GenreConfigInfo> genreInfos = [];
}
