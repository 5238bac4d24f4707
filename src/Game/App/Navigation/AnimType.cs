namespace Game.App;

/// <summary>The ways in which a scene comes and goes.</summary>
public enum AnimType
{
    NO_ANIM = 0,
    SHOW = 1,

    /// <summary>Back into view, since what lay above has closed.</summary>
    SHOW_BACK = 2,
    HIDE = 3,

    /// <summary>Covered by what opens above.</summary>
    HIDE_BACK = 4,
}
