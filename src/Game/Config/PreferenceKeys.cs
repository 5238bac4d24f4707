namespace Game.Config;

/// <summary>The names under which configuration keeps its preferences. They are stored on players' devices: never change one.</summary>
public static class PreferenceKeys
{
    /// <summary>Put before a setting's name for a developer's override of it.</summary>
    public const string Override = "GM_";

    public const string KidMode = "PREF_KID_MODE";
    public const string GamePlaySmooth = "ABgameplayjuly7";
    public const string Shop = "SEP1_AB_SHOP";
    public const string Themes = "AB_TEST_THEMES";
}
