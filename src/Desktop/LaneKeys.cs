using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Platform;
using Stage.Pointers;

namespace Desktop;

/// <summary>Four keys that press the lanes: each where a thumb would, on the tile that is due there.</summary>
internal static class LaneKeys
{
    /// <summary>A press this far inside a tile is surely on it.</summary>
    private const float Inside = 0.3f;

    /// <param name="names">Four letters or names of keys, from the left lane to the right one.</param>
    public static KeyFingers Listen(string names)
    {
        Key[] keys = [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static name => Enum.TryParse<Key>(name, true, out var key) ? key : Key.None)];
        if (keys.Length != GamePlayCore.MAX_LANE || keys.Contains(Key.None) || keys.Distinct().Count() != keys.Length)
        {
            Stage.Log.Warning("keys", $"\"{names}\" does not name four keys; the lanes are played with D F J K.");
            keys = [Key.D, Key.F, Key.J, Key.K];
        }
        return new KeyFingers(keys, PlaceOf);
    }

    /// <summary>Where on the screen a finger would press this lane now.</summary>
    public static Vector2 PlaceOf(int lane)
    {
        if (GamePlayCore.GetInstance(false) is not { cam: { } cam, perfectLine: { } line } engine)
            return new Vector2(Screen.Width * (lane + 0.5f) / GamePlayCore.MAX_LANE, Screen.Height / 4f);

        // Just below the line: there the tile waits that starts the song, and there it goes on after a pause.
        var y = line.Position.Y - Inside;
        foreach (var tile in engine.activeTiles)
        {
            if (tile.lane != lane || tile.isHit) continue;
            var bottom = tile.Node.Position.Y;
            if (bottom < line.Position.Y + engine.tileSizeY) y = Math.Clamp(y, bottom + Inside, Math.Max(bottom + Inside, tile.GetYTop() - Inside));
            break;
        }
        return cam.WorldToScreen(new Vector2(engine.GetLaneX(lane), y));
    }
}
