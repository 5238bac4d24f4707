using System.Numerics;
using Stage.Drawing;
using Stage.World;

namespace Stage.Ui;

/// <summary>Shows what a camera sees, as a picture in the interface.</summary>
public sealed class CameraPicture : Graphic
{
    private PictureTarget? target;
    private Camera2D? camera;

    /// <summary>Draws into this picture from now on, and no longer on the screen.</summary>
    public Camera2D? Camera
    {
        get => camera;
        set
        {
            LetGo();
            camera = value;
            Aim();
        }
    }

    /// <summary>Rounds the picture's corners.</summary>
    public float Radius { get; set; }

    protected override void Enabled() => Aim();

    protected override void Disabled() => LetGo();

    protected override void LateUpdate()
    {
        if (target != null && new Vector2(target.Width, target.Height) != PixelsNow)
            Aim();
    }

    protected internal override void Draw(Painter painter, in Rect area)
    {
        if (target == null)
            return;
        if (Radius > 0)
            painter.PushClip(area, Radius);
        painter.Sprite(target.Sprite, area, Colour);
        if (Radius > 0)
            painter.PopClip();
    }

    private Vector2 PixelsNow => Vector2.Max(Vector2.One, new Vector2(MathF.Ceiling(Box.Width), MathF.Ceiling(Box.Height)));

    private void Aim()
    {
        if (!IsLive || camera is not { IsDestroyed: false })
            return;
        target?.Dispose();
        var pixels = PixelsNow;
        target = new PictureTarget((int)pixels.X, (int)pixels.Y);
        camera.Target = target;
    }

    private void LetGo()
    {
        if (target == null)
            return;
        if (camera is { IsDestroyed: false } && camera.Target == target)
            camera.Target = null;
        target.Dispose();
        target = null;
    }
}
