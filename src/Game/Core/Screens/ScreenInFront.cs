namespace Game.Core;

/// <summary>Which screen the player sees, for those who need not know how screens open. The scene manager keeps it up to date.</summary>
public static class ScreenInFront
{
    public static Scenes Scene { get; internal set; }

    /// <summary>As events name it.</summary>
    public static SceneLocationForAnalytics Location { get; internal set; }

    /// <summary>A song plays, or is about to.</summary>
    public static bool IsGame => Scene is Scenes.GamePlay or Scenes.GamePlayOnline;
}
