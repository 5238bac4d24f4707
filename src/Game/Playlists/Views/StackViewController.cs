using Game.App;
using Game.Ui.Songs;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>The open screens about playlists, one over the other and all over the menu. After a song they are there again.</summary>
public sealed class StackViewController : MonoSingleton<StackViewController>
{
    private const float ANIM_TIME = 0.25f;

    /// <summary>Over the menu with its bars, below all pop-ups.</summary>
    private const int Order = 9;

    private readonly Stack<BaseViewController> stackViewControllers = [];
    private readonly Stack<(Type View, Dictionary<string, object?> Options)> backupStates = [];
    private Box shield = null!;

    /// <summary>A song took the place of open views, which come back with the menu.</summary>
    public bool HasSavedState => backupStates.Count > 0;

    public bool IsEmpty() => stackViewControllers.Count == 0;

    public BaseViewController? Peek() => stackViewControllers.TryPeek(out var top) ? top : null;

    public bool Has(BaseViewController view) => stackViewControllers.Contains(view);

    public T Create<T>(Dictionary<string, object?> options, Action? onClosed = null) where T : BaseViewController, new() => (T)Create(typeof(T), options, onClosed, animate: true);

    /// <summary>Takes the top view off.</summary>
    public void Pop(bool animate)
    {
        if (stackViewControllers.TryPop(out var view)) MoveOut(view, animate);
    }

    /// <param name="backup">Keeps what is open for <see cref="RestoreLastState"/>.</param>
    public void PopToRoot(bool backup)
    {
        if (backup)
        {
            backupStates.Clear();
            foreach (var view in stackViewControllers) backupStates.Push((view.GetType(), view.Options));
        }
        while (!IsEmpty()) Pop(animate: !backup);
    }

    public void RestoreLastState()
    {
        while (backupStates.TryPop(out var state)) Create(state.View, state.Options, null, animate: false);
    }

    /// <summary>A view closes itself, and whatever was opened over it.</summary>
    internal void Pop(BaseViewController view)
    {
        while (Has(view)) Pop(animate: true);
        if (IsEmpty()) SceneManager.Instance.SetMenuState(MainMenuState.ShowTopBar);
    }

    protected override void Created()
    {
        Node.Add<Canvas>(static canvas => canvas.Order = Order);
        shield = Node.AddBox("Shield").Fill();
        shield.With<Image>(static area => area.Colour = Tint.Clear);
        shield.Node.IsOn = false;
        MessageBus.Instance.Subscribe(MessageBusType.OnChangeScene, OnChangeScene);
        MessageBus.Instance.Subscribe(MessageBusType.OnMergeSceneOpened, OnMenuOpened);
        LayoutDiscovery.HasScreensAbove = () => !IsEmpty();
        Keyboard.Add(TakeKey);
    }

    protected override void Destroyed()
    {
        MessageBus.Instance.Unsubscribe(MessageBusType.OnChangeScene, OnChangeScene);
        MessageBus.Instance.Unsubscribe(MessageBusType.OnMergeSceneOpened, OnMenuOpened);
        LayoutDiscovery.HasScreensAbove = null;
        Keyboard.Remove(TakeKey);
    }

    private BaseViewController Create(Type type, Dictionary<string, object?> options, Action? onClosed, bool animate)
    {
        var box = Node.AddBox(type.Name).Fill();
        var view = (BaseViewController)box.Node.Add(type);
        if (onClosed != null) view.OnClosed += onClosed;
        view.Initialize(options);
        if (view.IsRefused)
        {
            box.Node.Destroy();
            return view;
        }
        if (IsEmpty()) SceneManager.Instance.SetMenuState(MainMenuState.HideTopBar);
        stackViewControllers.Push(view);
        MoveIn(view, animate);
        MessageBus.Annouce(MessageBusType.StackViewController_Create);
        return view;
    }

    private void MoveIn(BaseViewController view, bool animate)
    {
        var box = view.Box();
        view.OnAnimationStarted(true);
        if (!animate)
        {
            view.OnAnimationEnded(true);
            return;
        }
        Shield();
        box.Position = new(box.Width, 0);
        box.MoveXTo(0, ANIM_TIME).Ease(Ease.OutQuad).RealTime().OnDone(() => view.OnAnimationEnded(true));
    }

    private void MoveOut(BaseViewController view, bool animate)
    {
        var box = view.Box();
        view.OnAnimationStarted(false);
        Tween.Stop(box);
        foreach (var field in view.Node.GetAllBelow<TextField>()) field.Leave();
        if (!animate)
        {
            End();
            return;
        }
        Shield();
        box.MoveXTo(box.Width, ANIM_TIME).Ease(Ease.OutQuad).RealTime().OnDone(End);

        void End()
        {
            view.OnAnimationEnded(false);
            view.Node.Destroy();
        }
    }

    /// <summary>While a view slides, a second tap would do the same once more.</summary>
    private void Shield()
    {
        shield.Node.IsOn = true;
        shield.Node.SiblingIndex = Node.Children.Count - 1;
        Tween.Stop(shield);
        Tween.Call(ANIM_TIME, () => shield.Node.IsOn = false, shield).RealTime();
    }

    /// <summary>A song from the menu brings the player back to the playlist in which it was chosen.</summary>
    private void OnChangeScene(Message message)
    {
        if (message.data is Scenes.GamePlay) PopToRoot(backup: SceneManager.Instance.CurrentScene == Scenes.MergeSceneUI_3);
    }

    private void OnMenuOpened(Message message) => RestoreLastState();

    private bool TakeKey(KeyEvent happened)
    {
        if (happened is not { Key: Key.Escape, Phase: KeyPhase.Down } || IsEmpty() || SV_Root.IsCovering()) return false;
        Peek()!.Back();
        return true;
    }
}
