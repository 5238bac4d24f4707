using System.Collections;
using Game.Analytics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Routines;

namespace Game.Gameplay.Scene;

// The song is put on the lanes.
public partial class GamePlaySceneController
{
    /// <summary>Seconds that are played: the recording, or the part of it that the song uses.</summary>
    public float GetCurrentAudioDuration()
    {
        if (clip == null)
        {
            LogV2.Log("[Editor] clip is null!");
            return 0;
        }
        return songItem is { } song && song.IsHaveStartEndTime() ? song.endTime - song.startTime : (float)clip.Length;
    }

    protected override void SetupGame()
    {
        var song = songItem!;
        if (!IsTutorialDone && GlobalService.Instance.IsNewUser()) AnalyticsHelper.Instance.LogNormalAnalytic("FN Tutorial Start");

        _Cosmetic.ApplyThemes();
        var tileSet = _Cosmetic.GetTileSet();
        startTile = ExtendedGameObject.Instantiate(tileSet.tileStart!, Node);
        startTile.SetCam(cam);
        if (IsShowCheckpoint)
        {
            if (tileSet.tileStartCheckPoint is { } saved) startTileCheckPoint = ExtendedGameObject.Instantiate(saved, Node);
            CreateDefaultTileCheckpoint();
        }
        UseTiles(tileSet);
        LogV2.Log("OnFinished_PrepareData");

        coreGamePlay.Setup(song.str_SongClip, song.str_SongSpeed, song.beginDistanceBySecond, song.gameSpeedBegin, song.isChangePitch, notesData!, clip,
            clipTut, notesDataTut, songItemTut);
        HideLevelLoaderUI();
        StartLogicGame();
        SongLaid?.Invoke();
        starManager?.OnGameSetUp(notesData!, song, GetCurrentAudioDuration());
        CheckAndShowCheckpoint();
        uiBoost?.InitBoostUI();
        sliceAnim?.Init();
    }

    /// <summary>Gives the engine the tiles of a set, and the mark for a wrong tap.</summary>
    private void UseTiles(TileSet tileSet)
    {
        coreGamePlay.tileProvider?.Use(tileSet);
        if (tileSet.tileLose is { } mark) GamePlayLoseLogic.Instance.SetSpriteLose(ExtendedGameObject.Instantiate(mark, null));
    }

    private void HideLevelLoaderUI()
    {
        LogV2.Log("Hide");
        if (levelLoader.Node.IsOn) Run(FadeOut());

        IEnumerator FadeOut()
        {
            LogV2.Log("waitHide");
            yield return Wait.EndOfFrame;
            FadeLoadingScreen(levelLoader.Node);
        }
    }
}
