using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Tests.Gameplay;

public sealed class ThemeTests
{
    [Fact]
    public void StageLightBlinksAndFollowsTheMood()
    {
        using var rig = new PlayRig();
        var theme = new Node("Theme", rig.Engine.Node).Add<ThemeStage>(it =>
        {
            it.stageLight = new Node("Light", it.Node).Add<SpriteRenderer>();
            it.modeChangeStageLights = [Art.Sprite("fx/glow"), Art.Sprite("fx/burst")];
            it.moodChangeBgs = [Art.Sprite("stage/night"), Art.Sprite("stage/dusk")];
            it.mapIndexForBg = [0, 1];
        });
        theme.ChangeBgMainSprite(7);
        theme.stageLight.Sprite.ShouldBe(theme.modeChangeStageLights[1]);

        var notes = PlayRig.Notes(1, 1);
        theme.stageLight.Alpha = 0.5f;
        rig.Start(notes);
        rig.TapNoteAt(1, notes[0]);
        rig.PlayTo(1.3);
        theme.stageLight.Alpha.ShouldBeGreaterThan(0.95f);
        rig.PlayTo(1.7);
        theme.stageLight.Alpha.ShouldBe(0.5f, 0.01f);
    }

    [Fact]
    public void BackgroundFlashesForAFifthOfASecond()
    {
        using var rig = new PlayRig();
        var theme = new Node("Theme", rig.Engine.Node).Add<ThemeStageNew>(it => it.backgroundLightVFX = new Node("Flash", it.Node));
        theme.backgroundLightVFX.IsOn.ShouldBeFalse();
        rig.Engine.isAutoplay = true;
        // The second hit comes during the flash and does not prolong it.
        rig.Start(PlayRig.Notes(2, 2, 0.15));
        rig.PlayTo(2);
        theme.backgroundLightVFX.IsOn.ShouldBeTrue();
        rig.PlayTo(2.1);
        theme.backgroundLightVFX.IsOn.ShouldBeFalse();
    }

    [Fact]
    public void LakeChangesItsMoodWhileItIsPlayed()
    {
        using var rig = new PlayRig();
        using var display = Display.InMemory(270, 480);
        Screen.Open(display);
        var stage = Templates.Create("Themes/DEFAULT", rig.Engine.cam!.Node).Get<ThemeNormal>()!;
        rig.Start(PlayRig.Notes(1, 20));
        rig.PlayTo(0.1);
        using var night = Screen.Capture()!;
        stage.ChangeBgMainSprite(2);
        stage.ChangeBgMainSprite(3);
        rig.PlayTo(4);
        using var dusk = Screen.Capture()!;
        Screen.Close();
        var (before, after) = (night.PixelAt(135, 240), dusk.PixelAt(135, 240));
        (after.R - after.B).ShouldBeGreaterThan(before.R - before.B + 0.2f);
    }
}
