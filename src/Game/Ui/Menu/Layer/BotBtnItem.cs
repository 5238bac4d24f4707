using System.Numerics;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A tab of the main menu. It asks for its panel, and lights up when that panel is the one in sight.</summary>
public sealed class BotBtnItem : Part
{
    internal const float Rise = 8, IconHeight = 18;
    private const float MoveSeconds = 0.15f;

    private Tint onColour = Palette.Text, offColour = Palette.QuietText;
    private Image icon = null!;
    private Label text = null!;
    private Button button = null!;

    public MergeSceneType mySceneType { get; private set; }

    /// <summary>The light that all tabs share.</summary>
    public ScaleAnimBar? ActiveBar { get; set; }

    public bool IsActive { get; private set; }

    protected internal override Vector2 NaturalSize => new(216, TabBar.Height);

    protected internal override void Lay()
    {
        Box.With<Image>(static area => area.Colour = Tint.Clear);
        icon = Box.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, IconHeight, 64, 64).AddArt("icons/map", Palette.QuietText);
        text = Box.AddBox("Name").PlaceMiddle(Anchor.Middle, 0, -42, 212, 40).AddLine("", TypeScale.Tab, Palette.QuietText);
        button = Box.Tappable(OnClickBtn);
        button.FadesWhenDisabled = false;
    }

    public BotBtnItem Show(MergeSceneType kind, string art, Words name)
    {
        mySceneType = kind;
        icon.ShowIcon(art, Palette.QuietText);
        text.Say(name);
        return this;
    }

    public void OnClickBtn()
    {
        if (mySceneType == MergeSceneType.DISCOVERY && ConfigManager.Instance.configsFrb is { safe_mode: true }) return;
        ScenePopupTracking.StoreCurrentScene(mySceneType.ToString());
        MessageBus.Annouce(MessageBusType.SetSceneType, mySceneType);
        SetActive(true);
        AudioEffectManager.Instance.PlayTabChange();
        if (mySceneType == MergeSceneType.DISCOVERY && ABTestManager.Instance.ABTestNextEvolution.isUsingSongShard)
            MessageBus.Annouce(MessageBusType.SongShardNotiEnable, true);
    }

    /// <summary>Takes other colours, chosen and not; none for its own.</summary>
    public void Wear(Tint? on, Tint? off)
    {
        (onColour, offColour) = (on ?? Palette.Text, off ?? Palette.QuietText);
        icon.Colour = text.Colour = IsActive ? onColour : offColour;
    }

    public void SetActive(bool on)
    {
        button.Interactable = !on;
        if (IsActive == on) return;
        IsActive = on;
        if (on) ActiveBar?.PlayAnim(new Vector2(Node.LocalPosition.X, 0));
        icon.Colour = text.Colour = on ? onColour : offColour;
        Tween.Stop(icon.Box);
        icon.Box.MoveYTo(on ? IconHeight + Rise : IconHeight, MoveSeconds).Ease(Ease.OutCubic).RealTime();
    }

    protected override void Created() => MessageBus.Instance.Subscribe(MessageBusType.SetVisibilityBotBtn, OnVisibility);

    protected override void Destroyed() => MessageBus.Instance.Unsubscribe(MessageBusType.SetVisibilityBotBtn, OnVisibility);

    protected override void Enabled()
    {
        this.Hear(MessageBusType.OnChangeSceneType, OnChangeSceneType);
        this.Hear(MessageBusType.LockSongShard, OnLockSongShard);
    }

    private void OnChangeSceneType(Message message) => SetActive(message.data is MergeSceneType kind && kind == mySceneType);

    private void OnLockSongShard(Message message)
    {
        if (message.data is not MergeSceneType kind || kind != mySceneType) return;
        AnalyticsHelper.Instance.LogSongShardClick();
        OnClickBtn();
    }

    private void OnVisibility(Message message)
    {
        if (message.data is not object[] { Length: 2 } pair || pair[0] is not MergeSceneType kind || kind != mySceneType || pair[1] is not bool isShown) return;
        if (!isShown) SetActive(false);
        Node.IsOn = isShown;
    }
}
