using System.Numerics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Puts letters of the word hunt on short tiles of a song, one at a time. Who hits the tile has the letter.</summary>
public static class LetterPlacing
{
    /// <summary>The player finds into the song first.</summary>
    private const int TilesBefore = 10;
    private const float FirstAfter = 8;

    private const float PlateSize = 1.5f;

    private static readonly TextStyle style = TypeScale.Headline.Centred() with { Size = 110, Wrap = false };

    /// <summary>Tiles that carry a letter now. Most have none, and cost one look here.</summary>
    private static readonly Dictionary<TileBase, TileWord> carried = [];

    /// <summary>Those of the song that plays.</summary>
    internal static SongLetters Letters { get; } = new();

    private static GamePlayCore? engine;
    private static WordHuntManager? hunt;
    private static int firstRound;

    public static void Start()
    {
        if (!ABTestManager.Instance.ABTestWordHunt.enabled) return;
        if (WordHuntManager.instance == null) SceneTree.KeptScene.Add("WordHunt").Add<WordHuntManager>().BuildBanner();
        SongRun.Started += Begin;
        SongRun.Ended += End;
    }

    private static void Begin(SongRun run)
    {
        Leave();
        if (ABTestManager.Instance.IsInKidMode || GamePlayCore.GetInstance(false) is not { } core || !SongLetters.isWordHuntGame() || WordHuntManager.instance is not { } manager) return;
        (engine, hunt) = (core, manager);
        Letters.SetLettersToCollect(manager);
        Letters.timeToSpawnLetter = FirstAfter;
        firstRound = core.currentLoop;
        core.OnGameStart += BeginRound;
        core.OnTile_Setup += Place;
        core.OnTileHit_PointerDown += Take;
        manager.OnCollected += Letters.WordHuntManager_OnCollected;
        manager.OnCollected += Keep;
    }

    private static void End(SongRun run)
    {
        Leave();
        // The banner tells of the letters once more, and of a complete word.
        WordHuntManager.instance?.ShowNotification(false, null);
    }

    private static void Leave()
    {
        foreach (var word in carried.Values)
            if (word.IsAlive()) word.Node.Destroy();
        carried.Clear();
        if (engine != null)
        {
            engine.OnGameStart -= BeginRound;
            engine.OnTile_Setup -= Place;
            engine.OnTileHit_PointerDown -= Take;
        }
        if (hunt != null)
        {
            hunt.OnCollected -= Letters.WordHuntManager_OnCollected;
            hunt.OnCollected -= Keep;
        }
        (engine, hunt) = (null, null);
    }

    /// <summary>In each round after the first one, the notes' times begin anew.</summary>
    private static void BeginRound(int round)
    {
        if (round != firstRound) Letters.timeToSpawnLetter = 0;
    }

    private static void Place(TileBase tile)
    {
        // Tiles come from a pool, with the letter that nobody took.
        if (carried.Remove(tile, out var old) && old.IsAlive()) old.Node.Destroy();
        if (tile is not TileShort || tile.globalIndex <= TilesBefore || tile.noteData is not { } note || note.timeAppear < Letters.timeToSpawnLetter || hunt!.IsCollectedAllWords()) return;
        var left = hunt.GetLettersToCollect();
        if (left.letters.Count == 0 || Letters.GetLetterShownInfo(left.letters[0]) is not { } info) return;

        (info.timeAppear, info.position) = (note.timeAppear, TileWord.WordPosEnum.CENTER);
        Letters.timeToSpawnLetter = note.timeAppear + SongLetters.intervalUntilRespawn;
        var word = new Node("Letter", tile.Node).Add<TileWord>();
        word.WordMesh.Style = style;
        word.WordMesh.Colour = Palette.Gold;
        var scale = tile.Node.WorldScale;
        if (scale is { X: not 0, Y: not 0 }) word.Node.LocalScale = Vector2.One / new Vector2(scale.X, scale.Y);
        word.SetWordHuntLetter(info.letter, note.timeAppear, TileWord.WordPosEnum.CENTER);
        word.Node.Position = tile.Node.Position with { Y = (tile.Node.Position.Y + tile.GetYTop()) / 2 };
        word.Node.AddPlate(new Vector2(PlateSize), Palette.NightBlue.WithAlpha(0.85f), LaneOrder.Tiles + 1);
        word.OnHit += static (_, _) => hunt?.ShowNotification(false, null);
        carried[tile] = word;
    }

    private static void Take(TileBase tile, Vector2 point)
    {
        if (!carried.TryGetValue(tile, out var word) || !word.IsAlive()) return;
        word.Take();
        word.Node.IsOn = false;
    }

    private static void Keep(WordHuntManager sender, WordHuntEventArgs args)
    {
        var player = PlayerDataService.Instance.GetPlayerData();
        player.huntedLetters = args.huntedLetters;
        player.NeedSave();
        // The same letter may ride on a later tile, for whoever missed this one.
        var left = sender.GetLettersToCollect().letters;
        foreach (var word in carried.Values)
            if (word.IsAlive() && !left.Contains(word.Text)) word.Node.IsOn = false;
    }
}
