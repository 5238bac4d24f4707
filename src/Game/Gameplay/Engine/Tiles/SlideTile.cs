using System.Numerics;
using System.Runtime.InteropServices;
using Game.Charts;
using Game.Config;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A tile whose path climbs through the lanes: its foot is pressed, and the finger stays on the path while the lanes pass.</summary>
/// <remarks>Its node stands in the middle of the first lane, and its path is given from there.</remarks>
public sealed partial class SlideTile : HeldTile
{
    /// <summary>The lane at the end of each part of the path. The engine lays it before it sets the tile up.</summary>
    public readonly List<int> intSegLane = [];

    /// <summary>The path, and the light on it.</summary>
    public SlideTileRenderer tileRenderer = null!, holdRenderer = null!;

    // Optional parts of the template.
    public BonusScoreInLongTile? scoreBonus;
    public Ribbon? guide;
    public Particles? holdEffect;
    public SpriteRenderer? holdLight;

    public float scaleWidth = 1;

    /// <summary>Remote settings of slides.</summary>
    public TileConfig? tileConfig;

    private const int LongestPath = 8;

    private readonly List<Vector2> linePoints = [];
    private float roundLength;

    public SlideTile() => distanFillNoteWithTouch = 1.25f;

    protected override void Created()
    {
        base.Created();
        area = Node.GetOrAdd<PolygonCollider>();
        tileRenderer.OnBuildCompleted = UpdateCollider;
        holdRenderer.OnBuildCompleted = MoveHoldEffect;
        ListenToFever();
        Rehearse();
        tileConfig = ConfigManager.Instance.configsFrb?.defaultConfig.tileConfig;
        if (tileConfig == null) return;
        (modOffsetX, modOffsetY, modPercentY) = (tileConfig.sliderOffsetX, tileConfig.sliderOffsetY, 1 - tileConfig.sliderPercentY);
        distanFillNoteWithTouch = tileConfig.sliderFill;
        scaleWidth = tileConfig.tileSlideWidth;
        showDebugLine = tileConfig.showLine;
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        Node.Position = Node.Position with { X = startX, Y = startY };
        SetSize(sizeX, sizeY);
        contentSize = new Vector2(sizeX, (note?.durationScaleApplied ?? 0) * cameraSpeed / currentScale);
        roundLength = contentSize.Y;
        scoreBonus?.ResetMe(true);
        ForgetFinger();
        hasExited = false;
        progress = 0;
        idxParticle = 0;
        tileRenderer.alpha = holdRenderer.alpha = 1;
        ShowFever(IsInFever);
        HideArrows();
        ShowPath(true);
        area.IsOn = false;
        SetLane(lane);
    }

    /// <summary>A slide has no box: its path is its hit area.</summary>
    public override void SetEnableHitbox(bool enable) { }

    /// <summary>Puts the foot on a lane and lays the path from there.</summary>
    public override void SetLane(int newLane)
    {
        lane = newLane;
        var engine = GamePlayCore.Instance;
        var wide = engine.tileSizeX;
        Node.Position = Node.Position with { X = engine.GetLaneX(0) };

        var aside = Math.Max(0, (scaleWidth - 1) * contentSize.X / 2);
        linePoints.Clear();
        linePoints.Add(new Vector2(aside + wide * lane, 0));
        var (before, height) = (lane, 0f);
        for (var i = 0; i < intSegLane.Count && i < noteData?.segmentDurationScaled?.Count; i++)
        {
            var next = intSegLane[i];
            var x = aside + wide * next;
            // A part shorter than a tile has no room to cross a whole lane.
            if (MidiGeneratorNew.tickPerTile > noteData.segmentMidi?[i]) x = Math.Max(aside, x + (next < before ? wide : -wide) / 2);
            height += cameraSpeed * noteData.segmentDurationScaled[i] / currentScale;
            linePoints.Add(new Vector2(x, height));
            before = next;
        }
        DrawPath();
    }

    public override void UpdateLanePos(int lane, float startX)
    {
        base.UpdateLanePos(lane, startX);
        SetLane(lane);
    }

    public override void SetNewLength(float length)
    {
        contentSize.Y = roundLength = length;
        SetLane(lane);
    }

    public override void OnUnused()
    {
        ForgetFinger();
        ShowPath(false);
        HideArrows();
        SwitchLightsOff();
    }

    public override bool IsTotallyOutOfScreen(float bottomY) => Node.Position.Y + contentSize.Y < bottomY;

    public override bool IsTouchableAreaOutOfScreen(float bottomY) => Node.Position.Y + tileSizeY < bottomY;

    public override bool IsYInsideTouchableRange(Vector2 point) => point.Y >= Node.Position.Y && point.Y <= Node.Position.Y + contentSize.Y;

    public override float GetYTop() => Node.Position.Y + roundLength;

    public override Vector2 GetSizeRender() => contentSize;

    public override float GetCompletePercent() => FillPercent;

    public override int GetCorrectEndLane() => endSliderLane;

    public override float GetPosXofTail() => tileRenderer.EndPosition.X;

    public override void LoseEffect() { }

    /// <summary>Where in the world the path is at a height; the tile's own place above its end.</summary>
    public float GetPosXByY(float y)
    {
        var points = CollectionsMarshal.AsSpan(tileRenderer.lineMesh.meshPoints);
        var place = tileRenderer.Node.Position;
        y -= place.Y;
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (y > to.Y || from.Y == to.Y) continue;
            return place.X + from.X + (to.X - from.X) * Math.Clamp((y - from.Y) / (to.Y - from.Y), 0, 1);
        }
        return startX;
    }

    /// <summary>Hit areas of slides are wide. Where they reach into other lanes, the tiles there come first.</summary>
    protected override void SetTouchOrder(int order) => area.Priority = order + Behind / 2;

    /// <summary>Lays a long path while the song loads, so that no list has to grow while it plays.</summary>
    private void Rehearse()
    {
        linePoints.Clear();
        for (var i = 0; i <= LongestPath; i++) linePoints.Add(new Vector2(i % 2, i));
        contentSize = new Vector2(1, LongestPath);
        foreach (var renderer in (ReadOnlySpan<SlideTileRenderer>)[tileRenderer, holdRenderer])
        {
            renderer.InitWithPoints(linePoints, contentSize);
            renderer.Build(false);
            renderer.DoBuild();
        }
        _ = guide?.Bounds;
        ShowPath(false);
        HideArrows();
        area.IsOn = false;
    }

    private void DrawPath()
    {
        tileRenderer.scaleWidth = holdRenderer.scaleWidth = scaleWidth;
        tileRenderer.InitWithPoints(linePoints, contentSize);
        tileRenderer.Build(false);
        holdRenderer.InitWithPoints(linePoints, contentSize with { Y = FillHeight });
        holdRenderer.Build(IsFull);
    }

    private void ShowPath(bool isShown)
    {
        tileRenderer.IsOn = holdRenderer.IsOn = isShown;
        if (guide != null) guide.IsOn = isShown;
        HideHoldEffect();
    }
}
