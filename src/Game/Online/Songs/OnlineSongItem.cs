/*
 * Draws one song in a list whose rows are given new songs as they are needed. Lay builds the parts
 * once, and Init fills them for a song, skipping the work if the row already shows it. The preview
 * icon is worked out anew from the preview manager after a tap and on every message in
 * PreviewNews. A row that keeps its song for two seconds logs that it was seen.
 */
using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Kit;
using Game.Music;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>A song that the host may choose. A tap chooses it; the round button lets it be heard.</summary>
public sealed class OnlineSongItem : TapPart
{
    public static readonly MessageBusType[] PreviewNews =
        [MessageBusType.OnPlayPreview, MessageBusType.OnStopPreview, MessageBusType.OnProgressPreview, MessageBusType.FailToLoadPreview];

    private const float Height = 176, CoverSide = 128, SecondsSeen = 2;

    private Image cover = null!, preview = null!;
    private Label titleText = null!, authorText = null!, diffTxt = null!;

    public ConfigSongDataItem? songModel { get; private set; }

    /// <summary>In the list, from 1.</summary>
    public int pos { get; private set; }

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        cover = Box.AddBox("Cover").PlaceMiddle(Anchor.Left, 24 + CoverSide / 2, 0, CoverSide, CoverSide).AddCover(null);
        titleText = Box.AddBox("Title").AddLine("", TypeScale.Text.Bold());
        authorText = Box.AddBox("Artist").AddLine("", TypeScale.Small, Palette.QuietText);
        diffTxt = Box.AddBox("Label").AddLine("", TypeScale.Small with { Size = TypeScale.Smallest }, Palette.Aqua);
        var disc = Box.AddBox("Hear").PlaceMiddle(Anchor.Right, -88, 0, 96, 96);
        disc.AddRoundButton("headphones", OnBtnPreview);
        preview = disc.Node.Find("Icon")!.Get<Image>()!;
        TakeTaps();
    }

    public OnlineSongItem Init(ConfigSongDataItem data, int pos)
    {
        // Taken before the early return: after a search the same song can stay in the row at
        // another place, and both the log and the host's choice count from it.
        this.pos = pos;
        // Songs of the content service have no number: their own name tells them apart.
        if (songModel?.GetCorrectSongId() == data.GetCorrectSongId()) return this;
        songModel = data;
        // A cover can arrive after the row has moved on to another song; the check drops it then.
        cover.ShowCover(data, () => songModel == data);
        titleText.Say(Words.Plain(data.songName));
        authorText.Say(data.ShownSinger);
        var difficulty = SongCardUGUI.DifficultyOf(data);
        // Whether the line shows depends on typeSong alone. Its words and colour come from the
        // difficulty, or from typeSong where the difficulty is empty.
        diffTxt.Node.IsOn = data.typeSong.Length > 0;
        diffTxt.Say(difficulty.IsEmpty ? Words.Plain(data.typeSong) : difficulty);
        diffTxt.Colour = difficulty.IsEmpty ? LabelConfig.GetLabelColor(data.typeSong) : Palette.Aqua;
        // Has to follow the switch of diffTxt above, since the layout depends on whether that line
        // is on.
        Arrange();
        CheckPreviewStatus();
        // Stops the wait begun for the song before, so that a row scrolled past quickly logs
        // nothing for it.
        Tween.Stop(this);
        Tween.Call(SecondsSeen, LogSongImpression, this);
        return this;
    }

    protected override void Enabled()
    {
        foreach (var kind in PreviewNews) this.Hear(kind, OnPreview);
    }

    protected override void Disabled()
    {
        // A row switched off within the two seconds does not count as seen.
        Tween.Stop(this);
    }

    /// <summary>The lines that are there stand around the middle.</summary>
    private void Arrange()
    {
        const float left = CoverSide + 48, right = 160;
        // The lines are 52, 42 and 40 high: 134 with the last one, 94 without. In a row of 176 the
        // title thus starts at 21 or at 41, leaving the same space above and below.
        var top = (Height - (diffTxt.Node.IsOn ? 134 : 94)) / 2;
        titleText.Box.FillTop(52, top, left, right);
        authorText.Box.FillTop(42, top + 52, left, right);
        diffTxt.Box.FillTop(40, top + 94, left, right);
    }

    private void LogSongImpression() => AnalyticsHelper.Instance.LogSongImpression(this, songModel, GlobalService.Instance.GetDetailSongLoc(pos, ""), "battle_mode");

    private void OnBtnPreview()
    {
        if (songModel is not { } song) return;
        PlaySongPreviewManager.Instance.TogglePreview(song);
        CheckPreviewStatus();
    }

    /// <summary>
    /// The message is not read. Each row asks about its own song, so when another song starts, the
    /// row that was playing goes back to the headphones.
    /// </summary>
    private void OnPreview(Message message) => CheckPreviewStatus();

    private void CheckPreviewStatus() => preview.ShowPreview(songModel);
}
