namespace Game.Content;

/// <summary>One search for songs: filled step by step with <see cref="TroveSearchExtensions"/>, then run.</summary>
public sealed class TroveSearchAction(TroveSDK sdk)
{
    internal SearchSongRequest Request { get; } = new();

    internal Action<string>? SearchError { get; set; }

    internal Action<SearchSongResponse>? SearchSuccess { get; set; }

    /// <summary>Sends it. One of the callbacks answers, once.</summary>
    public void Run() => sdk.Answer(sdk.GameService.GetSearchSong(Request), SearchError, SearchSuccess);
}
