namespace Game.Content;

/// <summary>The service's welcome to a game, or new tokens for one that it knows.</summary>
public sealed class InitResponse
{
    /// <summary>The game's name there.</summary>
    public string game = "";

    /// <summary>Where media are fetched from.</summary>
    public string media = "";

    public string token = "";
    public string refresh_token = "";
    public string game_id = "";
    public string product_code = "";
}
