using Game.Analytics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>
/// Opens and closes views: the pop-ups, screens and overlays that are made from templates and lie over all scenes.
/// </summary>
/// <remarks>Game code opens most of them by id, through <see cref="SceneManager"/>. The tree of managers is built in SV_Root.Building.cs.</remarks>
public sealed partial class SV_Root : MonoSingleton<SV_Root>
{
    private readonly HashSet<string> loadingViews = [];
    private Dictionary<TypeView, SVManager>? _dictManager;

    /// <summary>Told the name of a pop-up after it got its data.</summary>
    public static Action<string> OnPopupLoaded { get; set; } = _ => { };

    /// <summary>Told the name of a screen after it got its data.</summary>
    public static Action<string> OnSceneLoaded { get; set; } = _ => { };

    public static SVView? currentPopupView { get; set; }

    public static SVView? currentScreenView { get; set; }

    /// <summary>The pop-up in front.</summary>
    public SVView? top { get; private set; }

    public List<SVManager> sv_ctrl { get; } = [];

    public IReadOnlyDictionary<TypeView, SVManager> DictManager => _dictManager ??= sv_ctrl.ToDictionary(manager => manager.typeView);

    /// <summary>The name of the pop-up in front; empty for none.</summary>
    public string CurrentPopup => NameInFront(TypeView.POPUP) ?? top.OrNull()?.Node.Name ?? "";

    public string CurrentScreen => NameInFront(TypeView.SCREEN) ?? "";

    public void LoadPopup(string popupName, object? data = null) => Open(popupName, data, TypeView.POPUP);

    public void LoadScreen(string screenName, object? data = null) => Open(screenName, data, TypeView.SCREEN);

    public void LoadOverlay(string screenName, object? data = null) => Open(screenName, data, TypeView.OVERLAY);

    /// <summary>Closes the pop-up in front.</summary>
    public void Close() => top.OrNull()?.OnClose();

    public void OnKeyBack() => top.OrNull()?.OnKeyBack();

    public bool HavePopup() => NameInFront(TypeView.POPUP) != null;

    public bool HaveScreen() => NameInFront(TypeView.SCREEN) != null;

    public bool HavePopupOrScreen() => currentPopupView.IsAlive() || currentScreenView.IsAlive();

    public void CloseAllPopup()
    {
        CloseAllView(TypeView.POPUP);
        top = null;
    }

    public void CloseAllView(TypeView type)
    {
        if (DictManager.TryGetValue(type, out var manager))
            manager.CloseAll();
    }

    /// <summary>Shows what the top of a manager's history names, after what lay above it was closed.</summary>
    internal void ShowAgain(SVManager manager, TypeView type)
    {
        if (!manager.svview_stack.TryPeek(out var entry))
        {
            manager.UpdateView("");
            SetFront(type, null);
        }
        else if (manager.GetView(entry.stateName) is { } view)
        {
            manager.UpdateView(entry.stateName, entry.data);
            SetFront(type, view);
        }
        else
        {
            // It ended when it was covered, so it has to be made once more.
            manager.UpdateView("");
            SetFront(type, null);
            WithView(entry.stateName, manager, made =>
            {
                if (manager.svview_stack.TryPeek(out var now) && now == entry)
                    Present(made, manager, type, entry);
            });
        }
    }

    private void Open(string name, object? data, TypeView type)
    {
        if (!DictManager.TryGetValue(type, out var manager))
        {
            Missing(name, type);
            return;
        }
        WithView(name, manager, view =>
        {
            AnalyticsHelper.Instance.LogOpenScene(name);
            if (type != TypeView.SCREEN && manager.GetCurrentView() == view)
            {
                if (manager.svview_stack.TryPeek(out var open))
                    open.data = data;
                Set(view, name, data);
                if (type == TypeView.POPUP)
                    OnPopupLoaded(name);
                return;
            }
            var entry = SVHistory.Create(name, data);
            manager.svview_stack.Push(entry);
            Present(view, manager, type, entry);
        });
    }

    /// <summary>Gives a view its data and brings it in, unless it closed itself on seeing them.</summary>
    private static void Present(SVView view, SVManager manager, TypeView type, SVHistory entry)
    {
        var name = entry.stateName;
        view.typeView = type;
        Set(view, name, entry.data);
        if (!manager.svview_stack.Contains(entry))
            return;
        if (type == TypeView.POPUP)
            OnPopupLoaded(name);
        else if (type == TypeView.SCREEN)
            OnSceneLoaded(name);
        if (!manager.svview_stack.TryPeek(out var front) || front != entry)
            return;
        manager.UpdateView(name, entry.data);
        Instance.SetFront(type, view);
    }

    private static void Set(SVView view, string name, object? data)
    {
        try
        {
            view.OnSet(data);
        }
        catch (Exception exception)
        {
            LogV2.LogError($"OnSet: {name}, error: {exception.Message}");
            LogV2.LogException(exception);
        }
    }

    private void SetFront(TypeView type, SVView? view)
    {
        if (type == TypeView.POPUP)
            top = view;
        else if (type == TypeView.SCREEN)
            currentScreenView = view;
    }

    private string? NameInFront(TypeView type) =>
        DictManager.TryGetValue(type, out var manager) && manager.svview_stack.TryPeek(out var entry) ? entry.stateName : null;

    /// <summary>Hands over the view of that name, made from its template when there is none to use again.</summary>
    private void WithView(string name, SVManager manager, Action<SVView> use)
    {
        var known = manager.GetView(name);
        if (known is { InstantNewWhenGet: false })
        {
            use(known);
            return;
        }
        if (!loadingViews.Add(name))
        {
            LogV2.Log("view: " + name + " is loading!");
            return;
        }
        manager.DestroyView(known);
        Resources2.Load_Resources<Node>(InfoPrefabs.path + name, node =>
        {
            loadingViews.Remove(name);
            if (node.Get<SVView>() is not { } view)
            {
                node.Destroy();
                Missing(name, manager.typeView);
                return;
            }
            node.Name = name;
            node.IsOn = false;
            node.SetParent(manager.Node);
            manager.views.Add(view);
            view.svManager = manager;
            use(view);
        }, _ =>
        {
            loadingViews.Remove(name);
            Missing(name, manager.typeView);
        });
    }

    private static void Missing(string name, TypeView type) => LogV2.LogError($"{type.ToString().ToLowerInvariant()} not found: {name}");
}
