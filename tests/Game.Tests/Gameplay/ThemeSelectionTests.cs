using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Tests.Gameplay;

public sealed class ThemeSelectionTests : IDisposable
{
    private readonly TestStage stage = new();

    public ThemeSelectionTests()
    {
        Stage.Storage.Preferences.DeleteAll();
        AbtestController.Reset();
        ConfigABThemeSelection.Reset();
        GlobalService.Instance.actionPhaseThemes = "Effect_01";
        GlobalService.Instance.playmode = GAME_PLAY_MODE.NORMAL;
        GlobalService.Instance.CurrentSongPlay = new ConfigSongDataItem();
    }

    [Theory]
    [InlineData("{}", 0, true)]
    [InlineData("""{"songStartX":3}""", 2, false)]
    [InlineData("""{"songStartX":3}""", 3, true)]
    [InlineData("""{"songStartX":-1}""", 0, true)]
    [InlineData("""{"songStartX":10,"levelX":0}""", 20, false)]
    [InlineData("""{"songStartX":-1,"levelX":0}""", 0, true)]
    [InlineData("""{"songStartX":-1,"levelX":99}""", 0, false)]
    public void TheSecondFormComesAfterSomeSongsOrLevels(string data, int started, bool expected)
    {
        AbTests.Enter(ABName.AB_THEME_SELECTION_V2, data);
        for (var i = 0; i < started; i++) GlobalService.Instance.GetSongStartTotal(true);
        ConfigABThemeSelection.RunSelectionThemeV2.ShouldBe(expected);
        ConfigABThemeSelection.RunSelectionTheme.ShouldBeFalse("that is a test of its own");
    }

    [Fact]
    public void SongsWithALookOfTheirOwnOfferNothing()
    {
        AbTests.Enter(ABName.AB_THEME_TILES_SELECTION);
        AbTests.Enter(ABName.AB_THEME_SELECTION);
        (ConfigABThemeSelection.RunSelectionThemeTiles, ConfigABThemeSelection.RunSelectionTheme).ShouldBe((true, true));
        GlobalService.Instance.playmode = GAME_PLAY_MODE.CHALLENGE_SKILLED;
        (ConfigABThemeSelection.RunSelectionThemeTiles, ConfigABThemeSelection.RunSelectionTheme).ShouldBe((false, false));
        GlobalService.Instance.playmode = GAME_PLAY_MODE.NORMAL;
        GlobalService.Instance.actionPhaseThemes = "ROCK";
        ConfigABThemeSelection.RunSelectionThemeTiles.ShouldBeFalse();
    }

    public void Dispose()
    {
        AbtestController.Reset();
        ConfigABThemeSelection.Reset();
        stage.Dispose();
    }
}
