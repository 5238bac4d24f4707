/*
 * Builds the result page of a match once and plays its arrival. Build makes the nodes, keeps them
 * in fields and leaves the page switched off. Setup then fills in the song and the replay button
 * and lets the rows enter, and OnFinish adds headline, medal and burst through Celebrate and the
 * rating through ShowNews. ShowReplay, EnterRows, Celebrate and ShowNews read Standing, so it must
 * be set before they run.
 */
using System.Numerics;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

// How the result looks, and how it comes: the last place first, then the burst for the winner.
public sealed partial class ResultOnlineControllerSyncOp3
{
    /// <summary>
    /// Ties the row array, the headlines and the medal art together: Celebrate clamps a place to 0
    /// to Rows - 1 and uses it as an index, so a fifth row needs a fifth headline and a picture
    /// ranks/5.
    /// </summary>
    private const int Rows = 4;
    /// <summary>
    /// RowStep is 152 + 20 = 172, so four rows take 688 and their block runs from 660 to 1348.
    /// </summary>
    private const float RowStep = ResultOnlineItemView.High + 20, FirstRow = 660, EachRow = 0.14f;

    private static readonly string[] headlines = ["Battle.Place.1", "Battle.Place.2", "Battle.Place.3", "Battle.Place.4"];

    private readonly ResultOnlineItemView[] listItem = new ResultOnlineItemView[Rows];
    private PlaceGlide glide = null!;
    private Label headline = null!, news = null!, songName = null!, authorName = null!;
    private Image cover = null!, burst = null!, medal = null!, favoriteObj = null!;
    private Node known = null!, btnClose = null!, btnShare = null!, favoriteBtn = null!, addPlaylistBtn = null!;
    private Progress songShardSlider = null!;
    private ActionButton replay = null!, alone = null!;
    private Row buySongObj = null!;

    public static ResultOnlineControllerSyncOp3 Build(Box page) => page.AddBox("Result").Fill().With<ResultOnlineControllerSyncOp3>(result =>
    {
        var all = result.Box();
        all.AddBox("Ground").Fill().AddPlain(Palette.NightBlue).IsTarget = true;
        all.AddBox("Glow").PlaceMiddle(Anchor.Top, 0, -380, 1080, 900).AddArt("stage/aurora-1", Tint.FromRgb(0x8C7BFF, 0.45f)).Blend = Blend.Additive;
        // Starts with alpha 0, so it stays unseen until Celebrate fades it in for a winner.
        result.burst = all.AddBox("Burst").PlaceMiddle(Anchor.Top, 0, -330, 760, 760).AddArt("fx/burst", Palette.Gold.WithAlpha(0));
        result.burst.Blend = Blend.Additive;
        result.medal = all.AddBox("Medal").PlaceMiddle(Anchor.Top, 0, -300, 220, 220).AddArt("ranks/1");
        result.headline = all.AddBox("Headline").PlaceMiddle(Anchor.Top, 0, -480, 960, 110).AddLine("", TypeScale.Headline.Centred() with { Size = 80 });
        result.news = all.AddBox("News").PlaceMiddle(Anchor.Top, 0, -566, 960, 56).AddLine("", TypeScale.Text.Centred().Number(), Palette.Ice);

        var rows = all.AddBox("Rows").FillTop(Rows * RowStep, FirstRow, Space.Page, Space.Page);
        for (var i = 0; i < Rows; i++)
        {
            result.listItem[i] = rows.AddPart<ResultOnlineItemView>();
            result.listItem[i].Box.FillTop(ResultOnlineItemView.High, i * RowStep);
            // The number belongs to the row and stays; RefreshUI puts the players into the rows by
            // place, so slot 0 is place 1.
            result.listItem[i].SetIndex(i + 1);
        }
        // The glide gets the bodies, while EnterRows animates the boxes around them, so a change
        // of places does not disturb a row that is still entering.
        result.glide = new PlaceGlide([.. result.listItem.Select(static row => row.Body)], new Vector2(0, -RowStep));
        // The last row ends at 660 + 3 * 172 + 152 = 1328 and this box starts at 1344, 16 below
        // it. ShowNotes reaches it through the slider's Above, so the slider must stay its direct
        // child.
        var notes = all.AddBox("Notes").FillTop(48, FirstRow + Rows * RowStep - 4, Space.Page + 12, Space.Page + 12);
        notes.AddBox("Icon").PlaceMiddle(Anchor.Left, 24, 0, 44, 44).AddArt("icons/music", Palette.Aqua);
        result.songShardSlider = notes.AddPart<Progress>();
        result.songShardSlider.Box.Fill(72, 0, 0, 0);
        notes.Node.IsOn = false;
        result.BuildSong(all);
        result.BuildAnswers(all);
        // Switched off last, when everything is built. Setup switches the page on, and Enabled
        // reads Standing, which is not set yet here.
        result.medal.Node.IsOn = result.Node.IsOn = false;
    });

