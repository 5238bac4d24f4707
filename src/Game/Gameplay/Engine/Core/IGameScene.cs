namespace Game.Gameplay.Engine;

/// <summary>What the engine asks of the scene that it plays in.</summary>
public interface IGameScene
{
    /// <summary>The player is asked whether an endless run goes on.</summary>
    bool IsEndLessPopupShowing { get; }

    /// <summary>A lost run is offered to go on.</summary>
    bool IsReviveTileShowing { get; }

    /// <summary>A free revive of the first game is under way.</summary>
    bool isInSafetyNet { get; set; }

    /// <summary>The run's revive offers, from 0; -1 before the first loss.</summary>
    int numContinue { get; }

    void ReloadTileSet();

    /// <summary>What is offered before a song goes when it starts.</summary>
    void HideBoosters();

    /// <summary>Asks the player whether to leave the song.</summary>
    /// <param name="stay">Called however the question closes, after a yes too.</param>
    void AskToQuit(Action leave, Action stay);
}
