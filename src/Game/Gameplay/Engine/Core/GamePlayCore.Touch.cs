using System.Globalization;
using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Profile;
using Stage.Frame;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

// Presses on tiles and beside them, and the faults that end a run unless a shield takes them.
public sealed partial class GamePlayCore
{
    /// <summary>Tiles this close in height belong to the same moment.</summary>
    private const float SameHeight = 0.01f;

    /// <summary>
    /// Tiles are played from below. One that may be left alone keeps nobody waiting: a red tile, and a tile of the same height.
    /// </summary>
    public bool ShoudBeCountAsHit(TileBase tile, Vector2 worldPosition)
    {
        if (isEnded) return false;
        if (newShieldGameplay && isActiveShield()) return true;
        var height = tile.Node.Position.Y - SameHeight;
        for (var i = activeTiles.IndexOf(tile) - 1; i >= 0; i--)
        {
            var earlier = activeTiles[i];
            if (!earlier.isHit && !earlier.isShieldHit && !IsRed(earlier) && earlier.noteData != tile.noteData
                && earlier.Node.Position.Y < height) return false;
        }
        return true;
    }

    /// <summary>A press that hit no tile: a fault when it was meant for one.</summary>
    public void OnPointerDown_BackCollider(in Pointer pointer)
    {
        if (isEnded || isInSpectatorMode) return;
        if (IsInPhasedTutorial && (lockTap || PlayerDataService.Instance.Tutorial2Step == 0)) return;
        HideResumeNote();
        if (IsPausedByInterupt())
        {
            UnPauseInterup();
            return;
        }
        // A revived run waits for its tile, and nothing can be missed until then.
        if (!isPlaying) return;

        Counter.touches += PointerHub.Count;
        for (var i = 0; i < activeTiles.Count; i++)
        {
            var tile = activeTiles[i];
            if (tile.isHit || tile.isShieldHit || IsHiddenByFever(tile) || !tile.IsYInsideTouchableRange(pointer.World)) continue;
            if (CheckShieldStatus(tile)) OnWrongTapForgiven(tile, pointer.World);
            else LoseClickWrong(tile, pointer.World);
            return;
        }
    }

    /// <summary>Whether the fault on this tile costs a shield and not the run.</summary>
    public bool CheckShieldStatus(TileBase tile)
    {
        if (!abtestShield || shield == null || Counter.time_played <= FreeReviveTime()) return false;
        if (!shield.IsShieldActive && CheckCorrectLoseTileMusicTut(tile)) return false;
        return shield.ActivateShield();
    }

    /// <summary>A music lesson is about just this kind of tile, so its fault is shown and not forgiven.</summary>
    public bool CheckCorrectLoseTileMusicTut(TileBase? tile)
    {
        if ((tile ?? lastDieTile)?.noteData is not { } note) return false;
        return GlobalService.Instance.music_tut switch
        {
            1 => IsSlide(note),
            2 => note.inCompanionPhase,
            3 => note.type == NoteDataType.Big_Tile,
            _ => false,
        };
    }

    internal static bool IsRed(TileBase tile) => tile.noteData is { type: > NoteDataType.Big_Tile };

    /// <summary>Red tiles vanish in fever: nobody can mean one that is not seen.</summary>
    private bool IsHiddenByFever(TileBase tile) => IsRed(tile) && IsInFeverMode();

    /// <summary>A run this young, in seconds, is revived for free and costs no shield.</summary>
    internal static float FreeReviveTime()
    {
        var tests = AbtestController.Instance;
        var time = 0f;
        if (tests.GetOptionAb(ABName.AB_FREE_REVIVE_SONG_START) >= 0) time = Number(tests.GetDataOptionAb(ABName.AB_FREE_REVIVE_SONG_START));
        if (tests.GetOptionAb(ABName.AB_NO_AD_FREE_REVIVE_SONG_START) >= 0
            && tests.GetDataOptionAb(ABName.AB_NO_AD_FREE_REVIVE_SONG_START).Split(',') is [_, var second]) time = Number(second);
        return time;

        static float Number(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    private void OnTileHit_Begin(TileBase tile, Vector2 position)
    {
        OnTileHit(tile);
        OnTileHit_PointerDown(tile, position);
    }

    private void OnTileHit_End(TileBase tile, Vector2 position) => OnTileHit_PointerUp(tile, position);

    private void OnTileHit_Finish(TileBase tile) => OnTileHit_Completed(tile);

    private void OnShieldHit(TileBase tile, Vector2 position)
    {
        OnTileHit(tile);
        OnShieldHit_Completed(tile, position);
    }

    private void OnTileHit_Wrong(TileBase tile, Vector2 position)
    {
        if (!CheckShieldStatus(tile)) LoseClickWrong(tile, position);
        else PlayByShield(tile, position, position);
    }

    /// <returns>Whether a shield saved the run.</returns>
    private bool MissTile(TileBase tile)
    {
        if (!CheckShieldStatus(tile))
        {
            LoseTileGoOutOfScreen(tile);
            return false;
        }
        var place = tile.Node.Position;
        PlayByShield(tile, new Vector2(place.X, place.Y), LinePoint);
        Counter.current_perfect_streak = 0;
        CheckFeverModeCond();
        return true;
    }

    private void PlayByShield(TileBase tile, Vector2 shieldAt, Vector2 hitAt)
    {
        if (newShieldGameplay) tile.ShieldHit(shieldAt);
        else tile.Hit(hitAt);
    }

    private void LoseTileGoOutOfScreen(TileBase tile)
    {
        LogV2.Log("LoseTileGoOutOfScreen");
        lastDieTile = tile;
        Lose("tile_go_out_of_screen");
        OnGameEndTileGoOutOfScreen(tile);
    }

    private void LoseClickWrong(TileBase tile, Vector2 position)
    {
        LogV2.Log("LoseClickWrong");
        lastDieTile = tile;
        Lose(IsRed(tile) ? "red_tile_note" : "wrong_note");
        OnGameEndClickWrong(tile, position);
    }

    private void Lose(string reason)
    {
        LogV2.Log($"Failed: {reason}");
        playAudioPoint = float.MaxValue;
        if (isPlaying) PlaceCamera(playTime);
        run.Lose(reason);
        foreach (var tile in activeTiles)
        {
            if (tile.reachedSync) tile.isShieldHit = false;
            tile.SetEnableHitbox(true);
        }
        timeDie = Time.RealNow;
        Silence();
        CheckFeverModeCond();
        OnLoseGame();
    }
}
