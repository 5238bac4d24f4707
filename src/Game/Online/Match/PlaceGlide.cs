using System.Numerics;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>Lets the players of a list that stands in the order of places glide from their old place to the new one.</summary>
/// <param name="bodies">What moves in each place, and rests in its middle.</param>
/// <param name="step">From one place to the next.</param>
internal sealed class PlaceGlide(IReadOnlyList<Box> bodies, Vector2 step)
{
    private const float Seconds = 0.45f;

    private readonly string[] sids = new string[bodies.Count];

    /// <summary>Call it when the places have been filled anew.</summary>
    /// <returns>Whether anybody has moved.</returns>
    public bool Follow(IReadOnlyList<ServerPlayerView> players)
    {
        Span<int> from = stackalloc int[bodies.Count];
        for (var i = 0; i < bodies.Count; i++) from[i] = i < players.Count ? Array.IndexOf(sids, players[i].sid) : -1;
        var hasMoved = false;
        for (var i = 0; i < bodies.Count; i++)
        {
            sids[i] = i < players.Count ? players[i].sid ?? "" : "";
            if (from[i] < 0 || from[i] == i) continue;
            Move(bodies[i], step * (from[i] - i));
            hasMoved = true;
        }
        return hasMoved;
    }

    private static void Move(Box body, Vector2 start)
    {
        Tween.Stop(body);
        // Whoever gains a place passes before the one who loses it.
        body.Above!.Node.SiblingIndex = start.X + start.Y * -1 > 0 ? body.Above.Node.Parent!.Children.Count - 1 : 0;
        Tween.Number(1, 0, Seconds, left => body.Position = start * left, body).Ease(Ease.InOutCubic).RealTime();
    }
}
