using System.Numerics;
using Game.App;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Playlists;
using Game.Profile;
using Stage.Drawing;
using Stage.Frame;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

// One joy after another: the stars, the count, what is new, and then what to do next. A tap shows all at once.
public partial class ResultSceneController
{
    private const float FirstStar = 0.3f, StarEvery = 0.35f, AfterStars = 0.35f, AfterNews = 0.3f;
    private const float DegreesASecond = 12, SparkSeconds = 0.55f, SparkReach = 240;
    private const float MascotTravel = 260, MascotSeconds = 0.5f;
    private const int Sparks = 9;

    private readonly List<(float At, Action Do)> steps = [];
    private int nextStep;
    private float shownFor;

    public Image burst = null!;
    /// <summary>The buttons at the foot.</summary>
    public Box answers = null!;

    /// <summary>Puts everything in its place now.</summary>
    public void ShowAll()
    {
        if (nextStep >= steps.Count) return;
        while (nextStep < steps.Count) steps[nextStep++].Do();
        foreach (var mark in stars.Concat(crowns)) Tween.Stop(mark.Node, complete: true);
        foreach (var part in (object[])[textScore, burst, mascot.Box, newBest, textBest.Box, WaysOn, textBest.Node.GetOrAdd<Group>(), WaysOn.Node.GetOrAdd<Group>()])
            Tween.Stop(part, complete: true);
    }

    protected override void Update()
    {
        // A long first frame is not to swallow the first star.
        shownFor += Math.Min(Time.RealDelta, 0.05f);
        while (nextStep < steps.Count && steps[nextStep].At <= shownFor) steps[nextStep++].Do();
        burst.Node.LocalAngle = -DegreesASecond * shownFor;
    }

    private void Plan(int star, int crown, bool isBest)
    {
        steps.Clear();
        (nextStep, shownFor) = (0, 0);
        Clear(crown);
        var at = FirstStar;
        foreach (var (row, count, art) in ((Image[], int, string)[])[(stars, star, "stars/star"), (crowns, crown, "stars/crown")])
        {
            for (var i = 0; i < Math.Min(count, row.Length); i++, at += StarEvery)
            {
                var mark = row[i];
                steps.Add((at, () => Light(mark, art)));
            }
        }
        if (star + crown > 0) at += AfterStars - StarEvery + Motions.RewardSeconds / 2;
        steps.Add((at, () => ShowMascot(star >= 3)));

        var score = Counter.score;
        steps.Add((at, () => textScore.CountTo(0, score)));
        at += score > 0 ? Motions.CountSeconds : 0;
        steps.Add((at, () => ShowNews(isBest && score > 0)));
        steps.Add((at + AfterNews, () =>
        {
            WaysOn.Node.IsOn = true;
            WaysOn.Enter();
            BeginTimer();
            ShowAnimationFillMap();
            Fault.Raise(Told, this);
            // Boxes that were hit in the song.
            if (SongRun.Current.BonusTiles > 0 && GlobalService.Instance.boxEventInGame > 0) SceneManager.Instance.OpenPopup(Scenes.BoxEventCollecting, new BoxCollectData(static () => LevelGift.Give()));
            else if (!isInTutorial && !SV_Root.IsCovering() && !LevelGift.Give()) PlaylistTutorial.TutorialAddToPlaylist(toPlaylist);
        }));
    }

    /// <summary>It looks in from the side, glad or sad.</summary>
    private void ShowMascot(bool isHappy)
    {
        mascot.Sprite = Art.Sprite(isHappy ? "mascot/happy" : "mascot/sad");
        mascot.Node.IsOn = true;
        var end = mascot.Box.Position;
        Tween.Number(MascotTravel, 0, MascotSeconds, x => mascot.Box.Position = end with { X = end.X + x }, mascot.Box).Ease(Ease.InOutCubic).RealTime();
        if (isHappy) AudioEffectManager.Instance.PlayEndLess();
        else AudioEffectManager.Instance.PlayLessThan3Star();
    }

    private void Clear(int crown)
    {
        foreach (var (row, art) in ((Image[], string)[])[(stars, "stars/star-off"), (crowns, "stars/crown-off")])
        {
            foreach (var mark in row)
            {
                Tween.Stop(mark.Node);
                (mark.Sprite, mark.Node.LocalScale) = (Art.Sprite(art), Vector2.One);
            }
        }
        crownRow.IsOn = crown > 0;
        Tween.Stop(textScore);
        textScore.Text = "0";
        Tween.Stop(burst);
        burst.Alpha = 0;
        (textBest.Node.IsOn, newBest.IsOn, answers.Node.IsOn, groupNewUserTutorial.Node.IsOn) = (false, false, false, false);
        Tween.Stop(mascot.Box, complete: true);
        mascot.Node.IsOn = false;
    }

    private void Light(Image mark, string art)
    {
        mark.Sprite = Art.Sprite(art);
        mark.Node.Reward();
        if (burst.Alpha == 0) burst.FadeTo(0.55f, Motions.RewardSeconds).RealTime();
        for (var i = 0; i < Sparks; i++) Throw(mark.Box, i);
        AudioEffectManager.Instance.PlayStarCrownShow();
    }

    /// <summary>Sparks fly out of a star and go out.</summary>
    private static void Throw(Box star, int index)
    {
        var spark = star.AddBox("Spark").PlaceMiddle(Anchor.Middle, 0, 0, 64 - index % 3 * 14, 64 - index % 3 * 14);
        var light = spark.AddArt("fx/spark", Palette.Gold);
        light.Blend = Blend.Additive;
        var angle = (index + 0.3f * (index % 2)) * MathF.Tau / Sparks;
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * SparkReach * (0.75f + 0.25f * (index % 3) / 2);
        Tween.Number(0, 1, SparkSeconds, part =>
        {
            spark.Position = way * part;
            light.Alpha = 1 - part * part;
        }, spark).Ease(Ease.OutCubic).RealTime().OnDone(spark.Node.Destroy);
    }

    private void ShowNews(bool isNewBest)
    {
        newBest.IsOn = isNewBest;
        textBest.Node.IsOn = !isNewBest;
        if (isNewBest)
        {
            newBest.Reward();
            AudioEffectManager.Instance.PlayNewBestScore();
            return;
        }
        var highest = Song is { } song && PlayerDataService.Instance.GetSongData(song) is { } best ? best.GetBestScore() : Counter.score;
        textBest.Text = $"{Localization.Get("676")}  {highest:N0}";
        textBest.Node.IsOn = highest > 0;
        textBest.Box.Enter();
    }
}
