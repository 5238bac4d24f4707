using System.Numerics;
using System.Runtime.InteropServices;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Draws a slide's path up to a height. However often that changes in a frame, the mesh is built once, at its end.</summary>
public sealed partial class SlideTileRenderer : MeshRenderer
{
    public readonly SimpleMeshBuilder.LineMesh lineMesh = new();

    public float alpha = 1;
    public float scaleWidth = 1;

    /// <summary>Width of the ribbon and the height up to which it is drawn.</summary>
    public Vector2 size = Vector2.One;

    private readonly List<Vector2> allPoints = [];
    private bool shouldBuild, fullFilled;

    /// <summary>Raised after each build.</summary>
    public Action? OnBuildCompleted { get; set; }

    /// <summary>Where the drawn ribbon ends.</summary>
    public Vector2 EndPosition => lineMesh.endPosition;

    public void InitWithPoints(List<Vector2> pointsDraw, Vector2 size)
    {
        this.size = size;
        usePoints = true;
        allPoints.Clear();
        allPoints.AddRange(CollectionsMarshal.AsSpan(pointsDraw));
    }

    /// <summary>Plans a build. A path of which less than two points are wanted is hidden.</summary>
    /// <param name="filled">In the look of a path that is full.</param>
    public void Build(bool filled)
    {
        if (usePoints ? allPoints.Count == 0 : segmentLength <= 0) return;
        lineMesh.points.Clear();
        if (usePoints) AddPoints();
        else AddSegments();
        if (lineMesh.points.Count < 2)
        {
            IsOn = false;
            return;
        }
        (lineMesh.width, lineMesh.limitY) = (size.X, size.Y);
        (lineMesh.scaleWidth, lineMesh.alpha) = (scaleWidth, alpha);
        IsOn = shouldBuild = true;
        fullFilled = filled;
    }

    /// <summary>Builds what is planned now.</summary>
    public void DoBuild()
    {
        if (!shouldBuild) return;
        Lay();
        shouldBuild = false;
        OnBuildCompleted?.Invoke();
    }

    /// <summary>Draws the path that lies there in other colours; nothing else about it changes.</summary>
    public void Repaint(List<Tint> colours)
    {
        lineMesh.pointColors = colours;
        if (!shouldBuild && lineMesh.points.Count > 1) Lay();
    }

    private void Lay()
    {
        if (fullFilled) lineMesh.Build2();
        else lineMesh.Build();
        if (corner > 0) Round();
        else Mesh = lineMesh.mesh;
    }

    public void SetAlpha(float value)
    {
        alpha = value;
        lineMesh.SetAlpha(value);
        foreach (ref var colour in CollectionsMarshal.AsSpan(Mesh.Colours)) colour = colour.WithAlpha(value);
    }

    protected override void LateUpdate() => DoBuild();

    private void AddPoints()
    {
        foreach (var point in CollectionsMarshal.AsSpan(allPoints))
        {
            lineMesh.points.Add(point);
            if (point.Y >= size.Y) break;
        }
    }
}
