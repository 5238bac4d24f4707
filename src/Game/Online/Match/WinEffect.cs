/*
 * Plays the winner's celebration: a dimmed page, glowing light behind a crown and the winning
 * words. Lay builds the pieces and must run before the effect is enabled, because Enabled animates
 * the fields it fills.
 */
using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>Everybody else is out: the winner hears it over the lanes, before the result comes.</summary>
public sealed class WinEffect : Component
{
    private Image light = null!, burst = null!;
    private Box words = null!;

    internal void Lay()
    {
        var all = this.Box();
        all.AddBox("Dim").Fill().AddPlain(Palette.Night.WithAlpha(0.62f));
        light = all.AddBox("Light").PlaceMiddle(Anchor.Middle, 0, 200, 1300, 1100).AddArt("fx/glow", Palette.Gold);
        burst = all.AddBox("Burst").PlaceMiddle(Anchor.Middle, 0, 200, 1000, 1000).AddArt("fx/burst", Palette.Gold);
        // Additive blending lets both pictures brighten what lies behind them instead of covering
        // it.
        light.Blend = burst.Blend = Blend.Additive;
        words = all.AddBox("Words").PlaceMiddle(Anchor.Middle, 0, 200, 1000, 420);
        words.AddBox("Crown").PlaceMiddle(Anchor.Middle, 0, 130, 220, 220).AddArt("items/crown");
        words.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, -60, 1000, 140).AddLine("Battle.Won", TypeScale.Headline.Centred() with { Size = 104 });
    }

    protected override void Enabled()
    {
        words.Node.Reward();
        // Start values are set anew each time, so the effect can be played again from nothing.
        light.Alpha = burst.Alpha = 0;
        light.FadeTo(0.5f, Motions.RewardSeconds).RealTime();
        burst.FadeTo(0.75f, Motions.RewardSeconds).RealTime();
        // A slow, even turn of 60 degrees over five seconds, which goes on after the fades have
        // finished.
        Tween.Number(0, -60, 5, angle => burst.Node.LocalAngle = angle, burst.Node).Ease(Ease.Linear).RealTime();
        burst.Node.LocalScale = new Vector2(0.4f);
        burst.Node.ScaleTo(1, Motions.RewardSeconds).Ease(Ease.OutCubic).RealTime();
    }
}
