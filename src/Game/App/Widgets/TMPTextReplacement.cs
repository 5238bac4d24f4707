using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Translates the text beside it into languages with letters of their own, where it may also have to be bolder to be read.</summary>
public sealed class TMPTextReplacement : Component
{
    private TextStyle? ownStyle;

    public Label? tmpText { get; set; }

    public bool shouldBoldAfterReplaced { get; set; }

    /// <summary>Leaves the text as it is.</summary>
    public bool dontReplaceFont { get; set; }

    public bool ShouldReplace() => !dontReplaceFont && TMPFontAssetDownloader.IsSpecial(Localization.Language);

    public void Translate()
    {
        if ((tmpText ??= Get<Label>()) is not { } label)
            return;
        ownStyle ??= label.Style;
        label.Style = shouldBoldAfterReplaced && ShouldReplace() ? ownStyle with { Weight = FontWeight.Bold } : ownStyle;
        if (ShouldReplace())
            label.Text = Localization.Get(label.Text);
    }

    protected override void Enabled()
    {
        Localization.Changed += Translate;
        Translate();
    }

    protected override void Disabled() => Localization.Changed -= Translate;
}
