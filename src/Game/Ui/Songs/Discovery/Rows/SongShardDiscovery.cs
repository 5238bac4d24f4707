using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The songs that open with collected music notes, and how many notes the next one still needs.</summary>
public sealed class SongShardDiscovery : SongDiscoveryScrollview
{
    private Label? SongShardUI;

    public override void Refresh()
    {
        datas = ConfigManager.Instance.configSongShard?.records ?? [];
        ShowCells(datas.Count, datas.Count);
        var options = ABTestManager.Instance.ABTestNextEvolution;
        if (!options.isUsingSongShard) return;
        SongShardUI ??= AddCount();
        SongShardUI.Text = $"{PlayerDataService.Instance.GetPlayerData().SyncLocalData.CurrentSongShard} / {options.unlockShard}";
    }

    public override void OnSeeAllClicked()
    {
        if (datas.Count == 0) return;
        base.OnSeeAllClicked();
        _layout.ShowSongList(Title, 0, 0, [.. datas], default, 0, skipAnim: false, "");
    }

    private Label AddCount()
    {
        const float width = 196, height = 56;
        var chip = Box.AddBox("Notes").Place(Anchor.TopRight, -Space.Page - Section.SeeAllWidth - 8, (height - Section.Height) / 2, width, height);
        chip.AddArt("ui/chip");
        chip.AddBox("Note").PlaceMiddle(Anchor.Left, 34, 0, 36, 36).AddArt("icons/music", Palette.Aqua);
        chip.Tappable(OnClickInfo).Reach = Space.ReachOf(height);
        return chip.AddBox("Count").Fill(56, 0, 22, 0).AddLine("", TypeScale.Small.OnTheRight().Bold().Number());
    }

    /// <summary>Tells what the notes are good for.</summary>
    private void OnClickInfo() => SceneManager.Instance.Tell("1128", Words.Of("Discovery.Notes", ABTestManager.Instance.ABTestNextEvolution.unlockShard));

    protected override RowKind Cells() => Cells<SongShardDiscoverItem>((cell, index) =>
    {
        cell.SetData(datas[index], _layout, _data);
        cell.SetTempPos(index + 1);
    });
}
