using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Holds one panel of the main menu: has it made, and knows on which side of the others it stands.</summary>
public sealed class LayoutSceneType : Component
{
    public MergeSceneType mySceneType { get; set; }

    /// <summary>Panels of a lower order stand to the left.</summary>
    public int MyOrder { get; set; }

    public AnimHorizontal? animScrollview { get; private set; }

    public PrefabLoader? loader { get; set; }

    public bool isInit { get; private set; }

    /// <param name="callback">Told once the panel is there, or that there is none.</param>
    public void InitPrefab(Action<LayoutSceneType> callback)
    {
        if (isInit)
        {
            animScrollview ??= FindSlide();
            callback(this);
            return;
        }
        if (loader == null)
        {
            LogV2.LogError("prefabloader is null");
            callback(this);
            return;
        }
        loader.Load(made =>
        {
            if (made == null)
            {
                callback(this);
                return;
            }
            animScrollview = FindSlide();
            animScrollview?.SetTarget(made);
            isInit = true;
            callback(this);
        });
    }

    /// <summary>Stands the panel where it belongs while another one is in sight.</summary>
    public void InitAnimStatus(int currentOrder, Node center, Node top, Node bottom, Node left, Node right)
    {
        if (animScrollview is not { } slide)
        {
            LogV2.LogError("Fail to init animScrollview = Null");
            return;
        }
        (slide.centerPos, slide.topPos, slide.bottomPos, slide.leftPos, slide.rightPos) = (center, top, bottom, left, right);
        var place = PlaceBeside(currentOrder);
        if (place == PosCache.CENTER || place != slide.posCacheType) slide.init(place);
    }

    public void StartAnim(int currentOrder)
    {
        if (animScrollview is not { } slide)
        {
            LogV2.LogError("Fail to init animScrollview = Null");
            return;
        }
        var place = PlaceBeside(currentOrder);
        if (place == PosCache.CENTER || place != slide.posCacheType) slide.SwitchTo(place);
    }

    public void ChangeAnimScrollview(AnimHorizontal slide) => animScrollview = slide;

    private PosCache PlaceBeside(int currentOrder) => MyOrder.CompareTo(currentOrder) switch
    {
        0 => PosCache.CENTER,
        < 0 => PosCache.LEFT,
        _ => PosCache.RIGHT,
    };

    private AnimHorizontal? FindSlide()
    {
        if (Node.GetBelow<ObjectScenePrefab>() is { } mark) return mark.myAnimHorizontal;
        LogV2.LogError("gameObject should include ObjectScenePrefab");
        return null;
    }
}
