/*
 * Fills the pages of a gallery of interface parts with made-up content. Cards, Rows, Marks and
 * Notes each get a freshly built Page from Show and add their parts to its Content, one group
 * after the other. They keep nothing between calls, so a page that is shown again starts anew. A
 * further page needs a method of the same shape and an entry in the table groups. Many clicks end
 * in Nothing, but the buttons in Notes open real overlays and the video button calls the ad
 * helper.
 */
using Game.Ads;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.DevTools;

// What stands on the pages.
public sealed partial class PartsScene
{
    /// <summary>
    /// At 59 characters it serves as song title, player name and row label alike, so that each of
    /// these places can be seen with more text than usual.
    /// </summary>
    private const string LongName = "Variations on a Theme That Nobody Has Ever Heard to Its End";

    private static void Cards(Page page)
    {
        var content = page.Content;
        content.AddPart<HeroCard>().Show("covers/fur-elise", Words.Plain("Für Elise"), Words.Plain("One star left to earn"));
        content.AddPart<Section>().Show(Words.Plain("Song cards"), Nothing);
        var shelf = content.AddShelf(412);
        shelf.AddPart<SongCard>().Show("covers/canon-in-d", Words.Plain("Canon in D"), Words.Plain("Johann Pachelbel"), "NEW");
        shelf.AddPart<SongCard>().Show("covers/mountain-king", Words.Plain(LongName), Words.Plain("Edvard Grieg"), "HOT", isHot: true);
        shelf.AddPart<SongCard>().Show("covers/ode-to-joy", Words.Plain("Ode to Joy"), Words.Plain("Ludwig van Beethoven"), isLocked: true);
        shelf.AddPart<SongCard>().Show("", Words.Plain("My own waltz"));

        content.AddPart<Section>().Show(Words.Plain("Map, players"));
        var line = content.AddBox("Map");
        line.Height = 250;
        // Places on the map are set by hand, 260 apart from 110 on. A fifth would stand at 1150.
        line.AddPart<MapPlace>().Show("covers/twinkle-twinkle", 3).At(Anchor.Left, 110, 20);
        line.AddPart<MapPlace>().Show("covers/greensleeves", 1, isNext: true).At(Anchor.Left, 370, 20);
        line.AddPart<MapPlace>().ShowLocked("covers/carol-of-the-bells", 12).At(Anchor.Left, 630, 20);
        line.AddPart<MapPlace>().Show("covers/korobeiniki", 3, crowns: 2).At(Anchor.Left, 890, 20);
        var players = content.AddBox("Players");
        players.Height = 300;
        // Subtracting 1.5 centres the four players: i from 0 to 3 gives -375, -125, 125 and 375
        // from the middle. The first is ready, the third has the long name, and the last has none,
        // since null is passed for it.
        for (var i = 0; i < 4; i++)
            players.AddPart<PlayerPlace>().Show(i == 3 ? null : i == 2 ? LongName : "Clara", $"avatar/avatar_{i + 1}", isReady: i == 0).At(Anchor.Middle, (i - 1.5f) * 250, 0);

        content.AddPart<Section>().Show(Words.Plain("Days"));
        var week = content.AddBox("Week");
        week.Height = 544;
        var days = DayCard.Week(week);
        // Each index shows another case: 0 and 1 are taken, 2 is today, the rest come later. Even
        // days give coins and odd ones diamonds, 50 more each day, so index 2 shows day 3 with 150
        // coins. Index 6 breaks the pattern with a chest and the amount 0.
        for (var i = 0; i < days.Length; i++)
            days[i].Show(i + 1, i == 6 ? "items/chest" : i % 2 == 0 ? "items/coin" : "items/diamond", i == 6 ? 0 : 50 * (i + 1), i < 2 ? DayState.Taken : i == 2 ? DayState.Today : DayState.Later);
    }

