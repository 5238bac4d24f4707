namespace Game.App;

/// <summary>Knows which screen is in front.</summary>
public sealed partial class SceneManager : MonoSingleton<SceneManager>
{
    public Scenes CurrentScene { get; internal set; }
}
