/*
 * Decides which explanation to show when the panel opens. The music note popup comes first, once
 * per player, and its closing leads on to the season's introduction; when the popup is not needed,
 * the introduction is checked at once. Both steps remember their state in Preferences.
 */
using System.Collections;
using Game.App;
using Game.Profile;
using Stage.Routines;
using Stage.Storage;
using Stage.Ui;

namespace Game.Online;

// What the first visit explains: the notes that battles bring, then the season.
public sealed partial class ModeMenuController
{
    private const string NotesKey = "ShardBattle";
    private const int NotShown = 0, NotNeeded = 2;
    private const float BeforeIntroduction = 0.35f, IntroductionComes = 1.35f;

    private Routine? checkShowTutorial;

    public void CheckShowMusicNoteGuideline()
    {
        if (!Options.isUsingSongShard || Preferences.GetInt(NotesKey) == 1)
        {
            CheckAndShowRankingTut();
            return;
        }
        // Stored before the popup opens, so it is not offered again even if it is never closed
        // properly.
        Preferences.SetInt(NotesKey, 1);
        OnClickMusicNoteGuideline();
    }

    public void OnClickMusicNoteGuideline() => SV_Root.Instance.LoadPopup(nameof(MusicNoteGuideline), (Action)CheckAndShowRankingTut);

    private void CheckAndShowRankingTut()
    {
        // The popup's close may call this after the panel was left, hence the check of isShown.
        if (!isShown || !BattleRankingTutorial.IsOffered) return;
        // Whoever has fought in a season knows what it is.
        if (!string.IsNullOrEmpty(PlayerDataService.Instance.GetPlayerData().facebook_id) && APIRankingController.RankingData.history.Count > 0)
            Preferences.SetInt(BattleRankingTutorial.PREF_BATTLE_TUT, NotNeeded);
        // Reads the value that may just have been set to NotNeeded, so the order of the two checks
        // matters.
        if (Preferences.GetInt(BattleRankingTutorial.PREF_BATTLE_TUT) == NotShown) checkShowTutorial = Run(IEShowRankIntro());
    }

    /// <summary>
    /// Clicks stay locked until the introduction has come in. Leave may stop this routine before
    /// the last line; OnPanelShown then clears lockClick.
    /// </summary>
    private IEnumerator IEShowRankIntro()
    {
        Hold(true);
        yield return Wait.Seconds(BeforeIntroduction);
        SceneManager.Instance.OpenPopup(Scenes.BattleRankingTutorial, new List<Box> { quickMatch.Box, seasonRow.Box });
        yield return Wait.Seconds(IntroductionComes);
        Hold(false);
    }

    private void Hold(bool isHeld)
    {
        lockClick = isHeld;
        MessageBus.Annouce(MessageBusType.ShowBattleRankingTut, isHeld);
    }
}
