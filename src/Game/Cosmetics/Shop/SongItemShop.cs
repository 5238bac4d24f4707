using Game.Config;
using Game.Kit;
using Game.Music;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>A song for sale. A tap lets the player hear it, and its price buys it.</summary>
public sealed class SongItemShop : Component
{
    private static readonly MessageBusType[] previewKinds = [MessageBusType.OnPlayPreview, MessageBusType.OnStopPreview, MessageBusType.FailToLoadPreview];

    private Row row = null!;
    private Image uiSpritePreview = null!;

    public ConfigSongDataItem model { get; private set; } = null!;

    private bool IsPreviewing => PlaySongPreviewManager.Instance.IsSongPlaying(model);

    /// <param name="buy">What a tap on the price does.</param>
    internal static void AddTo(Box list, ConfigSongDataItem song, string currency, int price, int owned, Action buy)
    {
        var row = list.AddPart<Row>();
        row.Price().Show(currency, price, owned, buy, buy);
        row.Node.Add<SongItemShop>(it =>
        {
            (it.row, it.model) = (row, song);
            var sign = row.Box.AddBox("Preview").PlaceMiddle(Anchor.Left, 108, -34, 44, 44);
            sign.AddPlain(Palette.NightBlue, 22);
            it.uiSpritePreview = sign.AddBox("Icon").Fill(8).AddArt("icons/sound", Palette.Aqua);
        });
        row.OnClick(row.Get<SongItemShop>()!.TogglePreview, hasArrow: false);
    }

    protected override void Enabled()
    {
        foreach (var kind in previewKinds) this.Hear(kind, OnPreview);
        Show();
    }

    private void OnPreview(Message message) => Show();

    private void TogglePreview()
    {
        PlaySongPreviewManager.Instance.TogglePreview(model);
        Show();
    }

    private void Show()
    {
        row.Show(Words.Plain(model.songName), Parts.CoverOf(model.coverUrl), second: model.ShownSinger, isChosen: IsPreviewing);
        uiSpritePreview.ShowIcon(IsPreviewing ? "pause" : "sound", Palette.Aqua);
    }
}
