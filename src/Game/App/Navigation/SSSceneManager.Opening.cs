using Stage.Frame;
using Stage.Nodes;

namespace Game.App;

// The way in that all scenes share: loaded or woken, placed, given their data, played in.
public partial class SSSceneManager
{
    /// <summary>What a scene is opened with, and where.</summary>
    private sealed record Opening(string Name, object? Data)
    {
        /// <summary>A pop-up's place in depth, which may change while it loads.</summary>
        public Layer? Layer { get; init; }

        public float Level { get => Layer?.Level ?? field; init; }

        public float Depth { get => Layer?.Level ?? field; init; }

        public bool Immediate { get; init; }

        public string? Bgm { get; init; }

        public SSCallBackDelegate? OnActive { get; init; }

        public SSCallBackDelegate? OnDeactive { get; init; }

        public Action<Node>? OnLoaded { get; init; }

        public Action? OnAnimEnded { get; init; }

        /// <summary>False once the scene was closed while it was still on its way.</summary>
        public Func<bool>? IsWanted { get; init; }

        /// <summary>The menu layer opens beside whatever else is under way, so its end frees nobody.</summary>
        public bool IsQueued { get; init; } = true;

        /// <summary>Takes back what was done for a scene that does not come.</summary>
        public Action? OnFailed { get; init; }
    }

    /// <summary>The way in for every scene: load or wake it, place it, hand it its data, play it in, give it the front.</summary>
    private void CmOpen(Opening opening)
    {
        ShowEmptyShield();
        if (GetRoot(opening.Name) != null)
        {
            Activate(opening.Name, opening);
            SetUp(opening);
            return;
        }

        var isAdditive = m_IsAllAdditive || !m_NotAdditiveSceneList.Contains(opening.Name);
        SSApplication.LoadLevel(opening.Name, isAdditive, root =>
        {
            BringAnimationToVeryFar(root);
            Take(root);
            Activate(opening.Name, opening);
            Fault.Guard(this, () => OnSceneLoad(root));
            SetUp(opening);
        }, () =>
        {
            LogV2.LogError("Can't open scene: " + opening.Name);
            Fault.Guard(this, () => opening.OnFailed?.Invoke());
            End(opening);
            SceneManager.Instance.SceneFailed(opening.Name);
        });
    }

    private void SetUp(Opening opening)
    {
        if (opening.IsWanted?.Invoke() == false)
        {
            Deactivate(opening.Name);
            End(opening);
            return;
        }

        var root = GetRoot(opening.Name)!;
        var controller = GetController(opening.Name);
        Fault.Guard(this, () => opening.OnLoaded?.Invoke(root));
        Arrange(root, controller, opening.Level, opening.Depth);
        Fault.Guard(controller, () => controller?.OnSet(opening.Data));
        Run(IEPlayAnimation(opening.Name, opening.Immediate ? AnimType.NO_ANIM : AnimType.SHOW, () =>
        {
            // It may have been closed or destroyed on its way in.
            if (IsSceneActive(opening.Name) && opening.IsWanted?.Invoke() != false)
            {
                Fault.Guard(controller, () => controller?.OnFocus(true));
                Fault.Guard(controller, () => controller?.OnShow());
                Fault.Guard(this, () => onSceneFocus?.Invoke(opening.Name));
                PlayOnOpen(controller, opening.Bgm);
                Fault.Guard(this, () => opening.OnAnimEnded?.Invoke());
            }
            End(opening);
        }));
    }

    private void End(Opening opening)
    {
        HideEmptyShield();
        if (opening.IsQueued)
            Release();
    }

    private Node Take(Node root)
    {
        m_DictAllScene[root.Name] = root;
        root.SetParent(m_Scenes);
        return root;
    }

    private void Activate(string name, Opening? opening = null)
    {
        if (GetRoot(name) is not { } root)
            return;
        if (GetController(name) is { } controller)
        {
            if (opening != null)
                (controller.OnActive, controller.OnDeactive) = (opening.OnActive, opening.OnDeactive);
            var onActive = controller.OnActive;
            controller.OnActive = null;
            Fault.Guard(controller, () => onActive?.Invoke(controller));
        }
        root.IsOn = true;
    }
}
