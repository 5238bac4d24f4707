using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Four genres side by side, of which one can be chosen.</summary>
public sealed class GenreButtons : Part
{
    private const float Height = 236, IconSize = 120;

    private static readonly string[] names = ["hiphop", "dance", "rock", "pop"];

    private readonly List<Image> faces = [];
    private Action<int>? chosen;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    public GenreButtons OnChoice(Action<int> action)
    {
        chosen = action;
        return this;
    }

    protected internal override void Lay()
    {
        var row = Box.AddColumns(Height);
        row.FillTop(Height);
        for (var i = 0; i < names.Length; i++)
        {
            var (id, card) = (i, row.AddBox(names[i]));
            faces.Add(card.AddArt("ui/card"));
            card.AddBox("Icon").PlaceMiddle(Anchor.Top, 0, -28 - IconSize / 2, IconSize, IconSize).AddArt($"genres/{names[i]}-icon");
            card.AddBox("Name").FillBottom(56, 14, 8, 8).AddLine("Genre." + names[i], TypeScale.Small.Centred().Bold());
            card.Tappable(() => Choose(id));
        }
    }

    private void Choose(int id)
    {
        for (var i = 0; i < faces.Count; i++) faces[i].Sprite = Art.Sprite(i == id ? "ui/card-selected" : "ui/card");
        chosen?.Invoke(id);
    }
}
