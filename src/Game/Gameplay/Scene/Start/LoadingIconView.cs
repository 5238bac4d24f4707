using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>A picture of the song loading screen, with a text below it when there is one.</summary>
public sealed class LoadingIconView : Component
{
    public Image icon = null!;
    public Node? labelContainer;
    public Label? label;

    /// <summary>Shows a drawing that ships with the game, if there is one of that name.</summary>
    public void LoadImg(string name)
    {
        if (Art.Has(name))
            icon.Sprite = Art.Sprite(name);
    }

    public void ChangeLabel(string text)
    {
        if (labelContainer is not null)
            labelContainer.IsOn = text.Length > 0;
        if (label is not null)
            label.Text = text;
    }
}
