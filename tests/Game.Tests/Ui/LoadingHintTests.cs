/*
 * Checks which loading hint index ChangeLoadingSong gives over five rounds when the experiment's
 * data is missing, valid, zero or malformed, with -1 standing for no index.
 */
using Game.Config;
using Game.Gameplay.Scene;
using Game.Tests.Gameplay;

namespace Game.Tests.Ui;

public sealed class LoadingHintTests : IDisposable
{
    private readonly SceneRig rig = new();

    public void Dispose() => rig.Dispose();

    [Theory]
    [InlineData(null, new[] { -1, -1, -1, -1, -1 }), InlineData("2|7,9", new[] { -1, 7, 9, 7, 9 }), InlineData("0", new[] { -1, -1, -1, -1, -1 }), InlineData("two|1", new[] { -1, -1, -1, -1, -1 })]
    public void Hints_take_turns_for_players_in_the_test_after_some_games(string? data, int[] shown)
    {
        if (data != null)
            AbtestController.Instance.listAllAbtestModel.Add(new AbTestModel { abName = nameof(ABName.AB_CHANGE_LOADING_SONG), focusOp = 0, listData = [data] });
        // Each expected entry drives one round, with both Set calls made before the index is read.
        // For "2|7,9" the first round gives nothing, then 7 and 9 alternate.
        shown.ShouldBe(shown.Select(_ =>
        {
            ChangeLoadingSong.SetCountIndexLoadingNormal();
            ChangeLoadingSong.SetCountLoadingChangeSong();
            return ChangeLoadingSong.GetIndexLoading() ?? -1;
        }).ToArray());
    }
}
