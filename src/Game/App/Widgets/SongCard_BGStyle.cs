using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>The backgrounds that song cards can have, from the table "so/SongCard_BGStyle".</summary>
public sealed class SongCard_BGStyle
{
    private static readonly Lazy<SongCard_BGStyle?> table = new(() => StyleTable.Read<SongCard_BGStyle>("SongCard_BGStyle"));

    public List<BGStyleInfo> listStyle = [];

    /// <summary>Null when the table is missing.</summary>
    public static SongCard_BGStyle? Api => table.Value;

    public sealed class BGStyleInfo
    {
        public string id = "";

        /// <summary>The picture in its bundle; empty for a style of colours only.</summary>
        public string url = "";
        public CornerColours connerColor = new();

        internal Sprite? Loaded;
    }

    /// <summary>Gives a card the background of that id, which may also be the address of a picture.</summary>
    /// <param name="isWanted">Asked when a picture arrives, for the card may show another song by then.</param>
    public void ApplyStyle(Image img, string id, Func<bool>? isWanted = null)
    {
        img.Material = null;
        if (id.Contains("http", StringComparison.Ordinal))
        {
            ShowFromWeb(id, Show);
            return;
        }
        if (id.Length == 0 || listStyle.Find(entry => entry.id == id) is not { } style)
            return;
        if (style.url.Length == 0)
            img.Material = style.connerColor.ToMaterial();
        else if (style.Loaded != null)
            Show(style.Loaded);
        else
            Resources2.Load_AssetBundle<Sprite>(style.url, sprite => Show(style.Loaded = sprite));

        void Show(Sprite sprite)
        {
            if (img.IsAlive() && isWanted?.Invoke() != false)
                (img.Sprite, img.Colour) = (sprite, Tint.White);
        }
    }

    /// <summary>A picture of the web, kept under its whole address: two of the same file name are two pictures.</summary>
    internal static void ShowFromWeb(string address, Action<Sprite> show)
    {
        if (ImageFactory.Contains(address))
            show(ImageFactory.GetWithoutCheck(address));
        else
            Resources2.Load_WebCache<Picture>(address, picture => show(ImageFactory.TryGetSprite(address, picture)))!.globalId = address;
    }
}
