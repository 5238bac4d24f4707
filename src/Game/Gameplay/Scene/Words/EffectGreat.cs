namespace Game.Gameplay.Scene;

public sealed class EffectGreat : EffectWord;
