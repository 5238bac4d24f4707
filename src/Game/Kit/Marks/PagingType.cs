namespace Game.Kit;

/// <summary>How pages tell which one is open.</summary>
public enum PagingType
{
    ThreeDot = 0,
    Line = 1,
}
