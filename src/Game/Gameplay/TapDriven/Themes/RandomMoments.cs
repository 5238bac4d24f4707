using System.Collections;
using Stage.Routines;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>Something that happens again and again after waits of random length.</summary>
public static class RandomMoments
{
    public static IEnumerator Repeat(float shortest, float longest, Action call)
    {
        while (true)
        {
            yield return Wait.Seconds(Random.Shared.Between(shortest, longest));
            call();
        }
    }
}
