using Game.App;
using Game.Config;
using Game.Cosmetics;
using Game.Kit;
using Game.Results;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Dresses the main menu and the results for the party that goes on, and puts everything back when it ends.</summary>
public sealed class PartyDress : Component
{
    /// <summary>Under words, a picture of a party is no brighter than this lets through.</summary>
    private const float Veil = 0.93f;
    private const float GarlandHeight = 200;

    private readonly List<Action> undress = [];
    private Node menu = null!;
    private MenuAir air = null!;
    private MenuAnimItem? garland;

    public static void Start()
    {
        MessageBus.Instance.Subscribe(MessageBusType.OnMergeSceneOpened, static message =>
        {
            if (message.data is MergeSceneUI_3 { UICanvasGroup.Node: var canvas } && canvas.Get<PartyDress>() == null) canvas.Add<PartyDress>(it => it.menu = canvas);
        });
        ResultSceneController.Opened -= DressResult;
        ResultSceneController.Opened += DressResult;
    }

    protected override void Created()
    {
        air = menu.AddBox("PartyAir").Fill().With<MenuAir>(static it => it.IsOn = false);
        Dress();
    }

    protected override void Enabled()
    {
        this.Hear(MessageBusType.OnPartyStatusChange, OnParty);
        this.Hear(MessageBusType.OnChangeSceneType, OnPanel);
    }

    /// <summary>Where the bar makes room for a page, the garland would hang over the page's own head.</summary>
    protected override void Update() => garland.OrNull()?.SetActive(SceneManager.Instance.mainMenu?.currentState is not (MainMenuState.HideTopBar or MainMenuState.HideAll));

    private void OnParty(Message message) => Dress();

    /// <summary>It snows on the map, and not on what is to be read.</summary>
    private void OnPanel(Message message) => air.Node.IsOn = message.data is MergeSceneType.HOME;

    private void Dress()
    {
        foreach (var step in undress) step();
        undress.Clear();
        air.IsOn = false;
        if (PartyListener.CurrentMainMenuFeature is not { } party) return;
        if (party.backgroundUrl.Length > 0) undress.Add(ShowSky(menu, party.backgroundUrl));
        DressFoot(party);
        if (party.headerImageURL.Length > 0)
        {
            var garland = menu.AddBox("Garland").FillTop(GarlandHeight).AddPlain(Tint.White);
            garland.ShowPicture(party.headerImageURL, "");
            garland.Node.SiblingIndex = air.Node.SiblingIndex;
            this.garland = garland.Node.Add<MenuAnimItem>(static it => it.Away = GarlandHeight);
            undress.Add(garland.Node.Destroy);
        }
        if (party.sceneVfxBundle.Length > 0) LetFall("moodchanges/" + party.sceneVfxBundle, party);
    }

    private void DressFoot(MainMenuFeature party)
    {
        if (menu.Find("Tabs") is not { } foot) return;
        var (bar, tabs) = (foot.Get<Image>()!, foot.GetAllBelow<BotBtnItem>().ToArray());
        bar.Colour = PartyListener.HextoColor(party.colorHexCode);
        foreach (var tab in tabs)
            tab.Wear(party.colorButtonOnHexCode.Length > 0 ? PartyListener.HextoColor(party.colorButtonOnHexCode) : null,
                party.colorButtonOffHexCode.Length > 0 ? PartyListener.HextoColor(party.colorButtonOffHexCode) : null);
        undress.Add(() =>
        {
            bar.Colour = Tint.White;
            foreach (var tab in tabs) tab.Wear(null, null);
        });
    }

    private void LetFall(string bundle, MainMenuFeature party) => Resources2.Load_AssetBundle<AssetBundle>(bundle, files =>
    {
        var art = new LookArt(bundle, files);
        if (air.IsDestroyed || party != PartyListener.CurrentMainMenuFeature || art.Read<MoodChangeFile>("effects.json").moods is not [var first, ..]) return;
        air.Fall(first, art.Sprite(first.art));
    });

    private static void DressResult(ResultSceneController result)
    {
        if (PartyListener.CurrentResultFeature is { backgroundUrl.Length: > 0 } party) ShowSky(result.answers.Node.Parent!, party.backgroundUrl);
    }

    /// <returns>What puts the page's own sky back.</returns>
    private static Action ShowSky(Node page, string picture)
    {
        if (page.Find("Sky")?.Get<Image>() is not { } sky || page.Find("Veil")?.Get<Image>() is not { } veil) return static () => { };
        var (before, dark) = (sky.Sprite, veil.Alpha);
        sky.ShowSky(picture);
        veil.Alpha = Math.Min(dark, Veil);
        return () => (sky.Sprite, veil.Alpha) = (before, dark);
    }
}
