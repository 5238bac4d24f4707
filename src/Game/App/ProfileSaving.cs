using Game.Profile;

namespace Game.App;

/// <summary>Writes whatever changes in the profile between the songs, a heart for one, soon after: not everyone who marks a change asks for it.</summary>
public sealed class ProfileSaving : MonoSingleton<ProfileSaving>
{
    public static void Start() => _ = Instance;

    protected override void Update()
    {
        // A song is not to stumble over it, and saves what it brought at its end.
        if (SceneManager.Instance.CurrentScene is not (Scenes.GamePlay or Scenes.GamePlayOnline)) PlayerDataService.Instance.Save();
    }
}
