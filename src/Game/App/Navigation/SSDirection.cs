namespace Game.App;

public enum SSDirection
{
    FROM_BOTTOM = 0,
    FROM_TOP = 1,
}
