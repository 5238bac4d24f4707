using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;

namespace Game.App;

/// <summary>
/// What the window shows from its first moment until the first scene opens: the night with the game's name. It is a finished
/// picture, since drawing it anew would take longer than opening the window.
/// </summary>
public sealed class Welcome : IView
{
    /// <summary>Scenes that show nothing of their own, or only how far the start is. The menu's bars wait for a screen below them.</summary>
    private static readonly string[] ofStart =
    [
        LoadingOverlay.SceneName, nameof(Scenes.IntroScene), nameof(Scenes.ScenesManager), nameof(Scenes.SplashScreen), nameof(Scenes.SSEmpty), nameof(Scenes.MainMenu_OP3),
    ];

    private readonly Task<Sprite?> reading = Task.Run(Read);

    /// <summary>Starts reading, which goes on while the window opens.</summary>
    public Welcome()
    {
        Screen.Add(this);
        Loop.EndOfFrame.Add(LeaveToScene);
    }

    /// <summary>None when its file is missing.</summary>
    public Picture? Picture => reading.Result?.Picture;

    public float Depth => float.MinValue;

    public void Draw(Painter painter)
    {
        if (reading.Result is { } picture) painter.Sprite(picture, new Rect(0, 0, Screen.Width, Screen.Height), Tint.White);
    }

    private static Sprite? Read()
    {
        try
        {
            return new Sprite(Stage.Drawing.Picture.Decode(File.ReadAllBytes(Path.Combine(Art.Folder, "brand", "welcome.webp"))));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Stage.Log.Warning("screen", $"The game starts without its first picture: {error.Message}");
            return null;
        }
    }

    /// <summary>The first screen has been drawn over this picture by now.</summary>
    private void LeaveToScene()
    {
        var isAlone = true;
        foreach (var scene in SceneTree.Scenes) isAlone &= scene == SceneTree.KeptScene || ofStart.Contains(scene.Name);
        if (isAlone) return;
        Loop.EndOfFrame.Remove(LeaveToScene);
        Screen.Remove(this);
        reading.Result?.Picture.Dispose();
    }
}
