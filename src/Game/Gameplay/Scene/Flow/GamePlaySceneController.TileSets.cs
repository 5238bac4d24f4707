using System.Collections;
using System.Numerics;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// The tile sets that the player may choose from before the first tap.
public partial class GamePlaySceneController
{
    private const float CentreSeconds = 0.2f;

    /// <summary>Which way <see cref="MovingLocalX"/> goes.</summary>
    public bool moveRightToLeft;

    /// <summary>The chosen one.</summary>
    private TileSetItem? _previousTileSet;

    private static ThemeShopConfig Shop => ConfigManager.Instance.configsFrb?.themeShopConfig ?? new ThemeShopConfig();

    /// <summary>Builds the strip and shows it.</summary>
    public void ShowTileSetSelection()
    {
        var isSecond = ConfigABThemeSelection.RunSelectionThemeV2;
        var (panel, content, template) = isSecond
            ? (panelSelectTileSetV2, contentSelectionV2, tileSetItemV2)
            : (panelSelectTileSet, contentSelection, tileSetItem);
        if (panel == null || content == null || template == null) return;
        panel.IsOn = true;
        var played = isSecond && forceThemePlayed ? ConfigABThemeSelection.themePlayedName : GlobalService.Instance.actionPhaseThemes;
        foreach (var tileSet in tileSets)
        {
            if (isSecond)
            {
                if (tileSet is not { tileStart: not null, tileLose: not null, tileStartCheckPoint: not null, tiles.Count: > 0 }) continue;
                tileSet.selectionThemeV2Data = ConfigABThemeSelection.configTheme.listTheme.Find(entry => entry.name == tileSet.name);
            }
            var item = ExtendedGameObject.Instantiate(template, content);
            item.Node.IsOn = true;
            item.OnClick = ChangeTileSet;
            item.Setup(tileSet, Node);
            if (item._tileSet?.name != played) continue;
            _previousTileSet = item;
            item.Select();
        }
        if (isSecond) Run(ScrollItemSelectTile(_previousTileSet, delay: true));
    }

    public void ChangeTileSet(TileSetItem? item)
    {
        if (isSelectTheme || item?._tileSet is not { } tileSet || item == _previousTileSet) return;
        if (startTile == null) setLaneDefault(tileSet);
        else if (!ConfigABThemeSelection.RunSelectionTheme) resetLane(tileSet);
        SetTileStart(tileSet);
        coreGamePlay.tileProvider?.Use(tileSet);
        GamePlayLoseLogic.Instance.SetSpriteLose(tileSet.tileLose!);
        _previousTileSet?.UnSelect();
        item.Select();
        _previousTileSet = item;
        if (ConfigABThemeSelection.RunSelectionThemeTiles || ConfigABThemeSelection.RunSelectionTheme)
            AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("theme_selection", "name", tileSet.name.ToLowerInvariant());
        Run(ScrollItemSelectTile(item, delay: false));
    }

    /// <summary>Brings an item to the middle of the strip.</summary>
    /// <param name="delay">The strip has yet to be laid out.</param>
    public IEnumerator ScrollItemSelectTile(TileSetItem? item, bool delay)
    {
        if (delay) yield return Wait.EndOfFrame;
        if (panelSelectTileScrollRect is not { } view || !item.IsAlive()) yield break;
        var x = item.Node.Box().PointTo(view.Box, item.Node.Box().Area.Center).X;
        var target = Math.Clamp(view.Offset.X + x - view.Box.Area.Center.X, 0, view.End.X);
        Tween.Stop(view);
        view.ScrollTo(new Vector2(target, view.Offset.Y), CentreSeconds);
    }

    /// <summary>Puts a tile set's start tiles in place of those on the lanes.</summary>
    public void resetLane(TileSet? tileSet)
    {
        if (tileSet?.tileStart is not { } next || startTile is not { } current) return;
        current.Hide();
        next.ShowAtLane(current.lane);
        if (!IsShowCheckpoint) return;
        if (startTileCheckPoint == null)
        {
            CreateDefaultTileCheckpoint();
            startTileCheckPoint!.ShowAtLane((current.lane + 2) % GamePlayCore.MAX_LANE);
        }
        if (tileSet.tileStartCheckPoint is not { } saved) return;
        startTileCheckPoint.Hide();
        saved.ShowAtLane(startTileCheckPoint.lane);
    }

    /// <summary>Moves a node sideways by so much, and no further than the target.</summary>
    /// <returns>Whether it has arrived.</returns>
    public bool MovingLocalX(Node trans, float x, float targetPos)
    {
        var next = trans.LocalPosition.X + (moveRightToLeft ? -x : x);
        var isThere = moveRightToLeft ? next <= targetPos : next >= targetPos;
        trans.LocalPosition = trans.LocalPosition with { X = isThere ? targetPos : next };
        return isThere;
    }

    public void SetTileStart(TileSet tileSet)
    {
        startTile = tileSet.tileStart;
        if (IsShowCheckpoint)
        {
            startTileCheckPoint = tileSet.tileStartCheckPoint;
            if (startTileCheckPoint == null) CreateDefaultTileCheckpoint();
            tileStartCheckpoint = startTileCheckPoint;
        }
        if (!ConfigABThemeSelection.RunSelectionThemeV2 || startTile == null) return;
        startTile.selectionThemeV2Data = tileSet.selectionThemeV2Data;
        startTile.UpdateUIThemeSelectionV2();
    }

    /// <summary>A theme was chosen in the shop: its tiles take the place of those on the lanes.</summary>
    public void ReloadTileSet()
    {
        var tileSet = _Cosmetic.GetTileSet();
        if (Shop.themeShopEnable && tileSet.tileStart is { } template)
        {
            if (Shop.useTapToStartTile) themeShop?.startTile?.SetTextColor(template.TextColour);
            else
            {
                startTile?.Hide();
                startTile?.Node.Destroy();
                startTile = ExtendedGameObject.Instantiate(template, Node);
                startTile.SetCam(cam);
                startTile.ShowAtLane(2);
            }
        }
        UseTiles(tileSet);
    }

    public void ShowThemeShop()
    {
        if (themeShop == null) return;
        themeShop.Node.IsOn = IsTutorialDone && ConfigManager.Instance.configsFrb is not { safe_mode: true } && Shop.themeShopEnable;
        if (!themeShop.Node.IsOn || !Shop.useTapToStartTile || themeShop.startTile is not { } own) return;
        var colour = startTile?.TextColour ?? Tint.White;
        startTile?.Hide();
        startTile?.Node.Destroy();
        own.Node.IsOn = true;
        startTile = own;
        own.SetTextColor(colour);
        own.SetCam(cam);
    }
}
