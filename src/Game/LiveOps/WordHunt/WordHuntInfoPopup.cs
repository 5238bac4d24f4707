using Game.App;
using Game.Kit;
using Stage.Nodes;

namespace Game.LiveOps;

/// <summary>Explains the word hunt to whoever comes to it for the first time.</summary>
public sealed class WordHuntInfoPopup : SVView
{
    public static void Show() => SceneManager.Instance.OpenPopup(Scenes.WordHuntInfoPopup, null);

    public override void OnSet(object? data) => WordHuntEventTracking.LogWordHuntInfoShown();

    [Template(InfoPrefabs.path + nameof(Scenes.WordHuntInfoPopup))]
    private static void Build(Node node) => node.Add<WordHuntInfoPopup>(popup =>
    {
        var dialog = Dialog.Build(node, "WordHunt.Title", popup.OnClose);
        dialog.Say("WordHunt.Info");
        dialog.Answer("WordHunt.Start", popup.OnClose, ButtonLook.Primary);
    });
}
