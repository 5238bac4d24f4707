using System.Numerics;
using System.Runtime.InteropServices;
using Stage.World;

namespace Game.Gameplay.Engine;

// What follows from the path's shape, anew with each build: the area in which a finger counts as on it, and the arrows along it.
public sealed partial class SlideTile
{
    /// <summary>
    /// The area reaches this far over the path's sides and ends, in tile widths. With more at the sides, a finger that rests on the
    /// lane which the path leaves would still be on it.
    /// </summary>
    public float modOffsetX = 0.3f, modOffsetY = 0.2f;

    /// <summary>Where the path moves aside, the side that it leaves stays open for this part of the way, counted from above.</summary>
    public float modPercentY = 0.125f;

    public SpriteRenderer? firstArrow;
    public Vector2 offsetFirstArrow;

    /// <summary>The first one is the template for more.</summary>
    public List<SpriteRenderer> arrows = [];

    /// <summary>What lights up as the light passes, one for each arrow.</summary>
    public List<Particles> particles = [];

    /// <summary>Shows developers the area.</summary>
    public Ribbon? line;

    private readonly List<ArrPos> arrowPlaces = [];
    private readonly List<Vector2> outline = [];
    private PolygonCollider area = null!;
    private int idxParticle;

    private readonly record struct ArrPos(Vector2 position, float angle);

    /// <summary>How many arrows lie on the first part of the path, up to 2.</summary>
    public int GetLastArrowOfFirstSegIdx()
    {
        var count = 0;
        while (count < 2 && count < arrows.Count && linePoints.Count > 1 && arrows[count].Node.LocalPosition.Y < linePoints[1].Y) count++;
        return count;
    }

    private void UpdateCollider()
    {
        var mesh = tileRenderer.lineMesh;
        if (mesh.vertices.Count < 2 || mesh.meshPoints.Count < 2) return;
        guide?.SetPoints(CollectionsMarshal.AsSpan(mesh.limitedPoints));
        PlaceArrows(CollectionsMarshal.AsSpan(mesh.meshPoints), mesh.limitedPoints[0]);
        Outline(CollectionsMarshal.AsSpan(mesh.vertices));
        area.SetPoints(CollectionsMarshal.AsSpan(outline));
        area.IsOn = true;
        if (line == null) return;
        line.IsOn = showDebugLine;
        if (showDebugLine) line.SetPoints(CollectionsMarshal.AsSpan(outline));
    }

    private void PlaceArrows(ReadOnlySpan<Vector2> path, Vector2 foot)
    {
        if (firstArrow != null)
        {
            firstArrow.Node.LocalPosition = new Vector3(foot + offsetFirstArrow, 0);
            firstArrow.Node.LocalAngle = AngleOf(path[1] - path[0]);
            firstArrow.IsOn = true;
        }

        arrowPlaces.Clear();
        for (var k = 1; k < path.Length; k++)
        {
            var way = path[k] - path[k - 1];
            var parts = way.Y > 8 ? 4 : way.Y > 6 ? 3 : 2;
            for (var j = 1; j < parts; j++) arrowPlaces.Add(new ArrPos(path[k - 1] + way * j / parts, AngleOf(way)));
        }

        if (arrows.Count == 0) return;
        for (var missing = arrowPlaces.Count - arrows.Count; missing > 0; missing--) AddArrow();
        for (var i = 0; i < arrowPlaces.Count && i < arrows.Count; i++)
        {
            arrows[i].Node.LocalPosition = new Vector3(arrowPlaces[i].position, 0);
            arrows[i].Node.LocalAngle = arrowPlaces[i].angle;
            arrows[i].IsOn = true;
        }
    }

    /// <summary>Only arrows that can light up are used.</summary>
    private void AddArrow()
    {
        var copy = ExtendedGameObject.Instantiate(arrows[0], Node);
        copy.IsOn = false;
        if (copy.Node.GetBelow<Particles>() is not { } light) return;
        arrows.Add(copy);
        particles.Add(light);
    }

    private void HideArrows()
    {
        if (firstArrow != null) firstArrow.IsOn = false;
        foreach (var arrow in arrows) arrow.IsOn = false;
    }

    /// <summary>Many wait in the pool: those that shine no more are not asked each frame.</summary>
    private void SwitchLightsOff()
    {
        foreach (var light in particles) light.IsOn = false;
    }

    /// <returns>Whether the light has come to one.</returns>
    private bool LightNextArrow(float height)
    {
        if (idxParticle >= particles.Count || !arrows[idxParticle].IsOn || height < arrows[idxParticle].Node.Position.Y - 1) return false;
        arrows[idxParticle].IsOn = false;
        particles[idxParticle].IsOn = true;
        particles[idxParticle++].Play();
        return true;
    }

    /// <summary>Up the right side and down the left one.</summary>
    private void Outline(ReadOnlySpan<Vector2> vertices)
    {
        var aside = new Vector2(contentSize.X * modOffsetX, 0);
        var beyond = new Vector2(0, contentSize.X * modOffsetY);
        outline.Clear();
        for (var k = 1; k < vertices.Length; k += 2)
        {
            var corner = vertices[k] + aside;
            if (k == 1) outline.Add(corner - beyond);
            else if (vertices[k].X < vertices[k - 2].X) AddLag(vertices[k - 2] + aside, corner);
            outline.Add(corner);
        }
        outline.Add(vertices[^1] + aside + beyond);
        outline.Add(vertices[^2] - aside + beyond);
        for (var k = vertices.Length - 2; k >= 0; k -= 2)
        {
            var corner = vertices[k] - aside;
            outline.Add(corner);
            if (k == 0) outline.Add(corner - beyond);
            else if (vertices[k].X > vertices[k - 2].X) AddLag(vertices[k - 2] - aside, corner);
        }
    }

    /// <summary>A finger that follows late is still on the path.</summary>
    private void AddLag(Vector2 below, Vector2 corner)
    {
        if (modPercentY > 0) outline.Add(below with { Y = corner.Y - (corner.Y - below.Y) * modPercentY });
    }

    /// <summary>From pointing up.</summary>
    private static float AngleOf(Vector2 way) => MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90;
}
