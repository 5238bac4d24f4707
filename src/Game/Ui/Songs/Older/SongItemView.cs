using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>A song of the older list: as everywhere, with its price while it is closed and for sale, and its place in the chart.</summary>
public sealed class SongItemView : SongCardUGUI
{
    private PriceButton price = null!;
    private ItemChartControllUGUI chart = null!;

    /// <param name="isInChart">Shows its place among the songs of the week.</param>
    public void Show(ConfigSongDataItem song, bool isInChart)
    {
        Show(song, "songlist", song.indexSong);
        chart.Node.IsOn = isInChart;
        if (!isInChart) return;
        chart.SetData(song);
        // It stands where the tag would.
        Node.Find("Tag")!.IsOn = false;
    }

    public override void CheckCommonSongStatus()
    {
        base.CheckCommonSongStatus();
        var song = Model!;
        // It takes over the discount of the chart.
        song.IsSafe();
        var costs = SongSale.PriceOf(song);
        price.Node.IsOn = isLock && costs > 0;
        if (!price.Node.IsOn) return;
        var (art, owned) = SongSale.MoneyFor(song);
        price.Show(art, costs, owned, Buy, Buy);

        void Buy()
        {
            if (SongSale.Buy(song, costs, "SongList")) MessageBus.Annouce(MessageBusType.OnBuySong);
        }
    }

    protected internal override void Lay()
    {
        base.Lay();
        price = Box.AddPart<PriceButton>().Small();
        price.At(Anchor.Right, -216, 0);
        chart = Box.AddPart<ItemChartControllUGUI>().At(Anchor.TopLeft, 95, -50);
    }

    protected override string? SignOf(ConfigSongDataItem song) => SongSale.PriceOf(song) > 0 ? null : base.SignOf(song);
}
