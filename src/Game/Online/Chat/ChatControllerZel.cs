using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Online;

/// <summary>Faces to send instead of words: a row to choose from, and the chosen ones, which lie over the text field.</summary>
public sealed class ChatControllerZel : Component
{
    private const float FaceSide = 76;

    private readonly List<int> chosen = [];
    private readonly Image[] faces = new Image[ChatFaces.MostInOneLine];
    private Node gridObj = null!;

    public bool HasChosen => chosen.Count > 0;

    /// <summary>One more, while there is room for it.</summary>
    public void ToChat(int face)
    {
        if (chosen.Count >= ChatFaces.MostInOneLine) return;
        chosen.Add(face);
        Refresh();
        faces[chosen.Count - 1].Box.Enter();
    }

    public void RemoveChat(int index)
    {
        chosen.RemoveAt(index);
        Refresh();
    }

    /// <summary>What the chosen faces are sent as. None is chosen afterwards.</summary>
    public string Take()
    {
        var said = ChatFaces.Write(chosen);
        Clear();
        return said;
    }

    public void Clear()
    {
        chosen.Clear();
        Refresh();
    }

    /// <param name="row">Where they are chosen.</param>
    /// <param name="field">What the chosen ones cover.</param>
    public static ChatControllerZel Build(Box row, Box field) => row.With<ChatControllerZel>(panel =>
    {
        for (var i = 0; i < ChatFaces.Count; i++)
        {
            var face = i + 1;
            var place = row.AddBox("e" + face);
            place.SetAnchors(new Vector2(i / (float)ChatFaces.Count, 0), new Vector2((i + 1f) / ChatFaces.Count, 1));
            place.SetOffsets(Vector2.Zero, Vector2.Zero);
            place.AddBox("Face").PlaceMiddle(Anchor.Middle, 0, 0, FaceSide, FaceSide).AddArt(ChatFaces.ArtOf(face));
            place.Tappable(() => panel.ToChat(face));
        }
        var over = field.AddBox("Chosen").Fill();
        over.AddPlain(Palette.Panel, Palette.Radius).IsTarget = true;
        over.AddBox("Frame").Fill().AddArt("ui/field");
        panel.gridObj = over.Node;
        for (var i = 0; i < panel.faces.Length; i++)
        {
            var index = i;
            var place = over.AddBox("Chosen" + i).PlaceMiddle(Anchor.Left, 76 + i * 96, 0, FaceSide, FaceSide);
            panel.faces[i] = place.AddArt(ChatFaces.ArtOf(1));
            place.Tappable(() => panel.RemoveChat(index));
        }
        panel.Refresh();
    });

    private void Refresh()
    {
        gridObj.IsOn = HasChosen;
        for (var i = 0; i < faces.Length; i++)
        {
            faces[i].Node.IsOn = i < chosen.Count;
            if (i < chosen.Count) faces[i].Sprite = Art.Sprite(ChatFaces.ArtOf(chosen[i]));
        }
    }
}
