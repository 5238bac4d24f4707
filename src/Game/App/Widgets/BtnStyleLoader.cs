using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Gives the button beside it a look of the <see cref="Button_BGStyle"/>.</summary>
public sealed class BtnStyleLoader : Component
{
    private string _id = "";
    private BtnReference? btnReference;

    public string id
    {
        get => _id;
        set
        {
            _id = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        if (_id.Length > 0)
            Button_BGStyle.Api?.ApplyStyle(btnReference ??= new BtnReference(Node.GetOrAdd<Image>(), Node.GetBelow<Label>()), _id);
    }
}
