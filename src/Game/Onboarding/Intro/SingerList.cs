/*
 * Holds nine cards in a grid and passes their selections on through one event. Build makes the
 * cards once; Refresh fills them from the catalogue whenever the list is enabled, which also takes
 * back the picks on the cards it fills.
 */
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>The page of favourite artists.</summary>
public sealed class SingerList : Component
{
    private const int Shown = 9, InARow = 3;
    private const float Gap = 24;

    private readonly List<SingerItem> items = [];

    public event Action<SingerItem>? OnItemSelected;

    public int NumberOfPickedItem => items.Count(static item => item.IsPicked);

    public static SingerList Build(Box place) => place.Node.Add<SingerList>(list =>
    {
        for (var i = 0; i < Shown; i++)
        {
            var item = place.AddPart<SingerItem>();
            var (column, row) = (i % InARow, i / InARow);
            // Columns stand at -324, 0 and 324. Row 0 is the highest at 384 - 60 = 324, and row 2
            // the lowest at -444.
            item.Box.PlaceMiddle(Anchor.Middle, (column - 1) * (SingerItem.Wide + Gap), (1 - row) * (SingerItem.High + Gap) - 60, SingerItem.Wide, SingerItem.High);
            item.OnItemSelected += picked => list.OnItemSelected?.Invoke(picked);
            list.items.Add(item);
        }
    });

    public void Refresh()
    {
        var data = SingerItemDataAsset.Value;
        for (var i = 0; i < items.Count; i++)
        {
            // Cards without an artist are switched off, and artists after the ninth are not shown.
            items[i].Node.IsOn = i < data.Count;
            if (i < data.Count) items[i].Init(data[i]);
        }
    }

    protected override void Enabled() => Refresh();
}
