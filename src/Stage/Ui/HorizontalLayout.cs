namespace Stage.Ui;

/// <summary>Places children beside each other.</summary>
public sealed class HorizontalLayout() : LineLayout(0);
