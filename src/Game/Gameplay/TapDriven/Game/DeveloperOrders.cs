using Game.Config;

namespace Game.Gameplay.TapDriven;

/// <summary>What developers can tell a game of either earlier engine.</summary>
internal static class DeveloperOrders
{
    /// <summary>The speed belongs to the song: it is only noted.</summary>
    public static void SetSpeed(float speed) => LogV2.Log($"Current game speed changed into: {speed}");

    /// <summary>Holds for every engine.</summary>
    public static void SetAutoPlay(bool playsItself)
    {
        GameConsts.isPlayAuto = playsItself;
        LogV2.Log($"Game auto play changed into {playsItself}");
    }
}
