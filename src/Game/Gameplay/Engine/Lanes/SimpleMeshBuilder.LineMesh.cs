using System.Numerics;
using Stage.Drawing;

namespace Game.Gameplay.Engine;

public partial class SimpleMeshBuilder
{
    /// <summary>A ribbon along points that climb, cut off at a height. It is as wide everywhere, measured across the lanes.</summary>
    public sealed class LineMesh : SimpleMeshBuilder
    {
        private const float SamePlace = 1e-10f;

        /// <summary>The way, from its foot up.</summary>
        public List<Vector2> points = [];

        /// <summary>A colour for each point; the last one holds for the rest, unless they repeat.</summary>
        public List<Tint> pointColors = [];
        public bool repeat;

        public float width = 10;
        public float scaleWidth = 1;
        public float alpha = 1;

        /// <summary>Nothing is drawn above it.</summary>
        public float limitY;

        /// <summary>How far below the cut the sprite's end begins, and where in the sprite that is.</summary>
        public float offsetY, uvOffsetY;

        /// <summary>How far the guiding line keeps from both ends.</summary>
        public float limitTopY, limitBottomY;

        /// <summary>The middle of the ribbon as it is drawn, each point once.</summary>
        public List<Vector2> meshPoints = [];

        /// <summary>The same with its ends pulled in.</summary>
        public List<Vector2> limitedPoints = [];

        public Vector2 endPosition;

        private float HalfWidth => width * 0.5f * scaleWidth;

        public void Build()
        {
            Begin();
            limitedPoints.Clear();
            if (points.Count == 0) return;
            endPosition = points[^1];
            for (var i = 0; i < points.Count; i++)
            {
                var colour = GetColorByIndex(i);
                if (i > 0 && i == points.Count - 1 && limitY > 0 && offsetY > 0) AddEndCap(i, colour);
                var isCut = Cut(i, out var point);
                var along = i / (points.Count - 1f);
                if (along is > 0 and < 1 && uvOffsetY != 0) along = uvOffsetY;
                AddVertex(point, HalfWidth, HalfWidth, colour, along);
                if (meshPoints.Count == 0 || !IsSame(meshPoints[^1], point)) meshPoints.Add(point);
                if (!isCut) continue;
                endPosition = point;
                break;
            }
            CalcLimitedPoints();
            Finish();
        }

        /// <summary>The ribbon in the plain middle of its sprite, without ends.</summary>
        public void Build2()
        {
            Begin();
            if (points.Count == 0) return;
            endPosition = points[^1];
            for (var i = 0; i < points.Count; i++)
            {
                var colour = (pointColors.Count > 0 ? pointColors[i % pointColors.Count] : Tint.White).WithAlpha(alpha);
                var isCut = Cut(i, out var point);
                AddVertex(point, HalfWidth, HalfWidth, colour, Math.Min(uvOffsetY, i / Math.Max(1, points.Count - 1f)));
                meshPoints.Add(point);
                if (!isCut) continue;
                endPosition = point;
                break;
            }
            Finish();
        }

        /// <summary>Shows at once.</summary>
        public void SetAlpha(float value)
        {
            alpha = value;
            for (var i = 0; i < colors.Count; i++) colors[i] = colors[i].WithAlpha(value);
        }

        public Tint GetColorByIndex(int index) =>
            pointColors[repeat ? index % pointColors.Count : Math.Min(index, pointColors.Count - 1)].WithAlpha(alpha);

        /// <summary>The corners of a strip from one point to another.</summary>
        public static Vector2[] GetRectVertices(Vector2 p1, Vector2 p2, float w)
        {
            var way = p2 - p1;
            var aside = way.Length() < 0.00001f ? default : Vector2.Normalize(new Vector2(-way.Y, way.X)) * (w / 2);
            return [p1 + aside, p1 - aside, p2 - aside, p2 + aside];
        }

        public override object Clone()
        {
            var copy = (LineMesh)base.Clone();
            copy.points = [];
            copy.meshPoints = [];
            copy.limitedPoints = [];
            copy.pointColors = [.. pointColors];
            return copy;
        }

        private void Begin()
        {
            Clear();
            meshPoints.Clear();
        }

        private void Finish()
        {
            for (var i = 0; i + 3 < vertices.Count; i += 2) mesh.AddQuad(i, i + 2, i + 3, i + 1);
            Internal_Build();
        }

        /// <returns>Whether the ribbon ends here: then the point is where the way passes the cut.</returns>
        private bool Cut(int index, out Vector2 point)
        {
            point = points[index];
            if (index == 0 || limitY <= 0 || point.Y <= limitY) return false;
            point = AtHeight(points[index - 1], point, limitY);
            return true;
        }

        /// <summary>Keeps the sprite's end as long as it was drawn, however short the last part of the way is.</summary>
        private void AddEndCap(int last, Tint colour)
        {
            var (before, end) = (points[last - 1], points[last]);
            var gap = limitY - before.Y;
            var part = gap < offsetY ? 1 - gap / offsetY : 0;
            var along = uvOffsetY + part * (1 - uvOffsetY);
            if (gap < offsetY && last >= 2)
            {
                var earlier = GetColorByIndex(last - 1);
                UpdateVertex(vertices.Count - 1, AtHeight(points[last - 2], before, before.Y - (offsetY - gap)), HalfWidth, HalfWidth, earlier, uvOffsetY);
                AddVertex(before, HalfWidth, HalfWidth, earlier, along);
            }
            AddVertex(AtHeight(before, end, Math.Max(limitY - offsetY, before.Y)), HalfWidth, HalfWidth, colour, along);
        }

        private void CalcLimitedPoints()
        {
            if (meshPoints.Count < 2) return;
            for (var i = 0; i < meshPoints.Count; i++)
            {
                var point = meshPoints[i];
                if (i == meshPoints.Count - 1 && limitTopY > 0)
                {
                    if (meshPoints[i - 1].Y != point.Y) limitedPoints.Add(AtHeight(meshPoints[i - 1], point, limitY - limitTopY));
                }
                else if (i == 0 && limitBottomY > 0)
                {
                    limitedPoints.Add(AtHeight(point, meshPoints[1], point.Y + limitBottomY));
                }
                else
                {
                    limitedPoints.Add(point);
                }
            }
        }

        private void AddVertex(Vector2 p1, float x1, float x2, Tint color, float v)
        {
            vertices.Add(p1 with { X = p1.X - x2 });
            vertices.Add(p1 with { X = p1.X + x1 });
            colors.Add(color);
            colors.Add(color);
            uvs.Add(new Vector2(0, v));
            uvs.Add(new Vector2(1, v));
        }

        /// <param name="index">The right one of the pair.</param>
        private void UpdateVertex(int index, Vector2 p1, float x1, float x2, Tint color, float v)
        {
            if (index < 1 || index >= vertices.Count) return;
            vertices[index] = p1 with { X = p1.X + x1 };
            vertices[index - 1] = p1 with { X = p1.X - x2 };
            colors[index] = colors[index - 1] = color;
            uvs[index] = new Vector2(1, v);
            uvs[index - 1] = new Vector2(0, v);
        }

        private static Vector2 AtHeight(Vector2 from, Vector2 to, float y)
        {
            var rise = to.Y - from.Y;
            return new Vector2(rise == 0 ? from.X : from.X + (to.X - from.X) * (y - from.Y) / rise, y);
        }

        private static bool IsSame(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SamePlace;
    }
}
