namespace Game.App;

/// <summary>What a scene does to the background music when it comes to the front.</summary>
public enum Bgm
{
    NONE = 0,
    SAME = 1,
    PLAY = 2,
    CUSTOM = 3,
}
