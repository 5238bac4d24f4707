namespace Game.Core;

/// <summary>What a request is to bring back.</summary>
public enum WWWType
{
    Normal = 0,
    Texture = 1,
    Assetbundle = 2,
    AudioClip = 3,
    Bytes = 4,
}
