using System.Numerics;
using Stage.Nodes;

namespace Game.Ui.Songs;

/// <summary>The search field above the discovery screen and what it finds, as the screen around it sees it. Its template is <see cref="Template"/>.</summary>
public abstract class DiscoverySearch : Component
{
    public const string Template = "Discovery/Search";

    /// <summary>The room that the closed search takes above the pages.</summary>
    public const float Height = 120;

    /// <summary>What is being looked for.</summary>
    public abstract string Text { get; }

    internal LayoutDiscovery layoutDiscovery { get; set; } = null!;

    protected LayoutDiscovery Host => layoutDiscovery;

    /// <summary>Opens the search, ready to write.</summary>
    public abstract void OnBtnClickTextfield();

    /// <summary>Adds to what is being looked for, and goes on writing there.</summary>
    public abstract void Write(string txt);

    /// <summary>Opens the search with a text, which is looked for at once.</summary>
    public abstract void DoSearch(string txt);

    /// <summary>Closes the search and forgets its text.</summary>
    public abstract void OnBtnClickCancel();

    /// <summary>Another page takes the room of the results.</summary>
    public abstract void HideUnusedUI();

    public abstract void ResetState();

    /// <summary>Where the results are scrolled to.</summary>
    public abstract Vector2 GetSongOffset();

    public abstract void Jump(Vector2 offset);
}
