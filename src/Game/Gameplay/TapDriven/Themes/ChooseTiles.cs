using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.TapDriven;

/// <summary>Lets the player choose between the plain tiles and those of the theme.</summary>
public sealed class ChooseTiles : Component
{
    private static readonly string[] themes = ["BLUESKY", "ROCKCONCERT", "VALLEY", "SUMMER", "WORLDCUP", "INDEPENDENCEDAY", "POPULAR_FADED"];

    public Toggle toogleCurrent = null!, toogleThems = null!;
    public List<Sprite> listImgThemes = [];
    public Image themeImg = null!;
    public bool init, inStart = true;

    protected override void Started()
    {
        var player = GlobalService.Instance;
        if (listImgThemes.Count > 0) themeImg.Sprite = listImgThemes[Math.Max(Array.IndexOf(themes, player.actionPhaseThemes), 0)];
        var isThemed = player.GetStylesTiles() != 0;
        toogleThems.SetQuietly(isThemed);
        toogleCurrent.SetQuietly(!isThemed);
        toogleThems.Changed += Choose;
        toogleCurrent.Changed += isPlain => Choose(!isPlain);
        // The toggles were set without a word, so the next change is the player's.
        inStart = false;
        init = true;
    }

    private void Choose(bool isThemed)
    {
        var player = GlobalService.Instance;
        if (player.GetStylesTiles() != 0 == isThemed) return;
        player.SetStylesTiles(isThemed ? 1 : 0);
        MessageBus.Annouce(MessageBusType.ChangeTilesThems, 0);
    }
}
