using Game.App;
using Game.Gameplay.Scene;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Takes the four keys of the lanes as the player presses them, from left to right.</summary>
public sealed class LaneKeysView : SVView
{
    public const string Name = "LaneKeysView";

    private const float CapHeight = 168;

    private readonly List<(Image Face, Label Letter)> caps = [];
    private readonly List<Key> pressed = [];
    private Dialog dialog = null!;

    /// <summary>Other keys play the lanes now.</summary>
    public static event Action? Changed;

    protected override void Enabled()
    {
        base.Enabled();
        pressed.Clear();
        Keyboard.Add(Take);
        Refresh();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Keyboard.Remove(Take);
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<LaneKeysView>(view =>
    {
        view.dialog = Dialog.Build(node, "Settings.Keys", view.OnClose);
        var row = view.dialog.Content.AddColumns(CapHeight);
        for (var lane = 0; lane < LaneKeys.Chosen.Length; lane++)
        {
            var cap = row.AddBox("Key");
            view.caps.Add((cap.AddArt("ui/card"), cap.AddBox("Letter").Fill().AddLine("", TypeScale.Headline.Centred())));
        }
        view.dialog.Answer("Settings.Keys.Usual", view.TakeUsual, name: "Usual");
        view.dialog.Answer("Settings.Done", view.OnClose, ButtonLook.Primary, "Done");
    });

    /// <summary>Hears only keys that can play; the back key goes its usual way.</summary>
    private bool Take(KeyEvent happened)
    {
        if (!LaneKeys.CanPlay(happened.Key)) return false;
        if (happened.Phase != KeyPhase.Down || pressed.Contains(happened.Key)) return true;
        pressed.Add(happened.Key);
        if (pressed.Count == caps.Count)
        {
            Choose([.. pressed]);
            pressed.Clear();
        }
        Refresh();
        return true;
    }

    private void TakeUsual()
    {
        pressed.Clear();
        Choose([]);
        Refresh();
    }

    private static void Choose(Key[] keys)
    {
        LaneKeys.Chosen = keys;
        Changed?.Invoke();
    }

    private void Refresh()
    {
        var chosen = LaneKeys.Chosen;
        var isChoosing = pressed.Count > 0;
        for (var lane = 0; lane < caps.Count; lane++)
        {
            var (face, letter) = caps[lane];
            face.Sprite = Art.Sprite(isChoosing && lane == pressed.Count ? "ui/card-selected" : "ui/card");
            letter.Say(Words.Plain(!isChoosing ? LaneKeys.NameOf(chosen[lane]) : lane < pressed.Count ? LaneKeys.NameOf(pressed[lane]) : ""));
        }
        dialog.Say(isChoosing ? Words.Of("Settings.Keys.Next", pressed.Count + 1) : "Settings.Keys.Help");
    }
}
