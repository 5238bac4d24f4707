using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Writes a text around a picture: what comes before the separator on one side, the rest on the other.</summary>
public sealed class SplitTextPic : Component
{
    public string key = "670";
    public string keySplit = "-";
    public Label? text1;
    public Label? text2;

    protected override void Enabled()
    {
        var parts = Localization.Get(key).Split(keySplit, 2);
        if (text1 is not null)
            text1.Text = parts[0];
        if (text2 is not null)
            text2.Text = parts.Length > 1 ? parts[1] : "";
    }
}
