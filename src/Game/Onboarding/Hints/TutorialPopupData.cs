using Stage.Ui;

namespace Game.Onboarding;

/// <summary>Something on the screen, and what to say of it.</summary>
public sealed record TutorialPopupData(Box rect, string content, Action? OnClose = null);
