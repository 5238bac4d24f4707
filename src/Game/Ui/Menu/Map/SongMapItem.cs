using System.Numerics;
using Game.Ads;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A song at its place on the map, with its name beside it in the bend of the way.</summary>
public sealed class SongMapItem : Part
{
    private const float Size = 176, FromMiddle = 118, WidestName = 560, NameHeight = 104;

    private MapPlace place = null!;
    private Label title = null!, singer = null!;
    private Box names = null!;
    private EffectBubbleUI bubble = null!;
    private ConfigSongDataItem? model;

    /// <summary>Raised when the song starts.</summary>
    public event Action<SongMapItem, ConfigSongDataItem>? OnSongPlayClicked;

    /// <summary>The page is open.</summary>
    public bool isUnLockByMap { get; private set; } = true;

    /// <summary>The one that the player has come to.</summary>
    public bool IsNext { get; set; }

    /// <summary>Told of a tap while the page is closed.</summary>
    public Action? TouchedLocked { get; set; }

    public string from { get; set; } = "";

    public int tempPos { get; set; }

    public ConfigSongDataItem? Model
    {
        get => model;
        set
        {
            model = value;
            if (value != null) RefreshItemView();
        }
    }

    protected internal override Vector2 NaturalSize => new(Size);

    protected internal override void Lay()
    {
        names = Box.AddBox("Names");
        names.AddPlain(Palette.Night.WithAlpha(0.5f), 26);
        title = names.AddBox("Song").FillTop(56, 6, 24, 24).AddLine("", TypeScale.Text.Bold());
        singer = names.AddBox("Artist").FillBottom(44, 6, 24, 24).AddLine("", TypeScale.Small, Palette.QuietText);
        place = Box.AddPart<MapPlace>().At(Anchor.Middle, 0, 0).OnClick(OnTap);
        bubble = place.Add<EffectBubbleUI>();
        names.Tappable(OnTap);
    }

    public void SetState(bool isUnlock)
    {
        isUnLockByMap = isUnlock;
        RefreshItemView();
    }

    public void RefreshItemView()
    {
        if (model is not { } song) return;
        var isOpen = SongCardUGUI.checkSongUnlock(song);
        if (!isUnLockByMap || !isOpen) place.ShowLocked(song.coverUrl, 0, isUnLockByMap && song.levelUnlock == SongCardUGUI.ByVideo ? VideoIcon.Name : "lock");
        else
        {
            var played = PlayerDataService.Instance.GetSongData(song);
            place.Show(song.coverUrl, Math.Max(0, played?.star ?? 0), played?.crown ?? 0, IsNext);
        }
        title.Say(Words.Plain(song.songName));
        singer.Say(isOpen || !isUnLockByMap ? song.ShownSinger : SongCardUGUI.NeedOf(song));
        singer.Colour = isOpen || !isUnLockByMap ? Palette.QuietText : Palette.Gold;
        Arrange();
    }

    public void OnSongPlay()
    {
        OnSongPlayClicked?.Invoke(this, model!);
        SongStart.Play(model!, from, tempPos);
    }

    /// <summary>As if the player had tapped it.</summary>
    public void PlayByOnBoarding() => OnSongPlay();

    public void ShowBubbleEffect() => bubble.StartBubbleEffect();

    protected override void Enabled() => this.Hear(MessageBusType.UnlockSongWithVideo, OnUnlockSongWithVideo);

    private void OnTap()
    {
        if (model is not { } song) return;
        if (!isUnLockByMap) TouchedLocked?.Invoke();
        else if (SongCardUGUI.checkSongUnlock(song)) OnSongPlay();
        else if (song.levelUnlock == SongCardUGUI.ByVideo) AdHelper.Instance.UnlockSongsWithVideo(song, "SongListUnlockSongWithVideo", from);
        else ShowBubbleEffect();
    }

    private void OnUnlockSongWithVideo(Message message)
    {
        if (!SongCardUGUI.IsUnlocking(model)) return;
        var isPaid = SongCardUGUI.CountVideo(model!);
        RefreshItemView();
        if (isPaid) OnSongPlay();
    }

    /// <summary>The name stands on the side where there is more room, as wide as it needs.</summary>
    private void Arrange()
    {
        var isLeft = Box.AnchorMin.X < 0.5f;
        var width = Math.Min(WidestName, Math.Max(title.PreferredSize.X, singer.PreferredSize.X) + 52);
        names.Place(Anchor.Middle, 0, 0, width, NameHeight);
        names.Pivot = new Vector2(isLeft ? 0 : 1, 0.5f);
        names.Position = new Vector2(isLeft ? FromMiddle : -FromMiddle, 0);
    }
}
