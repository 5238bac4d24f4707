using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Tweens;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>Campaigns beside each other: the current one large, its neighbours small at the sides. A swipe goes one on.</summary>
public sealed class CarouselViewController : SVView, IPointerDown, IPointerDrag
{
    public const string Name = "IngamePopups";

    private const float Step = IngamePopupItem.Width * 0.92f, SmallScale = 0.8f, MoveSeconds = 0.333f;

    private readonly List<IngamePopupItem> ingamePopups = [];
    private readonly HashSet<string> appearedPopupIds = [];
    private Box view_window = null!;
    private PagingManager dots = null!;
    private Button left = null!, right = null!;
    private float start, row;
    private bool canSwipe;

    /// <summary>The last card was closed, or led elsewhere.</summary>
    public static event Action? Closed;

    public int CurrentIndex { get; private set; }

    public int PopupsCount => ingamePopups.Count;

    public override void OnSet(object? data)
    {
        foreach (var card in ingamePopups) card.Node.Destroy();
        ingamePopups.Clear();
        foreach (var campaign in data as List<IngamePopup> ?? [])
        {
            var card = view_window.AddPart<IngamePopupItem>().Show(campaign);
            card.OnPopupClose = isExecuteAction => Close(card, isExecuteAction);
            ingamePopups.Add(card);
        }
        GoToIndex(0, isAtOnce: true);
    }

    public override void OnAfterHide()
    {
        base.OnAfterHide();
        Closed?.Invoke();
    }

    public void GoToIndex(int index, bool isAtOnce = false)
    {
        if (ingamePopups.Count == 0)
        {
            OnClose();
            return;
        }
        CurrentIndex = Math.Clamp(index, 0, ingamePopups.Count - 1);
        Tween.Stop(this);
        if (isAtOnce) Place(CurrentIndex);
        else Tween.Number(row, CurrentIndex, MoveSeconds, Place, this).Ease(Ease.OutCubic).RealTime();
        ShowDots();
        var id = ingamePopups[CurrentIndex].popupData.popupId;
        if (appearedPopupIds.Add(id)) CommunicationEventTracking.LogIgPopupImpression(id);
    }

    void IPointerDown.PointerDown(in Pointer pointer) => (start, canSwipe) = (pointer.Screen.X, true);

    /// <summary>One card a press, however far the finger goes.</summary>
    void IPointerDrag.PointerDrag(in Pointer pointer)
    {
        var drag = pointer.Screen.X - start;
        if (!canSwipe || Math.Abs(drag) < Stage.Drawing.Screen.Width / 12f) return;
        canSwipe = false;
        GoToIndex(CurrentIndex - Math.Sign(drag));
    }

    private void Close(IngamePopupItem card, bool isExecuteAction)
    {
        if (isExecuteAction)
        {
            OnClose();
            return;
        }
        ingamePopups.Remove(card);
        card.Node.Destroy();
        GoToIndex(CurrentIndex < ingamePopups.Count ? CurrentIndex : 0);
    }

    private void Place(float at)
    {
        row = at;
        for (var i = 0; i < ingamePopups.Count; i++)
        {
            var away = Math.Min(1, Math.Abs(i - at));
            ingamePopups[i].Box.PlaceMiddle(Anchor.Middle, (i - at) * Step, 0, IngamePopupItem.Width, IngamePopupItem.Height);
            ingamePopups[i].Node.LocalScale = new Vector2(float.Lerp(1, SmallScale, away));
        }
    }

    private void ShowDots()
    {
        dots.Node.IsOn = left.Node.IsOn = right.Node.IsOn = ingamePopups.Count > 1;
        (left.Interactable, right.Interactable) = (CurrentIndex > 0, CurrentIndex < ingamePopups.Count - 1);
        dots.SetUp(ingamePopups.Count);
        dots.ShowIndicator(CurrentIndex);
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<CarouselViewController>(carousel =>
    {
        var box = node.Box().Fill();
        box.AddBox("Ground").Fill().AddPlain(Palette.Night.WithAlpha(0.6f)).IsTarget = true;
        carousel.view_window = box.AddBox("Cards").Fill();
        carousel.dots = PagingManager.Build(box.AddBox("Dots").PlaceMiddle(Anchor.Middle, 0, -IngamePopupItem.Height / 2 - 80, 400, 40), PagingType.ThreeDot);
        carousel.left = box.AddBox("Left").PlaceMiddle(Anchor.Middle, -200, -IngamePopupItem.Height / 2 - 80, 88, 88).AddRoundButton("back", () => carousel.GoToIndex(carousel.CurrentIndex - 1));
        carousel.right = box.AddBox("Right").PlaceMiddle(Anchor.Middle, 200, -IngamePopupItem.Height / 2 - 80, 88, 88).AddRoundButton("next", () => carousel.GoToIndex(carousel.CurrentIndex + 1));
    });
}
