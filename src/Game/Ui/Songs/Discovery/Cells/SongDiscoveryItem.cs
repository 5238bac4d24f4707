using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Content;
using Game.Kit;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A song on a shelf of the discovery screen. A tap plays it.</summary>
public class SongDiscoveryItem : BaseDiscoveryItem<ConfigSongDataItem>
{
    private const float StarHeight = 40;

    private SongCard card = null!;
    private SongStars stars = null!;

    /// <summary>How long the song of the day remains it.</summary>
    private Label sotdTimer = null!;

    private int shownSeconds;

    protected internal override Vector2 NaturalSize => new(300, 412);

    protected internal override void Lay()
    {
        card = Box.AddBox("Card").BecomePart<SongCard>().OnClick(OnSongClicked);
        card.Box.Fill();
        stars = Box.AddPart<SongStars>().High(StarHeight);
        var timer = Box.AddBox("Timer").PlaceMiddle(Anchor.Top, 0, -300 + 34, 176, 44);
        timer.AddPlain(Palette.NightBlue.WithAlpha(0.8f), 22);
        sotdTimer = timer.AddBox("Text").Fill().AddLabel("", TypeScale.Tab.Number());
        stars.Box.PlaceMiddle(Anchor.TopRight, -stars.Box.Width / 2 - 14, -300 + StarHeight / 2 + 14, stars.Box.Width, StarHeight);
    }

    public override void SetData(ConfigSongDataItem data, LayoutDiscovery l, DiscoveryCateModel? model)
    {
        base.SetData(data, l, model);
        var isOfTheDay = GlobalService.Instance.IsSongOfTheDay(data.troveID, data.id);
        var art = string.IsNullOrEmpty(data.squareCover) ? data.coverUrl : data.squareCover;
        card.Show(art, Words.Plain(data.songName), data.ShownSinger, isOfTheDay ? "Discovery.OfTheDay" : default, IsLocked(data), isHot: true);
        (sotdTimer.Box.Above!.Node.IsOn, shownSeconds) = (isOfTheDay, -1);
        var reached = PlayerDataService.Instance.GetSongData(data);
        stars.Node.IsOn = !isOfTheDay && reached is { star: > 0 } or { crown: > 0 };
        if (stars.Node.IsOn) stars.Show(reached!.star, reached.crown);
    }

    protected override void Update()
    {
        base.Update();
        if (!sotdTimer.Node.IsVisible) return;
        var left = GlobalService.Instance.endOfSOTD - TimeManager.Instance.GameTime;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        if ((int)left.TotalSeconds == shownSeconds) return;
        shownSeconds = (int)left.TotalSeconds;
        sotdTimer.Text = left.ToString(@"hh\:mm\:ss");
    }

    /// <summary>The lock is a hint only: from here every song plays.</summary>
    protected virtual bool IsLocked(ConfigSongDataItem song) => song.levelUnlock is -3 or -1 && !SongCardUGUI.checkSongUnlock(song);

    public virtual void OnSongClicked() => PlaySong(_data);

    protected void PlaySong(ConfigSongDataItem? song)
    {
        if (song == null) return;
        TellPlace();
        var hub = GlobalService.Instance;
        hub.detailedSongLocation = hub.GetDetailSongLoc(tempPos, "");
        if (_model != null) PlayerDataService.Instance.DiscoverySection = _model.name;
        hub.CurrentSongPlayType = "discovery";
        if (song.Types_S is SongTypes.LEVEL or SongTypes.UNLOCK_BY_VIDEO or SongTypes.RUBY or SongTypes.COIN or SongTypes.VIP)
            TroveAnalyticsHelper.SongClick(song.songName, song.Types_S.ToString(), UGUI_Home.selectedSongTab);
        SongStart.Play(song, "search", tempPos);
    }

    protected override void LogSongImpression()
    {
        TellPlace();
        AnalyticsHelper.Instance.LogSongImpression(this, _data, GlobalService.Instance.GetDetailSongLoc(tempPos, ""), "normal");
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.UnlockSongWithVideo, OnUnlockSongWithVideo);
        GlobalService.Instance.OnSetSOTD += GlobalService_OnSetSOTD;
    }

    protected override void Disabled()
    {
        base.Disabled();
        GlobalService.Instance.OnSetSOTD -= GlobalService_OnSetSOTD;
    }

    private void OnUnlockSongWithVideo(Message message)
    {
        if (SongCardUGUI.IsUnlocking(_data)) OnSongClicked();
    }

    private void GlobalService_OnSetSOTD(GlobalService sender, (int id, string troveID)? song)
    {
        if (_data != null) SetData(_data, _layout, _model);
    }
}
