using System.Numerics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>One page of the map: a picture, the way through it, and its songs. The list view uses it again for other pages.</summary>
public sealed class MapPageItem : Component
{
    private const float Bright = 0.18f, Dark = 0.72f, FadeSeconds = 0.25f;

    /// <summary>The places that the way leads through, in turn.</summary>
    private static readonly string[] rectMapPosArr =
        ["maps/meadow", "maps/harbor", "maps/old-town", "maps/mountains", "stage/lagoon", "stage/dusk", "stage/aurora", "stage/night"];

    private readonly List<SongMapItem> listSongMapItem = [];
    private Image picture = null!, veil = null!;
    private MapTrail trail = null!;
    private Box songs = null!, meowHintPanel = null!;
    private Label tmpHintMeow = null!, missing = null!;
    private MapDataPosition? _data;
    private string art = "";
    private int currentIndex;

    public int Id => _data?.id ?? 0;

    public bool IsUnLock { get; private set; } = true;

    /// <summary>The songs in sight, in the order of travel.</summary>
    public IEnumerable<SongMapItem> Songs => listSongMapItem.Take(currentIndex);

    public static void Build(Node node) => node.Add<MapPageItem>(page =>
    {
        var box = node.Box();
        page.picture = box.AddBox("Picture").Fill().AddPlain(Tint.White);
        page.veil = box.AddBox("Veil").Fill().AddPlain(Palette.NightBlue);
        page.trail = box.AddBox("Trail").Fill().With<MapTrail>();
        page.songs = box.AddBox("Songs").Fill();
        // It hides one song whole rather than the halves of two.
        var hint = page.meowHintPanel = box.AddBox("Locked").PlaceMiddle(Anchor.Middle, 0, 25, 700, 256);
        hint.AddPlain(Palette.NightBlue, Palette.Radius);
        hint.AddBox("Face").Fill().AddArt("ui/panel");
        hint.AddBox("Lock").PlaceMiddle(Anchor.Top, 0, -60, 72, 72).AddArt("icons/lock", Palette.Gold);
        page.tmpHintMeow = hint.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, -6, 620, 64).AddWords("", TypeScale.Title.Centred());
        page.missing = hint.AddBox("Missing").PlaceMiddle(Anchor.Bottom, 0, 56, 620, 48).AddWords("", TypeScale.Text.Centred(), Palette.QuietText);
        hint.With<EffectBubbleUI>();
        hint.Tappable(page.OnTouchSongLocked);
    });

    public void Reset()
    {
        foreach (var song in listSongMapItem) song.Node.IsOn = false;
        currentIndex = 0;
        meowHintPanel.Node.IsOn = false;
    }

    public void SetData(MapDataPosition page)
    {
        _data = page;
        var stars = PlayerDataService.Instance.GetPlayerData().GetTotalStar();
        IsUnLock = stars >= page.amountStarUnlock;
        veil.Alpha = IsUnLock ? Bright : Dark;
        ShowPicture(rectMapPosArr[(page.id - 1) % rectMapPosArr.Length]);
        if (!IsUnLock) ShowHintUnlock(page.amountStarUnlock, page.amountStarUnlock - stars);
    }

    /// <param name="first">The place of the page's first song in the whole list.</param>
    /// <param name="next">The song that the player has come to.</param>
    public void ShowSongs(List<ConfigSongDataItem> list, int first, ConfigSongDataItem? next, Action<SongMapItem, ConfigSongDataItem> played)
    {
        var slots = _data!.items;
        var count = Math.Clamp(list.Count - first, 0, slots.Count);
        // The way comes in from the page before and goes on to the next one.
        Span<Vector2> way = stackalloc Vector2[count + 2];
        var reached = 0;
        for (var i = 0; i < count; i++)
        {
            var (slot, song) = (slots[i], GetItemMap());
            song.Box.SetAnchors(new Vector2(slot.x, slot.y), new Vector2(slot.x, slot.y));
            song.Box.Position = Vector2.Zero;
            song.Node.Name = slot.name;
            song.IsNext = list[first + i] == next;
            song.tempPos = first + i + 1;
            song.Model = list[first + i];
            song.SetState(IsUnLock);
            song.OnSongPlayClicked -= played;
            song.OnSongPlayClicked += played;
            way[i + 1] = songs.Area.Min + new Vector2(slot.x, slot.y) * songs.Size;
            // The song of the day stands here for a day: having played it is no way to here.
            var isGuest = reached < i && GlobalService.Instance.IsSongOfTheDay(list[first + i].troveID, list[first + i].id);
            if (IsUnLock && (song.IsNext || !isGuest && PlayerDataService.Instance.GetSongData(list[first + i]) is { score: >= 0 })) reached = i + 1;
        }
        if (count == 0) return;
        way[0] = way[1] with { X = songs.Area.Left };
        way[^1] = way[^2] with { X = songs.Area.Right };
        var isLast = first + count >= list.Count;
        trail.Show(way[(first == 0 ? 1 : 0)..(isLast ? ^1 : ^0)], reached + (first == 0 ? 0 : 1));
    }

    /// <summary>The next song place; a new one only where no page before had so many.</summary>
    public SongMapItem GetItemMap()
    {
        if (currentIndex == listSongMapItem.Count)
        {
            var made = songs.AddPart<SongMapItem>();
            made.TouchedLocked = OnTouchSongLocked;
            AddItem(made);
        }
        var item = listSongMapItem[currentIndex++];
        item.Node.IsOn = true;
        return item;
    }

    public void AddItem(SongMapItem item) => listSongMapItem.Add(item);

    public void OnTouchSongLocked() => meowHintPanel.Get<EffectBubbleUI>()!.StartBubbleEffect();

    private void ShowHintUnlock(int threshold, int left)
    {
        meowHintPanel.Node.IsOn = true;
        tmpHintMeow.Say(Words.Of("Map.OpensWith", threshold.ToString("N0")));
        missing.Say(left == 1 ? "Map.OneMissing" : Words.Of("Map.Missing", left.ToString("N0")));
    }

    /// <summary>Large pictures are drawn aside; until then the page has the colour of the night.</summary>
    private void ShowPicture(string name)
    {
        if (art == name) return;
        art = name;
        picture.Sprite = null;
        picture.Colour = Palette.NightBlue;
        Resources2.Load_Resources<Sprite>(name, loaded =>
        {
            if (IsDestroyed || art != name) return;
            picture.Sprite = loaded;
            Tween.Stop(picture);
            Tween.Number(0, 1, FadeSeconds, part => picture.Colour = Tint.Lerp(Palette.NightBlue, Tint.White, part), picture).RealTime();
        });
    }
}
