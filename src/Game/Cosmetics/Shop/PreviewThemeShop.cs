using System.Collections;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>Shows a place behind the lanes as a song would, and lets its lights breathe.</summary>
public sealed class PreviewThemeShop : Component
{
    private PictureTarget? calm, lit;
    private Image calmPicture = null!, litPicture = null!;

    /// <summary>What was asked for last.</summary>
    private StageMood? wanted;

    internal static PreviewThemeShop Build(Box box) => box.Node.Add<PreviewThemeShop>(it =>
    {
        (it.calmPicture, it.litPicture) = (Picture("Calm"), Picture("Lit"));

        Image Picture(string name)
        {
            var image = box.AddBox(name).Fill().AddPlain(Tint.White);
            image.Node.IsOn = false;
            return image;
        }
    });

    /// <summary>Paints aside what shows the place; the one before stays until then.</summary>
    internal IEnumerator Show(StageMood mood)
    {
        wanted = mood;
        yield return mood.Prepare();
        if (calm == null) (calm, lit) = (StageView.NewPicture(), StageView.NewPicture());
        // Another place may have been chosen meanwhile; it is not to be painted over.
        if (wanted == mood) yield return calm.Paint(Tint.Black, painter => StageView.Paint(painter, mood, StageView.Calm, LookPreview.Line));
        if (wanted == mood) yield return lit!.Paint(Tint.Black, painter => StageView.Paint(painter, mood, StageView.Near, LookPreview.Line));
        mood.Release();
        if (wanted != mood) yield break;
        (calmPicture.Sprite, litPicture.Sprite) = (calm.Sprite, lit!.Sprite);
        calmPicture.Node.IsOn = litPicture.Node.IsOn = true;
    }

    protected override void Update()
    {
        if (litPicture.Node.IsOn) litPicture.Colour = Tint.White.WithAlpha(0.5f - 0.5f * MathF.Cos((float)(Stage.Frame.Time.RealNow * Math.Tau / 3 % Math.Tau)));
    }

    protected override void Destroyed()
    {
        calm?.Dispose();
        lit?.Dispose();
    }
}
