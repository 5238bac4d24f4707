using Game.App;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>The boosters offered before a song, below the song's name; they go when it starts.</summary>
/// <remarks>What a touch on each does is in UIBoost.Choosing.cs, how it looks in UIBoost.Template.cs.</remarks>
public partial class UIBoost : Component
{
    public const string INF = "∞";

    private static readonly Tint grey = new(0.5f, 0.5f, 0.5f);

    public Toggle buttonMultiplier = null!, buttonShield = null!, buttonCheckpoint = null!;
    public Label textMultiplierAmount = null!, textShieldAmount = null!, textCheckpointAmount = null!;
    /// <summary>By how much scores are multiplied.</summary>
    public Label textMultiplier = null!;
    public VisualState? visualState;
    public MoveTextBox textSongName = null!, textArtist = null!;
    public Label textHighscore = null!;
    public Image cover = null!;
    public Node[] stars = [], crowns = [];
    /// <summary>Unlit ones; each child lies under the lit one of its place.</summary>
    public Node grayStars = null!, grayCrowns = null!;
    /// <summary>Lie over the boosters that cannot be used.</summary>
    public Node mulBlack = null!, shieldBlack = null!, checkBlack = null!;
    public Node? openingToolTip;
    public bool isMultiplierSelected, isShieldSelected, isCheckpointSelected;

    /// <summary>Boosters are part of the game, and this is not the first one.</summary>
    public static bool AreOffered => ABTestManager.Instance.ABTestNextEvolution.isUsingBooster
        && (PlayerDataService.Instance.isTutorialDone || ConfigManager.Instance.configsFrb?.TutorialFlow is not { phases: true });

    private static ItemInventory Inventory => PlayerDataService.Instance.GetPlayerData().Inventory;

    public void InitBoostUI()
    {
        if (!AreOffered)
        {
            Node.IsOn = false;
            return;
        }
        if (GlobalService.Instance.CurrentSongPlay is { } song)
        {
            ShowName(song.songName);
            textArtist.text = song.ShownSinger.ToString();
            cover.ShowCover(song.coverUrl);
            ShowProgress(PlayerDataService.Instance.GetSongData(song));
        }
        GlobalService.Instance.boosterUsed = "";

        var owned = Inventory;
        textMultiplier.Text = $"x{MultiplierSystem.CurrentMultiplier}";
        Offer(buttonShield, textShieldAmount, shieldBlack, owned.boostShield, owned.infShield);
        Offer(buttonCheckpoint, textCheckpointAmount, checkBlack, owned.boostCheckpoint, owned.infCheckpoint, GamePlaySceneController.IsShowCheckPointHaveData());
        Offer(buttonMultiplier, textMultiplierAmount, mulBlack, owned.boostMultiplier, owned.infMultiplier);
        ArrangeRow();
    }

    /// <summary>The game has started: what was chosen is used up.</summary>
    public void UseBoost()
    {
        if (isMultiplierSelected) Inventory.UseBoostMultiplier();
        if (isShieldSelected) Inventory.UseBoostShield();
        if (isCheckpointSelected) Inventory.UseBoostCheckpoint();
        PlayerDataService.Instance.ForceSave(true);
    }

    protected override void Created()
    {
        // A lesson may want the checkpoint's tile to be tapped, and nothing else.
        if (!GlobalService.Instance.isSkipCheckPointOnboarding)
        {
            buttonMultiplier.Changed += ButtonMultiplier_OnClick;
            buttonShield.Changed += ButtonShield_OnClick;
            buttonCheckpoint.Changed += ButtonCheckpoint_OnClick;
        }
        GamePlayCore.Instance.OnGameFirstStart += UseBoost;
    }

    protected override void Destroyed()
    {
        if (GamePlayCore.GetInstance(false) is { } engine) engine.OnGameFirstStart -= UseBoost;
    }

    private void ShowProgress(PlayerSongModel? played)
    {
        var best = played?.GetBestScore() ?? 0;
        textHighscore.Text = best > 0 ? $"{Localization.Get("676")}  {best:N0}" : "";
        var hasCrowns = played is { crown: > 0 };
        (grayStars.IsOn, grayCrowns.IsOn) = (!hasCrowns, hasCrowns);
        Light(stars, grayStars, hasCrowns ? 0 : played?.star ?? 0);
        Light(crowns, grayCrowns, played?.crown ?? 0);

        static void Light(Node[] lit, Node unlit, int count)
        {
            for (var i = 0; i < lit.Length; i++)
            {
                lit[i].IsOn = i < count;
                unlit.Children[i].IsOn = i >= count;
            }
        }
    }

    /// <param name="helps">Whether it would change anything on this song; else it would be spent for nothing.</param>
    private static void Offer(Toggle toggle, Label amount, Node cover, int owned, float unlimited, bool helps = true)
    {
        toggle.Node.IsOn = owned > 0 || unlimited > 0;
        toggle.Interactable = owned >= 1 && unlimited <= 0 && helps;
        toggle.SetQuietly(false);
        if (toggle.Node.Find("Image")?.Get<Image>() is { } picture) picture.Colour = toggle.Interactable ? Tint.White : grey;
        amount.Text = unlimited > 0 ? INF : owned.ToString();
        amount.Colour = owned > 0 ? Tint.White : grey;
        cover.IsOn = !toggle.Interactable;
    }
}
