namespace Game.App;

/// <summary>How a view's motion gathers and loses speed.</summary>
public enum TweenType
{
    EaseIn = 0,
    EaseOut = 1,
    BackEaseInOut = 2,
    Linear = 3,
}
