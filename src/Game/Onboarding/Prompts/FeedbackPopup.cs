using Game.App;
using Game.Kit;
using Game.Ui.Songs;
using Stage.Nodes;

namespace Game.Onboarding;

/// <summary>A letter to the makers of the game: what the player thinks of it, or a song to wish for.</summary>
public sealed class FeedbackPopup : SVView
{
    private const int Longest = 1000;

    private Dialog dialog = null!;
    private EntryField letter = null!;
    private ActionButton send = null!;
    private string type = "";

    /// <param name="data">A <see cref="FeedbackDataModel"/>.</param>
    public override void OnSet(object? data)
    {
        var model = data as FeedbackDataModel ?? new FeedbackDataModel();
        type = model.type;
        letter.Text = "";
        dialog.Say(Words.Ready(model.subtitle), Words.Ready(model.title));
        send.Show(Words.Ready(model.buttonLabel), ButtonLook.Primary);
        send.Wait(false);
    }

    /// <summary>What could not be sent stays, to be tried again.</summary>
    public void Send()
    {
        if (letter.Text.Length == 0)
        {
            Toast.Show("Feedback.Empty", "edit");
            return;
        }
        send.Wait(true);
        CloudCall.Ask<object>("SendFeedback", new() { ["type"] = type, ["message"] = letter.Text }, answer =>
        {
            if (IsDestroyed) return;
            send.Wait(false);
            Toast.Show(answer.code == 0 ? "Feedback.Thanks" : "142", answer.code == 0 ? "check" : "globe");
            if (answer.code == 0 && Node.IsVisible) OnClose();
        });
    }

    [Template(InfoPrefabs.path + nameof(Scenes.FeedbackPopup))]
    private static void Build(Node node) => node.Add<FeedbackPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, "58", close: popup.OnClose);
        popup.letter = popup.dialog.Content.AddPart<EntryField>().Show("Feedback.Write", Longest).High(420);
        popup.send = popup.dialog.Answer("62", popup.Send, ButtonLook.Primary);
    });
}
