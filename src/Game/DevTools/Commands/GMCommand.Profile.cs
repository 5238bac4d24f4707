/*
 * Changes what the player owns and has reached. Rubies, coins and Elo go through
 * PlayerDataService, while other commands change the player data itself and some then ask for a
 * save.
 */
using System.ComponentModel;
using Game.LiveOps;
using Game.Profile;

namespace Game.DevTools;

// What the player owns and has reached.
public sealed partial class GMCommand
{
    /// <summary>
    /// Raised before each use, so the first AddCrown scores song 1001 and the next 1002, each time
    /// another song.
    /// </summary>
    private int idsong = 1000;

    /// <summary>
    /// Asked anew at each use, so no old instance is held.
    /// </summary>
    private static PlayerDataService Player => PlayerDataService.Instance;

    [Description("ruby")]
    public void Ruby(int rb) => Player.AddRuby(rb);

    [Description("coin")]
    public void Coin(int rb) => Player.AddCoin(rb);

    [Description("addexp")]
    public void AddExp(int exp) => Player.GetPlayerData().AddExpLevel(exp, false, false);

    [Description("addcrown")]
    public void AddCrown(int crown)
    {
        Player.GetPlayerData().UpdateSongDataScore(++idsong, crown, 0, 200, false, "");
        Player.Save();
    }

    [Description("cleardtsong")]
    public void ClearDtSong(int crown)
    {
        Player.GetPlayerData().ClearPlayerSongs();
        Player.GetPlayerData().NeedSave();
        Player.Save();
    }

    [Description("elo")]
    public void Elo(int elo) => Player.AddEloSystem(elo);

    public void SetQuest(int value)
    {
        // One below the number typed and never negative: 5 gives 4, and 0 gives 0. It must be set
        // before the quest pack is renewed.
        Player.GetPlayerData().questCycle = Math.Max(0, value - 1);
        QuestManager.Instance.UpdateNewQuestPack();
        Player.ForceSave(true);
    }

    [Description("quest")]
    public void Quest() => DailyQuestService.Instance.GMResetDailyQuest();

    [Description("nextdayquest")]
    public void NextDayQuest() => DailyQuestService.Instance.NextDayQuestSong();
}
