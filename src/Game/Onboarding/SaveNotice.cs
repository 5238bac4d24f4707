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
            if (isTold) return;
            isTold = true;
            Toast.Show("Save.Failed");
        };
    }
}
