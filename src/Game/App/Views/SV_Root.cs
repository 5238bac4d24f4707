using Game.Analytics;
using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>
/// Opens and closes views: the pop-ups, screens and overlays that are made from templates and lie over all scenes.
/// </summary>
/// <remarks>Game code opens most of them by id, through <see cref="SceneManager"/>. The tree of managers is built in SV_Root.Building.cs.</remarks>
public sealed partial class SV_Root : MonoSingleton<SV_Root>
{
    private Dictionary<TypeView, SVManager>? _dictManager;

    /// <summary>Told the name of a pop-up after it got its data.</summary>
    public static Action<string> OnPopupLoaded { get; set; } = _ => { };

    /// <summary>Told the name of a screen after it got its data.</summary>
    public static Action<string> OnSceneLoaded { get; set; } = _ => { };

    public static SVView? currentPopupView => IsInstanceValid() ? Instance.top.OrNull() : null;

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

    /// <summary>Closes a view wherever it lies.</summary>
    public void Close(string name) => sv_ctrl.Find(manager => manager.Has(name))?.GetView(name)?.OnClose();

    /// <summary>Whether a view of that name was opened and not closed yet, though a newer one may hide it.</summary>
    public bool IsOpen(string name) => sv_ctrl.Exists(manager => manager.Has(name));

    public void OnKeyBack() => top.OrNull()?.OnKeyBack();

    public bool HavePopup() => NameInFront(TypeView.POPUP) != null;

    public bool HaveScreen() => NameInFront(TypeView.SCREEN) != null;

    public bool HavePopupOrScreen() => HavePopup() || HaveScreen();

    /// <summary>A view lies over what the scenes show, and wants the player's answer first.</summary>
    public static bool IsCovering() => IsInstanceValid() && Instance.HavePopupOrScreen();

    public void CloseAllPopup() => CloseAllView(TypeView.POPUP);

    public void CloseAllView(TypeView type)
    {
        if (!DictManager.TryGetValue(type, out var manager))
            return;
        manager.CloseAll();
        SetFront(type, null);
    }

    /// <summary>Takes away the views that were opened up to a request, when a screen takes their place.</summary>
    internal void Leave(int number)
    {
        foreach (var manager in sv_ctrl)
        {
            if (manager.svview_stack.TryPeek(out var front) && front.Layer?.Number <= number)
            {
                manager.CloseAll();
                SetFront(manager.typeView, null);
            }
            else
            {
                manager.Forget(entry => entry.Layer?.Number <= number);
            }
        }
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
        // It ended when it was covered, so it has to be made once more.
        else if (ViewOf(entry.stateName, manager) is { } made)
        {
            Present(made, manager, type, entry);
        }
        manager.TakeLevels();
    }

    private void Open(string name, object? data, TypeView type)
    {
        if (!DictManager.TryGetValue(type, out var manager))
        {
            Missing(name, type);
            return;
        }
        if (manager.GetView(name) is { } known && known.MadeIn == Time.FrameCount)
        {
            LogV2.Log("view: " + name + " is loading!");
            return;
        }
        if (ViewOf(name, manager) is not { } view)
            return;
        AnalyticsHelper.Instance.LogOpenScene(name);
        if (type != TypeView.SCREEN && manager.GetCurrentView() == view && manager.svview_stack.TryPeek(out var open))
        {
            open.data = data;
            if (open.Layer != null)
                SceneManager.Instance.Add(open.Layer);
            Set(view, name, data);
            if (type == TypeView.POPUP)
                OnPopupLoaded(name);
            manager.TakeLevels();
            return;
        }
        var entry = SVHistory.Create(name, data);
        if (type != TypeView.OVERLAY)
            SceneManager.Instance.Add(entry.Layer = LayerOf(entry, manager));
        manager.svview_stack.Push(entry);
        Present(view, manager, type, entry);
        manager.TakeLevels();
    }

    private static Layer LayerOf(SVHistory entry, SVManager manager) => new()
    {
        Name = entry.stateName,
        Place = level => manager.Place(entry.stateName, level),
        PressBack = () => manager.GetView(entry.stateName)?.OnKeyBack(),
        Close = () => manager.GetView(entry.stateName)?.OnClose(),
    };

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
        {
            top = view;
        }
        else if (type == TypeView.SCREEN)
        {
            currentScreenView = view;
            SceneManager.Instance.FollowScreenView(view?.Node.Name);
        }
    }

    private string? NameInFront(TypeView type) =>
        DictManager.TryGetValue(type, out var manager) && manager.svview_stack.TryPeek(out var entry) ? entry.stateName : null;

    /// <summary>
    /// The view of that name, made from its template when there is none to use again. It is there at once, for several
    /// that are opened together have to lie in that order.
    /// </summary>
    private static SVView? ViewOf(string name, SVManager manager)
    {
        var known = manager.GetView(name);
        if (known is { InstantNewWhenGet: false })
            return known;
        manager.DestroyView(known);
        if (!Templates.Has(InfoPrefabs.path + name))
        {
            Missing(name, manager.typeView);
            return null;
        }
        try
        {
            var node = Templates.Create(InfoPrefabs.path + name);
            if (node.Get<SVView>() is not { } view)
            {
                node.Destroy();
                Missing(name, manager.typeView);
                return null;
            }
            node.Name = name;
            node.IsOn = false;
            node.SetParent(manager.Node);
            if (manager.typeView != TypeView.OVERLAY)
                node.GetOrAdd<Canvas>();
            manager.views.Add(view);
            view.svManager = manager;
            return view;
        }
        catch (Exception exception)
        {
            LogV2.LogException(exception);
            Missing(name, manager.typeView);
            return null;
        }
    }

    private static void Missing(string name, TypeView type) => LogV2.LogError($"{type.ToString().ToLowerInvariant()} not found: {name}");
}
