using Game.Analytics;
using Game.App;
using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Makes one panel from its template, once, and tells everybody who asked.</summary>
public sealed class PrefabLoader : Component
{
    /// <summary>The name of a constant of <see cref="GameConsts.ResourcesPath"/>.</summary>
    public string PrefabPathName { get; set; } = "";

    /// <summary>Where the panel is placed.</summary>
    public Node? Parent { get; set; }

    /// <summary>Told the panel, or null when there is none to be had.</summary>
    public event Action<Node?>? OnEndLoad;

    public bool isLoaded => Target != null;

    public Node? Target { get; private set; }

    public bool loading { get; private set; }

    /// <summary>The template's name; null when no such constant exists.</summary>
    public static string? PathOf(string constant) => typeof(GameConsts.ResourcesPath).GetField(constant)?.GetRawConstantValue() as string;

    public void Load(Action<Node?> callback)
    {
        if (Target.IsAlive())
        {
            callback(Target);
            return;
        }
        OnEndLoad -= callback;
        OnEndLoad += callback;
        if (loading)
        {
            LogV2.Log("PrefabLoader is loading: " + PrefabPathName);
            return;
        }

        var path = PathOf(PrefabPathName);
        if (string.IsNullOrEmpty(path))
        {
            LogV2.LogWarning(path == null ? "Cannot find field: " + PrefabPathName : $"Field {PrefabPathName}: is empty.");
            End();
            return;
        }
        loading = true;
        Resources2.Load_Resources<Node>(path, made => Take(made, path), error =>
        {
            LogV2.LogWarning($"Load prefab {PrefabPathName} error: {error}");
            End();
        });
    }

    private void Take(Node? made, string path)
    {
        if (IsDestroyed)
        {
            made?.Destroy();
            return;
        }
        if (made == null)
        {
            AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue("log_null", "info", path, "placement", "prefabloader");
        }
        else
        {
            Target = made;
            made.IsOn = true;
            made.SetParent(Parent ?? Node);
            Node.IsOn = true;
        }
        End();
    }

    private void End()
    {
        loading = false;
        var waiting = OnEndLoad;
        OnEndLoad = null;
        waiting?.Invoke(Target);
    }
}
