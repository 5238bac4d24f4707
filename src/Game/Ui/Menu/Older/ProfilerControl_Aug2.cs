using System.Numerics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Who plays, in the older menus: portrait, name, level, and the way to the next one. It leads to the player's profile.</summary>
public sealed class ProfilerControl_Aug2 : TapPart
{
    private Portrait avatar = null!;
    private Label lblName = null!, lblLevel = null!;
    private Progress expBar = null!;

    protected internal override Vector2 NaturalSize => new(1000, 220);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card-selected");
        avatar = Box.AddPart<Portrait>().Wide(140).At(Anchor.Left, 118, 0);
        lblName = Box.AddBox("Name").FillTop(64, 40, 228, 60).AddLine("", TypeScale.Title);
        lblLevel = Box.AddBox("Level").FillTop(48, 104, 228, 60).AddLine("", TypeScale.Small, Palette.Ice);
        expBar = Box.AddPart<Progress>();
        expBar.Box.FillBottom(24, 36, 228, 60);
        TakeTaps();
        Clicked = static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3, MergeSceneType.PROFILE);
    }

    public void LoadInfo()
    {
        var player = PlayerDataService.Instance.GetPlayerData();
        avatar.Show("avatar/" + player.AvatarId);
        lblName.Say(string.IsNullOrEmpty(player.facebook_name) ? "347" : Words.Plain(player.facebook_name));
        lblLevel.Say(Words.Of("Profile.Level", player.Level));
        var needed = ConfigManager.Instance.configUserLevel?.records.Find(row => row.level == player.Level)?.expNextToLevelUp ?? 0;
        expBar.ShowPart(needed > 0 ? 1 - (float)player.ExpNextLevel / needed : 0);
    }
}
