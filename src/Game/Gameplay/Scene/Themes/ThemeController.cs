using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>A theme: what lies behind the lanes, with a background for each mood of a song.</summary>
public partial class ThemeController : Component
{
    /// <summary>The player may play it with another tile set.</summary>
    public bool canSwitchTileSet = true;

    public List<Sprite> moodChangeBgs = [];

    /// <summary>Which background shows for each mood.</summary>
    public int[] mapIndexForBg = [0, 0, 1, 2, 3];

    /// <summary>Shows the background of a mood; moods beyond the last one look like it.</summary>
    public virtual void ChangeBgMainSprite(int idx)
    {
        if (IndexOfBackground(idx) is not { } index) return;
        GlobalService.Instance.bgIdxMoodChange = index;
        ShowBackground(index);
    }

    /// <summary>None for a mood whose background the theme does not have.</summary>
    protected int? IndexOfBackground(int idx)
    {
        if (mapIndexForBg.Length == 0) return null;
        var index = mapIndexForBg[Math.Clamp(idx, 0, mapIndexForBg.Length - 1)];
        return index >= 0 && index < Backgrounds ? index : null;
    }

    protected virtual int Backgrounds => moodChangeBgs.Count;

    protected virtual void ShowBackground(int index) { }
}
