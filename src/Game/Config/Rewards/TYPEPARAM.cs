namespace Game.Config;

/// <summary>Whether one report has to reach a task's target, or all of them together.</summary>
public enum TYPEPARAM
{
    COMPARE = 0,
    ADD = 1,
    GREATER_OR_EQUAL = 2,
}