    private static void Rows(Page page)
    {
        var content = page.Content;
        content.AddPart<SearchField>().Show(Words.Plain("Songs and artists"), static _ => { });
        content.AddPart<SongRow>().Show("covers/fur-elise", "Für Elise", "Ludwig van Beethoven", Words.Plain("Medium"), 3, 1, 12480);
        // The long title meets zeros in all three numbers here, the opposite of the filled row
        // above.
        content.AddPart<SongRow>().Show("covers/the-entertainer", LongName, "Scott Joplin", Words.Plain("Hard"), 0, 0, 0);
        content.AddPart<Row>().Show(Words.Plain("Language"), "globe", Words.Plain("English")).OnClick(Nothing);
        content.AddPart<Row>().Show(Words.Plain("New songs"), "bell", second: Words.Plain("Tells you when there are some")).Switch(true, static _ => { });
        content.AddPart<Row>().Show(Words.Plain("Vibration"), "lightning").Switch(false, static _ => { });
        content.AddPart<Row>().Show(Words.Plain("Chosen"), "music", Words.Plain("3 songs"), isChosen: true).OnClick(Nothing);
        // Price puts a price button into the row, which is then filled by a Show of its own. The
        // two rows differ in having 50 and 1500 against the same 90, so one number lies below it
        // and one above.
        content.AddPart<Row>().Show(Words.Plain("Shield"), "items/shield", second: Words.Plain("Takes a miss for you")).Price().Show("items/diamond", 50, 90, Nothing, Nothing);
        content.AddPart<Row>().Show(Words.Plain(LongName), "items/revive").Price().Show("items/diamond", 1500, 90, Nothing, Nothing);
        content.AddPart<RankRow>().Show(1, "Clara", "avatar/avatar_4", 128430, "de");
        content.AddPart<RankRow>().Show(12, "You", "avatar/avatar_2", 98200, "fr", isOwn: true);
        // A null picture and no country: the row has to do without both.
        content.AddPart<RankRow>().Show(1340, LongName, null, 1200);
    }

    private static void Marks(Page page)
    {
        var content = page.Content;
        var chips = Line(content, 72);
        chips.AddPart<CurrencyChip>().Show("items/coin", 1250, Nothing).At(Anchor.Left, 130, 0);
        chips.AddPart<CurrencyChip>().Show("items/diamond", 80).At(Anchor.Left, 400, 0);
        // The badge belongs to the box and not to the button in it, so each round button gets a 96
        // by 96 box of its own.
        var marked = chips.AddBox("Marked").PlaceMiddle(Anchor.Right, -240, 0, 96, 96);
        marked.AddRoundButton("bell", Nothing);
        marked.ShowBadge(12);
        var dotted = chips.AddBox("Dotted").PlaceMiddle(Anchor.Right, -80, 0, 96, 96);
        dotted.AddRoundButton("gift", Nothing, "disc-gold");
        // Null in place of a number asks for a badge without a count, to compare with the 12
        // above.
        dotted.ShowBadge(null);

        content.AddPart<Progress>().Show(3, 10);
        content.AddPart<Progress>().Show(10, 10);
        // ShowPart takes a fraction where Show takes a count and a total. At 0.02 the bar is
        // almost empty, the hardest case for its filled end.
        content.AddPart<Progress>().ShowPart(0.02f, isSmall: true);
        // The cast gives the nested list a type, which foreach cannot infer from brackets alone.
        // Each inner array becomes one row of columns, so another look is added by extending a
        // pair or adding one.
        foreach (var looks in (ButtonLook[][])[[ButtonLook.Quiet, ButtonLook.Primary], [ButtonLook.Gold, ButtonLook.Mint], [ButtonLook.Danger, ButtonLook.Quiet]])
        {
            var line = content.AddColumns(ActionButton.Height);
            foreach (var look in looks) line.AddPart<ActionButton>().Show(Words.Plain(look.ToString()), look, look is ButtonLook.Gold ? "play" : null);
        }
        var busy = content.AddColumns(ActionButton.Height);
        busy.AddPart<ActionButton>().Show(Words.Plain("Busy"), ButtonLook.Primary).Wait(true);
        busy.AddPart<ActionButton>().Show(Words.Plain("Not now")).Button.Interactable = false;

        var tiles = content.AddColumns(TileButton.Height);
        foreach (var (sign, name) in (ReadOnlySpan<(string, string)>)[("retry", "Play again"), ("items/diamond", "Free"), ("trophy", "# 3"), ("swords", "Battle")])
            tiles.AddPart<TileButton>().Show(Words.Plain(name), sign).OnClick(Nothing);

        var prices = content.AddColumns(112);
        prices.AddPart<PriceButton>().Show("items/diamond", 50, 90, Nothing, Nothing);
        prices.AddPart<PriceButton>().Show("items/diamond", 500, 90, Nothing, Nothing);
        // The variable now holds a second row; the two buttons above stay in the first.
        prices = content.AddColumns(112);
        prices.AddPart<PriceButton>().ShowVideo(WatchVideo);
        prices.AddPart<PriceButton>().ShowOwned();

        var bar = content.AddPart<TabBar>().Show(static _ => { }, ("map", Words.Plain("Map")), ("discover", Words.Plain("Discover")),
            ("swords", Words.Plain("Battle")), ("trophy", Words.Plain("Ranking")), ("shop", Words.Plain("Shop")));
        // Show has to come first, since it names the tabs that Mark and TabAt then refer to by
        // index.
        bar.Mark(1);
        bar.TabAt(3).ShowBadge(3);
        content.AddPart<TopBar>().Show("avatar/avatar_5", Nothing).ShowBalances(Nothing);
    }

