using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Storage;

namespace Game.Gameplay.Scene;

/// <summary>Four keys that press the lanes, each where a thumb would: on the tile that is due there. A held key follows a slide along its path.</summary>
public sealed class LaneKeys : Component
{
    private const string Setting = "LaneKeys", Usual = "D F J K";

    /// <summary>A press this far inside a tile is surely on it.</summary>
    private const float Inside = 0.3f;

    private readonly SlideTile?[] slides = new SlideTile?[GamePlayCore.MAX_LANE];
    private readonly Key[] keys = Chosen;
    private KeyFingers? fingers;

    /// <summary>The player's own keys, from the left lane to the right; else those of the settings file. No keys take the choice back.</summary>
    public static Key[] Chosen
    {
        get => Read(Preferences.GetText(Setting) is { Length: > 0 } own ? own : Settings.Get(Setting, Usual));
        set => Preferences.SetText(Setting, string.Join(' ', value));
    }

    /// <summary>Letters, digits and signs; the others lead through the menus.</summary>
    public static bool CanPlay(Key key) => key is (>= Key.A and <= Key.Digit0) or (>= Key.Minus and <= Key.Slash);

    /// <summary>What is printed on the key.</summary>
    public static string NameOf(Key key) => key switch
    {
        >= Key.Digit1 and <= Key.Digit0 => key.ToString()[^1..],
        >= Key.Minus and <= Key.Slash => "-=[]\\#;'`,./"[key - Key.Minus].ToString(),
        _ => key.ToString(),
    };

    /// <summary>Where on the screen a finger would press this lane now.</summary>
    public static Vector2 PlaceOf(int lane) => Find(lane, out _);

    protected override void Created()
    {
        if (Node.GetAbove<GamePlayCore>() is { cam: not null } engine) LaneKeyNames.Build(engine, keys);
    }

    protected override void Enabled() => fingers = new KeyFingers(keys, Place);

    protected override void Disabled() => fingers?.Dispose();

    protected override void Update() => fingers?.Follow();

    internal static Key[] Read(string names)
    {
        Key[] keys = [.. names.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static name => Enum.TryParse<Key>(name, true, out var key) ? key : Key.None)];
        if (keys.Length == GamePlayCore.MAX_LANE && !keys.Contains(Key.None) && keys.Distinct().Count() == keys.Length) return keys;
        LogV2.LogWarning($"\"{names}\" does not name four keys; the lanes are played with {Usual}.");
        return Read(Usual);
    }

    private Vector2 Place(int lane)
    {
        if (slides[lane] is { isHit: true, hasExited: false } held && GamePlayCore.GetInstance(false) is { cam: { } cam, perfectLine: { } line })
            return cam.WorldToScreen(new Vector2(held.GetPosXByY(line.Position.Y), line.Position.Y));
        var place = Find(lane, out var tile);
        slides[lane] = tile as SlideTile;
        return place;
    }

    private static Vector2 Find(int lane, out TileBase? due)
    {
        due = null;
        if (GamePlayCore.GetInstance(false) is not { cam: { } cam, perfectLine: { } line } engine)
            return new Vector2(Screen.Width * (lane + 0.5f) / GamePlayCore.MAX_LANE, Screen.Height / 4f);

        // Just below the line: there the tile waits that starts the song, and there it goes on after a pause.
        var y = line.Position.Y - Inside;
        foreach (var tile in engine.activeTiles)
        {
            if (tile.lane != lane || tile.isHit) continue;
            var bottom = tile.Node.Position.Y;
            if (bottom > line.Position.Y + engine.tileSizeY) break;
            due = tile;
            y = Math.Clamp(y, bottom + Inside, bottom + engine.tileSizeY - Inside);
            break;
        }
        return cam.WorldToScreen(new Vector2(engine.GetLaneX(lane), y));
    }
}
