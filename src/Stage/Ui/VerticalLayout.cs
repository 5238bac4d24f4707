namespace Stage.Ui;

/// <summary>Places children below each other.</summary>
public sealed class VerticalLayout() : LineLayout(1);