    private static void Notes(Page page)
    {
        var content = page.Content;
        var open = content.AddColumns(ActionButton.Height);
        // The lambda captures the page because the overlay is hung on it, so it cannot be static
        // like others here.
        open.AddPart<ActionButton>().Show(Words.Plain("Dialog")).OnClick(() => AddDialog(page));
        open.AddPart<ActionButton>().Show(Words.Plain("Reward"), ButtonLook.Gold).OnClick(() => AddReward(page));
        open = content.AddColumns(ActionButton.Height);
        open.AddPart<ActionButton>().Show(Words.Plain("Toast")).OnClick(static () => Toast.Show(Words.Plain("Three stars in any song"), "items/gift").With(2, 3));
        var last = open.AddPart<ActionButton>().Show(Words.Plain("Guide"));
        // The guide points at a box, which is why the button is kept in a variable: it is asked
        // for its own box when clicked.
        last.OnClick(() => Guide.Show(last.Box, Words.Plain("Tap here to go on. Everything else waits until you have.")));
        content.AddPart<EmptyState>().ShowNoConnection(Nothing);
        // The height is taken from SongRow, so the three waiting rows keep the size of the rows
        // they stand for.
        content.AddPart<Waiting>().Rows(SongRow.Height, 3);
    }

    /// <summary>
    /// Builds the dialog in a node of its own that fills the page, with the dim picture added
    /// before it. Closing and both answers destroy that node, which takes the dim and the dialog
    /// away together.
    /// </summary>
    private static void AddDialog(Page page)
    {
        var node = page.Box.AddBox("PopUp").Fill().Node;
        node.Box().AddBox("Dim").Fill().AddArt("ui/dim").IsTarget = true;
        var dialog = Dialog.Build(node, Words.Plain("Leave this song?"), node.Destroy);
        dialog.Say(Words.Plain("Your stars stay, but the run ends here and its score does not count."));
        dialog.Content.AddPart<Progress>().Show(2, 3);
        dialog.Answer(Words.Plain("Leave song"), node.Destroy);
        dialog.Answer(Words.Plain("Play on"), node.Destroy, ButtonLook.Primary);
    }

    /// <summary>
    /// The same layer as for the dialog, but without a dim picture added here. The reward gets
    /// node.Destroy as its last argument, to remove the whole layer.
    /// </summary>
    private static void AddReward(Page page)
    {
        var node = page.Box.AddBox("Reward").Fill().Node;
        Reward.Build(node).Show("items/diamond", 50, Words.Plain("Well played!"), node.Destroy);
    }

    /// <summary>
    /// A box of fixed height whose children the caller places by hand with At or PlaceMiddle, for
    /// rows where the even columns of AddColumns do not fit.
    /// </summary>
    private static Box Line(Box content, float height)
    {
        var line = content.AddBox("Line");
        line.Height = height;
        return line;
    }

    /// <summary>
    /// Not a sample: a click goes to the game's ad helper, with the diamond shop's placement and
    /// "parts" as the name of the place.
    /// </summary>
    private static void WatchVideo() => AdHelper.Instance.ShowRewardedVideoAds(TypeReward.Ruby, "parts", GameConsts.PlacementId.DIAMOND_SHOP);

    /// <summary>
    /// Stands where a part wants an action. Some parts can also go without one, as the second
    /// currency chip does, so both cases can be compared.
    /// </summary>
    private static void Nothing()
    {
    }
}
