using System.Globalization;

namespace Game.Config;

/// <summary>The player's option in the song-suggestion test: what it changes, how many songs, and where their list is.</summary>
public class SongSuggestionOption
{
    public bool isInAbtest;
    public int numberSongSuggest;
    public SuggestionOption optionSuggest;
    public string urlSongList = "";

    public bool isRemoveLevel() => Is(SuggestionOption.Ab_removelevel);

    public bool isRemoveComplete() => Is(SuggestionOption.Ab_removecomplete);

    public bool isRemovePopup() => Is(SuggestionOption.Ab_levelpopup);

    /// <summary>Reads "Ab_removelevel;7;address"; without a count the player counts as outside the test.</summary>
    public static SongSuggestionOption Parse(string data)
    {
        var parts = data.Split(';');
        if (parts.Length < 2)
        {
            LogV2.LogError("Fail to parse data SongSuggestion " + data);
            return new SongSuggestionOption();
        }

        _ = int.TryParse(parts[1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number);
        return new SongSuggestionOption
        {
            isInAbtest = true,
            optionSuggest = AbTestModel.ToEnum(parts[0], SuggestionOption.Ab_levelpopup),
            numberSongSuggest = number,
            urlSongList = parts.Length == 3 ? parts[2] : "",
        };
    }

    private bool Is(SuggestionOption option) => isInAbtest && optionSuggest == option;
}
