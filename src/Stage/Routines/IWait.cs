namespace Stage.Routines;

/// <summary>Anything a routine can wait for, such as a web request.</summary>
public interface IWait
{
    bool IsOver { get; }
}
