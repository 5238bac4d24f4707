using System.Collections;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>A light runs over a button again and again, and its icon swells with it.</summary>
public sealed class FlashAnimationButton : Component
{
    private static readonly string[] listImage = ["fx/f0", "fx/f1", "fx/f2", "fx/f3", "fx/f4", "fx/f0"];

    private Image mainAnm = null!;
    private Node itemScale = null!;

    // Seconds of each picture, between two flashes, and of each half of the swelling.
    public float changeImgValue { get; set; } = 0.15f;
    public float timeLoopFlash { get; set; } = 1;
    public float timeScaling { get; set; } = 0.3f;

    public float scaleValue { get; set; } = 1.4f;

    protected override void Created()
    {
        itemScale = Node.Find("Icon") ?? Node;
        mainAnm = Node.AddBox("Flash").Fill().AddArt(listImage[0]);
    }

    protected override void Enabled() => Run(Flash());

    private IEnumerator Flash()
    {
        while (true)
        {
            mainAnm.Sprite = Art.Sprite(listImage[0]);
            yield return Wait.Seconds(timeLoopFlash);
            for (var i = 0; i < listImage.Length; i++)
            {
                mainAnm.Sprite = Art.Sprite(listImage[i]);
                if (i == 1) itemScale.ScaleTo(scaleValue, timeScaling).OnDone(() => itemScale.ScaleTo(1, timeScaling));
                yield return Wait.Seconds(changeImgValue);
            }
        }
    }
}
