using Game.Ads;
using Game.App;
using Game.Kit;
using Stage.Ui;

namespace Game.Results;

/// <summary>A card with what a video brings: its rewards, a button to watch, and a way to decline.</summary>
public abstract class VideoOffer : SVView
{
    private Box rewards = null!;

    protected Dialog Card { get; private set; } = null!;

    /// <summary>Closes the card and asks for the video; whoever shows it pays too.</summary>
    protected void Watch(TypeReward type, string from, string placement)
    {
        OnClose();
        AdHelper.Instance.ShowRewardedVideoAds(type, from, placement);
    }

    protected void Lay(Action watch)
    {
        Card = Dialog.Build(Node, close: OnClose);
        rewards = Card.Content.AddColumns(220, name: "Rewards");
        Card.Answer("Diamonds.Watch", watch, ButtonLook.Primary, "Watch").Show("Diamonds.Watch", ButtonLook.Primary, VideoIcon.Name);
    }

    protected void ShowRewards(params ReadOnlySpan<(string Art, string Text)> list)
    {
        foreach (var old in rewards.Node.Children.ToArray()) old.Destroy();
        foreach (var (art, text) in list)
        {
            var column = rewards.AddBox("Reward");
            column.AddBox("Item").PlaceMiddle(Anchor.Top, 0, -76, 150, 150).AddArt(Parts.ArtOf(art));
            column.AddBox("Amount").FillBottom(56).AddLine(Words.Plain(text), TypeScale.Title.Centred().Number(), Palette.Gold);
        }
    }
}
