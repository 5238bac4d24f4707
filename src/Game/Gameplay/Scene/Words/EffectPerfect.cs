namespace Game.Gameplay.Scene;

public sealed class EffectPerfect : EffectWord;
