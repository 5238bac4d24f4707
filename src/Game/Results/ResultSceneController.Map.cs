using System.Collections;
using System.Numerics;
using Game.App;
using Game.Config;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Results;

// The stars of this run fly to those gathered before. Together they may open the next page of the map.
public partial class ResultSceneController
{
    private const float FlySeconds = 1, FillAfterStars = 0.8f;

    private int lastTotalStar;

    public Node progressMapParent = null!;
    public ProgressFillWithTrack progressMapFillWithTrack = null!;
    public Box destStarFly = null!;

    private static int TotalStars => PlayerDataService.Instance.GetPlayerData().GetTotalStar();

    private void InitProgressMap()
    {
        lastTotalStar = Math.Min(ResultMemory.StarsBefore, TotalStars);
        // Whoever plays before the map was ever seen has its first page already.
        foreach (var page in ConfigManager.Instance.configMapData?.maps ?? []) ConfigManager.Instance.configMapData!.UnlockMap(lastTotalStar, page);
        progressMapParent.IsOn = ConfigManager.Instance.configMapData?.GetNextMap(TotalStars) != null;
        if (progressMapParent.IsOn) progressMapFillWithTrack.ShowAt(lastTotalStar);
    }

    private void ShowAnimationFillMap()
    {
        if (ConfigManager.Instance.configMapData is not { } map) return;
        var next = map.GetNextMap(TotalStars, out var isOpened);
        if (next == null) return;
        var gained = TotalStars - lastTotalStar;
        for (var i = 0; i < Math.Min(gained, stars.Length); i++) Fly(stars[i].Box);
        progressMapFillWithTrack.InitProgressWithAnim(lastTotalStar, gained > 0 ? FillAfterStars : 0, () =>
        {
            lastTotalStar = TotalStars;
            if (isOpened) Run(TellOfPage(map, next));
        });
    }

    /// <summary>It leads away from here, so the gifts of the song come first.</summary>
    private IEnumerator TellOfPage(MapDataPositionList map, MapDataPosition page)
    {
        yield return Wait.While(SV_Root.IsCovering);
        if (isLeaving) yield break;
        UGUI_Home.selectedSongMapIndex = page.id;
        SceneManager.Instance.OpenPopup(Scenes.CongratUnlockMapPopup, new CongratUnlockMapPopupData(() =>
        {
            map.UnlockMap(TotalStars, page);
            Menu();
        }));
    }

    private void Fly(Box from)
    {
        var star = from.Node.Parent!.AddBox("Flying").PlaceMiddle(Anchor.Middle, 0, 0, from.Width, from.Height);
        star.AddArt("stars/star");
        var (start, end) = (from.Position, destStarFly.PointTo(from.Node.Parent!.Box(), destStarFly.Area.Center));
        Tween.Number(0, 1, FlySeconds, at =>
        {
            star.Position = Vector2.Lerp(start, end, at);
            star.Node.LocalScale = new Vector2(float.Lerp(1, 0.1f, at));
        }, star).Ease(Ease.InOutQuad).RealTime().OnDone(star.Node.Destroy);
    }
}
