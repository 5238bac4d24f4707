namespace Game.Onboarding;

/// <summary>On which sides of a highlighted button its words stand; two sides make a corner.</summary>
[Flags]
public enum TOOLTIPPOS
{
    LEFT = 1,
    RIGHT = 2,
    TOP = 4,
    BOTTOM = 8,
}
