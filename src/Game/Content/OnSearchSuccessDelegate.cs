namespace Game.Content;

/// <param name="total">How many there are in all.</param>
/// <param name="nextPageToken">What asks for the next page; empty on the last.</param>
/// <param name="keyword">What was searched for.</param>
public delegate void OnSearchSuccessDelegate<T>(List<T> songs, int total, string nextPageToken, string keyword);
