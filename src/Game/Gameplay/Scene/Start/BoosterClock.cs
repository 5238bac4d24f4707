using Game.Profile;
using Stage.Nodes;

namespace Game.Gameplay.Scene;

/// <summary>Counts down the boosters that are lent for a time, as long as the player is in the scene where they help.</summary>
public sealed class BoosterClock : Component
{
    protected override void Update() => PlayerDataService.Instance.GetPlayerData().inventory?.ReduceBuffDuration();
}
