using Stage.Ui;

namespace Game.App;

/// <summary>The parts of a button that a style changes.</summary>
public sealed record BtnReference(Image img, Label? txt);
