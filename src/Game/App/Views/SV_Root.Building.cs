using Stage.Frame;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

// Builds the tree below the root, and makes the views.
public sealed partial class SV_Root
{
    /// <summary>Of overlays and notifications: over all pop-ups, and under the shields that hold touches off.</summary>
    private const int CanvasOrder = 79;

    public Canvas canvas { get; private set; } = null!;

    /// <summary>Where short notices show, over the views.</summary>
    public Box Notices { get; private set; } = null!;

    protected override void Created()
    {
        Node.KeepAcrossScenes();
        Localization.Changed += FollowLanguage;
        Profile.GlobalService.Instance.ClosePopUps = () =>
        {
            if (this.IsAlive()) CloseAllPopup();
        };
        if (sv_ctrl.Count > 0)
            return;
        canvas = Node.GetOrAdd<Canvas>();
        canvas.Order = CanvasOrder;
        AddManager<ScreenViewCtrl>("Screens", TypeView.SCREEN);
        AddManager<PopupViewCtrl>("Popups", TypeView.POPUP, isDimmed: true);
        AddManager<OverlayViewCtrl>("Overlays", TypeView.OVERLAY);
        Notices = Node.AddBox("Notifications").Fill();
    }

    protected override void Destroyed() => Localization.Changed -= FollowLanguage;

    /// <summary>Views that are open hear of it; those kept for next time are made anew then.</summary>
    private void FollowLanguage()
    {
        foreach (var manager in sv_ctrl)
        {
            foreach (var view in manager.views.ToArray())
            {
                if (manager.Has(view.Node.Name))
                    Fault.Guard(view, view.OnLanguageChanged);
                else if (view.ViewState is SVState.Idle or SVState.Hidden)
                    manager.DestroyView(view);
            }
        }
    }

    private void AddManager<T>(string name, TypeView type, bool isDimmed = false) where T : SVManager, new()
    {
        var box = Node.AddBox(name).Fill();
        Group? fader = null;
        if (isDimmed)
        {
            var shade = box.AddBox("Fader").Fill();
            shade.Node.Add<Canvas>();
            shade.AddArt("ui/dim").IsTarget = true;
            fader = shade.With<Group>(group => group.Alpha = 0);
            shade.Node.IsOn = false;
        }
        sv_ctrl.Add(box.With<T>(manager =>
        {
            manager.typeView = type;
            manager.Fader = fader;
            manager.speed = 6;
        }));
    }
}