    private void BuildSong(Box all)
    {
        var place = all.AddBox("Song").FillBottom(132, 372, Space.Page, Space.Page);
        var strip = place.AddBox("Known").Fill();
        known = strip.Node;
        cover = strip.AddBox("Cover").PlaceMiddle(Anchor.Left, 60, 0, 112, 112).AddCover(null);
        songName = strip.AddBox("Name").FillTop(52, 20, 144, 0).AddLine("", TypeScale.Text.Bold());
        authorName = strip.AddBox("Artist").FillTop(44, 72, 144, 0).AddLine("", TypeScale.Small, Palette.QuietText);
        // This disc and the heart below share x -88, so showing both would stack them.
        addPlaylistBtn = Disc("Playlist", -88, "plus", OnAddToPlaylistClick).Node;
        var heart = Disc("Favourite", -88, "heart", ToggleFavorite);
        (favoriteBtn, favoriteObj) = (heart.Node, heart.Node.Find("Icon")!.Get<Image>()!);
        btnShare = Disc("Share", -212, "share", ShareScreenShot).Node;
        // OnFinish decides whether it appears, by the configuration's useFacebookLogin.
        btnShare.IsOn = false;
        buySongObj = place.AddPart<Row>("Buy");
        buySongObj.Box.Fill();

        Box Disc(string name, float x, string icon, Action clicked)
        {
            var disc = all.AddBox(name).PlaceMiddle(Anchor.TopRight, x, -88, 96, 96);
            disc.AddRoundButton(icon, clicked);
            return disc;
        }
    }

    private void BuildAnswers(Box all)
    {
        // Gets no text here, because that depends on whether the match is ranked; ShowReplay adds
        // it from Setup.
        replay = all.AddPart<ActionButton>("Replay").OnClick(OnReplay);
        replay.Box.FillBottom(KidMode.HeightOf(ActionButton.MainHeight), 212, Space.Page, Space.Page);
        alone = all.AddPart<ActionButton>("Alone").Show("Battle.Alone", sign: "music").OnClick(PlaySongWithNormal);
        alone.Box.FillBottom(KidMode.HeightOf(ActionButton.Height), 72, Space.Page, Space.Page);
        var home = all.AddBox("Close").PlaceMiddle(Anchor.TopLeft, 88, -88, 96, 96);
        home.AddRoundButton("home", CloseResult);
        // CanBack asks whether this node is visible, so hiding it also turns off the back key.
        btnClose = home.Node;
    }

    private void ShowReplay() => replay.Show(Standing.IsRanked ? "Battle.Rematch" : "Battle.Replay", ButtonLook.Gold, "swords");

    private void ShowSong()
    {
        songName.Say(Words.Plain(Song?.songName));
        authorName.Say(Song?.ShownSinger ?? default);
        cover.ShowCover(Song?.coverUrl);
        ResetStatusSong();
    }

    /// <summary>A song that is for sale and not the player's yet is offered in place of its name.</summary>
    private void ResetStatusSong()
    {
        // Without a song, or with an id of 0 or below, there is nothing to look up: sold stays
        // null and the plain name is shown.
        var sold = Song is { id: > 0 } song ? ConfigManager.Instance.configSongData?.GetSongDataItemById(song.id) : null;
        buySongObj.Node.IsOn = sold != null && SongSale.PriceOf(sold) > 0 && !SongCardUGUI.checkSongUnlock(sold);
        known.IsOn = !buySongObj.Node.IsOn;
        // Past this point the offer is on, which needs a sold that is not null; the ! marks below
        // rest on that.
        if (known.IsOn) return;
        var (art, owned) = SongSale.MoneyFor(sold!);
        buySongObj.Show(Words.Plain(sold!.songName), Parts.CoverOf(sold.coverUrl), second: "491").Price().Show(art, SongSale.PriceOf(sold), owned, BuySong, BuySong);
    }

    /// <summary>The last place first: the winner is worth the wait.</summary>
    private void EnterRows()
    {
        // With three players the rows start at 0 for the third, 0.14 for the second and 0.28 for
        // the first. RefreshUI must have run before, since it decides which rows are on.
        for (var i = 0; i < Rows; i++)
            if (listItem[i].Node.IsOn) listItem[i].Box.Enter(delay: (Standing.Players.Count - 1 - i) * EachRow);
    }

    private void Celebrate(int place)
    {
        // Without a point nobody has won, and places mean nothing.
        var isWon = Standing.Players is [{ score: > 0 }, ..];
        // A place from 0 picks the headline: 0 gives the first, and 5 is clamped to 3 and gives
        // the fourth.
        headline.Say(isWon ? headlines[Math.Clamp(place, 0, Rows - 1)] : "192");
        medal.Node.IsOn = isWon;
        medal.Sprite = Art.Sprite($"ranks/{Math.Clamp(place, 0, Rows - 1) + 1}");
        medal.Node.Reward(Rows * EachRow);
        // Four rows give 0.56 + 0.1 = 0.66, after the winner's row has started at 0.42; the news
        // follows at 0.76.
        headline.Box.Enter(delay: Rows * EachRow + 0.1f);
        if (place != 0 || Standing.Own is not { score: > 0 }) return;
        AudioEffectManager.Instance.PlayOnlineWinResult();
        burst.FadeTo(0.8f, Motions.RewardSeconds).Delay(Rows * EachRow).RealTime();
        Tween.Number(0, -360, 30, angle => burst.Node.LocalAngle = angle, burst.Node).Ease(Ease.Linear).RealTime();
    }

    /// <summary>How the rating and the notes have changed.</summary>
    private void ShowNews()
    {
        // Runs as the callback of OnProgressRecordWinLose, after the match is written down, so
        // both the rating and eloChange already include it.
        var elo = PlayerDataService.Instance.GetEloSystem();
        // A rise of 12 to 1212 reads +12 in the brackets, a loss of 7 reads −7 and no change ±0.
        // An unranked match clears the line.
        news.Say(Standing.IsRanked ? Words.Plain($"{Localization.Get("501")} {elo:N0} ({eloChange:+0;−0;±0})") : "");
        news.Box.Enter(delay: Rows * EachRow + 0.2f);
    }
}
