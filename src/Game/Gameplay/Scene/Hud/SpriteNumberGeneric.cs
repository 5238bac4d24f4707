using System.Numerics;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>The running score in pictures of digits, with a mark for fever and the multiplier beside it.</summary>
/// <remarks>Every digit has a cell of the same width, so that a running number stands still. Its parts stand in SpriteNumberGeneric.Template.cs.</remarks>
public sealed partial class SpriteNumberGeneric : Component
{
    private static readonly Vector2 feverMark = new(45, 32), multiplierLabel = new(-60, 0);

    /// <summary>The cells, from the left.</summary>
    public readonly List<SpriteNumberItem> numbers = [];

    /// <summary>What each cell is copied from.</summary>
    public SpriteNumberItem? genaricNumber;
    public int limitNumberColumn = 9;
    public float spaceAmongNumber = 47;
    public Vector2 scale = new(80);

    /// <summary>The digits that are shown, the last one first.</summary>
    public readonly List<int> lstNumber = [];

    /// <summary>Where the middle of the number stays.</summary>
    public Vector3 cachePosition;

    public Node? x2Fever;
    public SpriteRenderer? multiplier;
    public WorldText? textMultiplier;
    public bool showEffect;

    /// <summary>Holds the row and gives it its size. Long numbers make it smaller, as there are things beside them.</summary>
    public Node? frame;

    /// <summary>Keeps the digits apart from the pale tiles that come behind them.</summary>
    public SpriteRenderer? plate;

    private int shown = -1;

    public void RenderNumber(int number)
    {
        if (number < 0 || number == shown || DigitRow.Split(number, lstNumber) is not (> 0 and var count)) return;
        shown = number;
        for (var i = 0; i < numbers.Count; i++)
        {
            if (i < count) numbers[i].SetNumber(lstNumber[count - 1 - i]);
            else numbers[i].SetInvisible();
        }

        if (frame != null) frame.LocalScale = new Vector2(CellWidth / 47 * Math.Min(1, (float)AtFullSize / count));
        if (plate != null)
        {
            plate.Node.IsOn = true;
            plate.Size = new Vector2(CellWidth * Math.Min(count, AtFullSize) + 0.5f, 1.3f);
        }
        var width = spaceAmongNumber * (count - 1);
        if (Node.Parent is { } row) row.LocalPosition = row.LocalPosition with { X = cachePosition.X - width / 2 };
        if (x2Fever != null) x2Fever.LocalPosition = new Vector3(width + feverMark.X, feverMark.Y, 0);
        if (multiplier != null) multiplier.Node.LocalPosition = new Vector3(multiplierLabel, 0);
    }

    public void OnScoreChange(int score)
    {
        RenderNumber(score);
        if (multiplier is not { Node.IsOn: false } || !MultiplierSystem.IsUsingMultiplier) return;
        multiplier.Node.IsOn = true;
        if (textMultiplier == null) return;
        textMultiplier.Text = $"x{MultiplierSystem.TotalMultiplier}";
        if (MultiplierSystem.TotalMultiplier <= 1) return;
        multiplier.Colour = Palette.Gold;
        textMultiplier.Colour = Tint.FromRgb(0x2A1A4E);
    }

    public void OnFeverModeActivate(Message message)
    {
        if (showEffect && x2Fever != null && message.data is Tint colour) x2Fever.IsOn = colour != Tint.White;
    }

    public void FadeOutScore(float duration)
    {
        foreach (var cell in numbers) cell.FadeOutRenderer(duration);
        plate?.FadeTo(0, duration);
    }

    public void SetUpNumberObject(int numberLenght)
    {
        for (var i = 0; i < numberLenght; i++)
        {
            var cell = ExtendedGameObject.Instantiate(genaricNumber!, Node);
            cell.Node.LocalPosition = new Vector3(spaceAmongNumber * i, 0, 0);
            cell.Node.LocalScale = scale;
            cell.Node.IsOn = true;
            numbers.Add(cell);
            lstNumber.Add(0);
        }
    }

    protected override void Created()
    {
        if (genaricNumber == null) return;
        if (FeverModeController.Variant is { } variant) showEffect = variant != "on";
        MessageBus.Instance.Subscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
        SetUpNumberObject(limitNumberColumn);
        cachePosition = Node.Parent?.LocalPosition ?? default;
        if (x2Fever != null) x2Fever.LocalScale = new Vector2(85);
        if (textMultiplier != null) textMultiplier.Order = Math.Max(textMultiplier.Order, 100);
    }

    protected override void Enabled()
    {
        if (genaricNumber != null) IncreaseScoreInGame.OnScoreChange += OnScoreChange;
    }

    protected override void Disabled() => IncreaseScoreInGame.OnScoreChange -= OnScoreChange;

    protected override void Destroyed()
    {
        if (MessageBus.IsInstanceValid()) MessageBus.Instance.Unsubscribe(MessageBusType.FeverModeColor, OnFeverModeActivate);
    }
}
