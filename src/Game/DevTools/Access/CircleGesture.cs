using System.Numerics;
using Stage.Drawing;
using Stage.Pointers;

namespace Game.DevTools;

/// <summary>Recognises ten circles that one finger draws without leaving the screen.</summary>
public sealed class CircleGesture
{
    private const int numOfCircleToShow = 10, FewestPoints = 10;
    private const float SmallestStep = 10;

    private readonly List<Vector2> gestureDetector = [];
    private int gestureCount;

    /// <summary>Looks at the fingers; once a frame.</summary>
    public bool IsDone()
    {
        Span<Vector2> finger = stackalloc Vector2[1];
        return Follow(PointerHub.Touches(finger) == 1 ? finger[0] : null);
    }

    /// <param name="finger">None while there is no finger, or more than one.</param>
    public bool Follow(Vector2? finger)
    {
        if (finger is not { } place)
        {
            Forget();
            return false;
        }
        if (gestureDetector.Count > 0 && Vector2.Distance(place, gestureDetector[^1]) <= SmallestStep) return false;
        gestureDetector.Add(place);
        return gestureDetector.Count >= FewestPoints && IsCircle() && ++gestureCount >= numOfCircleToShow;
    }

    private bool IsCircle()
    {
        var (length, before) = (0f, Vector2.Zero);
        for (var i = 0; i < gestureDetector.Count - 2; i++)
        {
            var step = gestureDetector[i + 1] - gestureDetector[i];
            length += step.Length();
            // Nobody turns back in the middle of a circle.
            if (Vector2.Dot(before, step) < 0)
            {
                Forget();
                return false;
            }
            before = step;
        }
        var size = (int)Screen.Width + (int)Screen.Height;
        if (length <= size / 4 || Vector2.Distance(gestureDetector[0], gestureDetector[^2]) >= size / 8) return false;
        gestureDetector.Clear();
        return true;
    }

    private void Forget()
    {
        gestureDetector.Clear();
        gestureCount = 0;
    }
}
