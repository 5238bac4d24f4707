using Game.Gameplay.Engine;
using Game.Kit;
using Game.Profile;

namespace Game.Onboarding;

/// <summary>Tells the player once when what was earned cannot be kept, so that there is time to make room.</summary>
public static class SaveNotice
{
    private static bool isTold;

    public static void Start()
    {
        isTold = false;
        ProfileChanges.NotSaved += static () =>
        {
            // Nobody reads while tiles fall. The next save tells it, at the end of the song at the latest.
            if (isTold || SongRun.Current.State == RunState.Playing) return;
            isTold = true;
            Toast.Show("Save.Failed");
        };
    }
}
