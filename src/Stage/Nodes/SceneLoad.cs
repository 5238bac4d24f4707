using System.Collections;
using Stage.Frame;

namespace Stage.Nodes;

/// <summary>A scene on its way: built in steps between frames, held until it may open.</summary>
public sealed class SceneLoad
{
    private readonly bool replaceOthers;
    private Scene? scene;
    private IEnumerator? steps;
    private Node? stand;

    internal SceneLoad(string name, bool replaceOthers)
    {
        Name = name;
        this.replaceOthers = replaceOthers;
    }

    /// <summary>Called once, when the scene is open or has failed (then <see cref="Error"/> says why).</summary>
    public event Action<SceneLoad>? Done;

    public string Name { get; }

    /// <summary>Set to false to hold the built scene back until it is true again.</summary>
    public bool MayOpen { get; set; } = true;

    /// <summary>From 0 to 1; a scene that waits for <see cref="MayOpen"/> stands at 0.9.</summary>
    public float Progress { get; private set; }

    public bool IsDone { get; private set; }

    public Exception? Error { get; private set; }

    public Scene? Scene => IsDone ? scene : null;

    internal void Advance()
    {
        if (IsDone)
            return;
        try
        {
            if (stand == null)
            {
                var build = Templates.SceneBuilder(Name);
                scene = new Scene(Name);
                stand = new Node(Name);
                steps = build(stand);
            }
            if (steps != null && steps.MoveNext())
            {
                Progress = steps.Current is float progress ? Math.Clamp(progress * 0.9f, 0, 0.9f) : Progress;
                return;
            }
            steps = null;
            Progress = 0.9f;
            if (MayOpen)
                Open();
        }
        catch (Exception exception)
        {
            Error = exception;
            Fault.Report(this, exception);
            Finish();
        }
    }

    public override string ToString() => $"Scene {Name}";

    private void Open()
    {
        SceneTree.Add(scene!);
        foreach (var root in stand!.Children.ToArray())
            scene!.Add(root);
        SceneTree.Opened(scene!, replaceOthers);
        Finish();
    }

    private void Finish()
    {
        Progress = 1;
        IsDone = true;
        Fault.Raise(Done, this);
    }
}
