using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Leads through one game: loading, start, loss and revive, end.</summary>
public partial class GamePlaySceneController : Component
{
    /// <summary>Why the last run was lost: "tile_go_out_of_screen", "wrong_note" or "red_tile_note".</summary>
    public static string reasonGameLose = "";

    /// <summary>A free revive of the first game is under way.</summary>
    public bool isInSafetyNet;
    public int numContinue = -1;
    public bool bIsReviveTileShowing;

    /// <summary>Puts the chosen tile set on the lanes again.</summary>
    public Action ReloadTileSet = static () => { };

    public bool IsEndLessPopupShowing { get; set; }
}
