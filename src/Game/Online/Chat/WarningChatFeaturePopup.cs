using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Tells a player who was reported when they may chat again.</summary>
public sealed class WarningChatFeaturePopup : SVView
{
    private Label lblMidTime = null!;

    public override void OnSet(object? data) => lblMidTime.Text = TextOf(data as int? ?? 0);

    /// <summary>Hours, minutes and seconds; the hours go on beyond a day.</summary>
    internal static string TextOf(int seconds)
    {
        var (hours, minutes, left) = (seconds / 3600, seconds / 60 % 60, seconds % 60);
        return $"{hours:00}:{minutes:00}:{left:00}";
    }

    [Template(InfoPrefabs.path + nameof(WarningChatFeaturePopup))]
    private static void Build(Node node) => node.Add<WarningChatFeaturePopup>(view =>
    {
        var card = Dialog.Build(node, "Battle.Ban.Title", view.OnClose).Say("Battle.Ban.Text");
        var place = card.Content.AddBox("Time");
        place.Height = 120;
        view.lblMidTime = place.AddBox("Text").Fill().AddLabel("", TypeScale.Headline.Centred().Number());
        card.Answer("254", view.OnClose, ButtonLook.Primary);
    });
}
