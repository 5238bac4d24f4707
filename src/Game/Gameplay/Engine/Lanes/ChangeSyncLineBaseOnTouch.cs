using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Lets the line at which notes are due follow the player's finger, and the tiles that are not yet seen follow the line.</summary>
public sealed partial class ChangeSyncLineBaseOnTouch : Component
{
    private const string IsFixedKey = "PREF_IS_FIXED_PERFECT_LINE", PositionKey = "PREF_PERFECT_LINE_POSITION";
    private const float UsualPosition = 0.25f, ZoneMargin = 0.1f, LowestLine = 2.4f;

    /// <summary>The height of the drawn line; the star bar of the interface reads it.</summary>
    public static float currentSyncLinePosY;

    internal static int movingPerfectLineOption = -2;

    // The line, and the edges of the zone around it in which a press leaves it alone. The edges stand below the line's node.
    public Node? endPos;
    public Node? endPosUpperBound, endPosLowerBound;
    public GamePlayCore? gamePlay;
    /// <summary>Shows developers the zone.</summary>
    public Ribbon? zonePerfect;

    private Vector3 posOriginal;
    private bool showDebugLine;

    /// <summary>The player is in the test of the moving line; asked once a run.</summary>
    public static bool IsActiveABMovingPerfectLine
    {
        get
        {
            if (movingPerfectLineOption == -2) movingPerfectLineOption = AbtestController.Instance.GetOptionAb(ABName.AB_MOVING_PERFECT_LINE);
            return movingPerfectLineOption >= 0;
        }
    }

    /// <summary>Puts the line where the player wants it: at a part of the screen's height.</summary>
    public static void SetPerfectAreaPosition()
    {
        var part = Preferences.GetInt(IsFixedKey) == 1 ? Preferences.GetFloat(PositionKey, UsualPosition) : UsualPosition;
        PlacePerfectLine(GamePlayCore.GetInstance(false), part);
        MessageBus.Annouce(MessageBusType.SyncLineChanged);
    }

    /// <summary>Keeps a height off the screen's lower edge and out of its upper third.</summary>
    public float ClampMoveSyncLine(float y)
    {
        if (gamePlay is not { top: { } top, bottom: { } bottom }) return y;
        var lowest = bottom.Position.Y + LowestLine;
        var highest = top.Position.Y - (top.Position.Y - bottom.Position.Y) / 3;
        return y < lowest ? lowest : Math.Min(highest, y);
    }

    /// <summary>Moves the line that is drawn and by which presses are graded, for players in its test.</summary>
    public void UpdatePerfectLine(float localY)
    {
        if (!IsActiveABMovingPerfectLine || gamePlay?.perfectLine is not { } line) return;
        var player = PlayerDataService.Instance;
        if (ConfigManager.Instance.configsFrb?.TutorialFlow is { phases: true } && !player.isTutorialDone && player.Tutorial2Step <= 1) return;
        currentSyncLinePosY = localY;
        line.LocalPosition = line.LocalPosition with { Y = localY };
        ShowZoneAtLine();
        MessageBus.Annouce(MessageBusType.SyncLineChanged);
    }

    /// <summary>Back to where the line stood when the song began.</summary>
    public void ResetPerfectLine()
    {
        ResetSynPos();
        UpdatePerfectLine(posOriginal.Y);
    }

    public void ResetSynPos()
    {
        if (endPos != null) endPos.LocalPosition = posOriginal;
    }

    protected override void Created()
    {
        showDebugLine = zonePerfect != null && GMTool.isShowDebugLine;
        posOriginal = endPos?.LocalPosition ?? default;
    }

    protected override void Started()
    {
        if (gamePlay == null) return;
        gamePlay.OnTileHit_PointerDown += OnTileHit;
        currentSyncLinePosY = posOriginal.Y;
        var reach = gamePlay.getDistantPerfect + ZoneMargin;
        if (endPosUpperBound != null && endPosLowerBound != null)
        {
            var x = endPosUpperBound.LocalPosition.X;
            endPosUpperBound.LocalPosition = new Vector3(x, reach, 0);
            endPosLowerBound.LocalPosition = new Vector3(x, -reach, 0);
        }
        if (showDebugLine) ShowZone(gamePlay.getDistantPerfect);
    }

    protected override void Destroyed()
    {
        if (gamePlay != null) gamePlay.OnTileHit_PointerDown -= OnTileHit;
    }

    /// <summary>A press outside the zone takes the line along.</summary>
    /// <remarks>The line by which presses are graded only moves in its test; without it the notes must stay due there too.</remarks>
    private void OnTileHit(TileBase tile, Vector2 position)
    {
        if (gamePlay!.isInSpectatorMode || !IsActiveABMovingPerfectLine || GlobalService.Instance.IsFixedPerfectLine) return;
        if (position.Y >= endPosLowerBound?.Position.Y && position.Y <= endPosUpperBound?.Position.Y) return;
        ChangeSyncLine(position.Y, tile);
    }

    private static void PlacePerfectLine(GamePlayCore? engine, float part)
    {
        if (engine is not { cam: { } camera, perfectLine: { } line }) return;
        currentSyncLinePosY = camera.ScreenToWorld(new Vector2(0, part * Screen.Height)).Y;
        line.Position = line.Position with { Y = currentSyncLinePosY };
    }

    private void ShowZone(float reach)
    {
        if (gamePlay is not { left: { } left, right: { } right }) return;
        var (from, to) = (left.LocalPosition.X, right.LocalPosition.X);
        zonePerfect!.IsOn = true;
        zonePerfect.SetPoints([new(from, -reach), new(from, reach), new(to, reach), new(to, -reach), new(from, -reach)]);
        if (GlobalService.Instance.IsFixedPerfectLine) PlacePerfectLine(gamePlay, Preferences.GetFloat(PositionKey, UsualPosition));
        ShowZoneAtLine();
    }

    private void ShowZoneAtLine()
    {
        if (showDebugLine && gamePlay?.perfectLine is { } line) zonePerfect!.Node.LocalPosition = new Vector3(0, line.LocalPosition.Y, 0);
    }
}
