using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Something to reach, how far the player is, and what it gives. A finished one offers its reward.</summary>
public sealed class TaskCard : Part
{
    public const float Height = 176, HighHeight = 224;

    private const float Right = 232;

    private Image face = null!, icon = null!, reward = null!, tick = null!;
    private Label name = null!, amount = null!, second = null!;
    private Progress progress = null!;
    private ActionButton take = null!;
    private Button button = null!;
    private Group inside = null!;
    private Action? clicked;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        var content = Box.AddBox("Inside").Fill();
        inside = content.With<Group>();
        icon = content.AddBox("Icon").PlaceMiddle(Anchor.Left, 78, 0, 64, 64).AddArt("icons/star");
        // In a pop-up the card is narrow, and some languages say a task in many words.
        name = content.AddBox("Name").FillTop(76, 22, 144, Right).AddWords("", TypeScale.Text.Bold() with { LineSpacing = 0.9f });
        name.Overflow = TextOverflow.Shorten;
        second = content.AddBox("Second").FillBottom(48, 32, 144, Right).AddLine("", TypeScale.Small, Palette.QuietText);
        progress = content.AddPart<Progress>();
        progress.Box.FillBottom(40, 36, 144, Right);
        reward = content.AddBox("Reward").PlaceMiddle(Anchor.Right, -150, 0, 76, 76).AddArt("items/diamond");
        amount = content.AddBox("Amount").PlaceMiddle(Anchor.Right, -66, 0, 88, 60).AddLine("", TypeScale.Text.Centred().Bold().Number());
        tick = Box.AddBox("Done").PlaceMiddle(Anchor.Right, -110, 0, 76, 76).AddArt("icons/check", Palette.Mint);
        button = Box.Tappable(() => clicked?.Invoke());
        button.FadesWhenDisabled = false;
        take = Box.AddPart<ActionButton>("Take").At(Anchor.Right, -118, 0).Wide(188).Show("Quests.Take", ButtonLook.Gold);
        take.OnClick(() => clicked?.Invoke());
    }

    public TaskCard Show(string sign, Words what, int reached, int goal, DailyQuestStatus status)
    {
        var isLocked = status == DailyQuestStatus.Lock;
        icon.ShowIcon(isLocked ? "lock" : sign, isLocked ? Palette.QuietText : Palette.Aqua);
        name.Say(what);
        second.Node.IsOn = isLocked;
        second.Say("Quests.Later");
        progress.Node.IsOn = !isLocked;
        progress.Show(Math.Min(reached, goal), goal);
        face.Sprite = Art.Sprite(status == DailyQuestStatus.Finished ? "ui/card-selected" : "ui/card");
        inside.Alpha = status is DailyQuestStatus.Claimed or DailyQuestStatus.Lock ? 0.55f : 1;
        take.Node.IsOn = status == DailyQuestStatus.Finished;
        tick.Node.IsOn = status == DailyQuestStatus.Claimed;
        reward.Node.IsOn = amount.Node.IsOn = false;
        button.Interactable = status == DailyQuestStatus.Running;
        return this;
    }

    /// <summary>For a task that is about one song: its cover and name; call it after <c>Show</c>.</summary>
    public TaskCard ShowSong(ConfigSongDataItem song)
    {
        icon.ShowCover(song.coverUrl);
        icon.Colour = Tint.White;
        second.Node.IsOn = true;
        second.Say(Words.Plain(song.songName));
        progress.Node.IsOn = false;
        return this;
    }

    /// <summary>What it will give, until it is finished.</summary>
    public TaskCard Gives(string art, int count)
    {
        var isShown = count > 0 && !take.Node.IsOn && !tick.Node.IsOn;
        reward.ShowIcon(art);
        reward.Node.IsOn = amount.Node.IsOn = isShown;
        amount.Text = $"× {count:N0}";
        return this;
    }

    /// <summary>Says below its name how it is done, as long as it is not.</summary>
    public TaskCard Explain(Words how)
    {
        var isShown = !tick.Node.IsOn;
        Box.Height = isShown ? HighHeight : Height;
        second.Node.IsOn = isShown;
        second.Box.FillTop(44, 88, 144, Right);
        second.Say(how);
        return this;
    }

    public TaskCard OnClick(Action action)
    {
        clicked = action;
        return this;
    }
}
