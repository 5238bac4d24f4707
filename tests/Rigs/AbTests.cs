using Game.Config;

namespace Game.Tests;

internal static class AbTests
{
    /// <summary>Puts the player into an A/B test, with this option and its data.</summary>
    public static void Enter(ABName test, string data = "", int option = 0) => AbtestController.Instance.listAllAbtestModel.Add(
        new AbTestModel { abName = test.ToString(), focusOp = option, listData = [.. Enumerable.Repeat(data, option + 1)] });
}
