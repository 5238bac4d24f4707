namespace Game.Gameplay.Engine;

/// <summary>What comes to pass in a run and leaves it where it stands.</summary>
public enum RunMoment
{
    None,

    /// <summary>The song lies on the lanes and waits for its start tile.</summary>
    Ready,

    /// <summary>It was played for fifteen seconds.</summary>
    PlayedAWhile,

    FeverOver,

    /// <summary>The first of the bonus tiles behind the last note came into view.</summary>
    BonusSeen,

    /// <summary>The first of them was taken.</summary>
    BonusTaken,

    BonusOver,

    /// <summary>A loss that the first game forgives was played on from.</summary>
    Forgiven,

    /// <summary>The player left the lesson that is taken again from the settings.</summary>
    LessonLeft,
}
