using Game.Config;
using Stage.Device;
using Stage.Drawing;

namespace Game.App;

/// <summary>
/// Keeps the covers of songs and other pictures as sprites, by id, so that each is decoded once a run. Also knows who waits
/// for a cover that is on its way.
/// </summary>
public sealed class ImageFactory : MonoSingleton<ImageFactory>
{
    private static readonly Dictionary<string, Sprite> cachedSprites = [];
    private static readonly Dictionary<string, List<Action>> loadingCover = [];

    /// <summary>The number of sprites that suits the device's memory.</summary>
    public int limitFlush { get; set; } = LimitFor(DeviceInfo.MemoryMegabytes);

    /// <summary>The icons of rewards, by their kind less one.</summary>
    public IReadOnlyList<Sprite> rewardSprites => field ??=
    [
        .. Enumerable.Range(1, (int)QuestRewardType.SONGS).Select(kind => Art.Sprite("items/" + (QuestRewardType)kind switch
        {
            QuestRewardType.MULTIPLIER or QuestRewardType.INF_MULTIPLIER => "multiplier",
            QuestRewardType.CHECKPOINT or QuestRewardType.INF_CHECKPOINT => "checkpoint",
            QuestRewardType.SHIELD or QuestRewardType.INF_SHIELD => "shield",
            QuestRewardType.SONG_SHARD => "ticket",
            _ => "gift",
        })),
    ];

    public static int LimitFor(int megabytes) => (int)MathF.Round(megabytes * 0.15f * 1.5f);

    public static bool Contains(string id) => cachedSprites.ContainsKey(id);

    /// <summary>The sprite of an id that <see cref="Contains"/> has answered for.</summary>
    public static Sprite GetWithoutCheck(string id) => cachedSprites[id];

    /// <summary>The sprite known by that id, else one made of the picture.</summary>
    public static Sprite TryGetSprite(string id, Picture texture) => cachedSprites.GetValueOrDefault(id) ?? CreateWithoutCheck(id, texture);

    public static Sprite CreateWithoutCheck(string id, Picture texture)
    {
        var sprite = CreateSprite(texture);
        cachedSprites.Add(id, sprite);
        return sprite;
    }

    public static Sprite CreateSprite(Picture texture)
    {
        texture.Upload();
        return new Sprite(texture);
    }

    public static bool IsLoadingTroveCover(string songId) => loadingCover.ContainsKey(songId);

    public static void AddToLoadingTrove(string songId) => loadingCover.TryAdd(songId, []);

    public static void AddLoadingCallback(string songId, Action callback)
    {
        if (loadingCover.TryGetValue(songId, out var waiting))
            waiting.Add(callback);
    }

    /// <summary>The cover is there, or will not come: all who wait are told.</summary>
    public static void RemoveLoadingTrove(string songId)
    {
        if (!loadingCover.Remove(songId, out var waiting))
            return;
        foreach (var callback in waiting)
            callback();
    }

    /// <summary>Between two games: lets go of the pictures when there are many.</summary>
    public static void FlushMemory()
    {
        loadingCover.Clear();
        if (cachedSprites.Count > (int)MathF.Round(Instance.limitFlush * 0.7f))
            ClearTextureData();
    }

    /// <summary>Forgets every picture. Those still on the screen stay there; their memory is freed when the last view drops them.</summary>
    public static void ClearTextureData()
    {
        cachedSprites.Clear();
        Resources2.Api.ClearGlobalList();
    }
}
