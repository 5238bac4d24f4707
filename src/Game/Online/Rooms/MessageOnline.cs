/*
 * Shows a single text in a dialog with one button that closes it; Show looks the key up before
 * opening, so OnSet receives the finished text and not a key.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Says one thing about a room.</summary>
public sealed class MessageOnline : SVView
{
    private Dialog card = null!;

    /// <param name="key">Of the text.</param>
    public static void Show(string key) => SceneManager.Instance.OpenPopup(Scenes.MessageOnlinePopup, Localization.Get(key));

    public override void OnSet(object? data) => card.Say(Words.Ready(data as string));

    [Template(InfoPrefabs.path + nameof(Scenes.MessageOnlinePopup))]
    private static void Build(Node node) => node.Add<MessageOnline>(view =>
    {
        view.card = Dialog.Build(node);
        view.card.Answer("254", view.OnClose, ButtonLook.Primary);
    });
}
