namespace Game.LiveOps;

/// <summary>Something that a notification, a link or a pop-up makes the game do.</summary>
public interface IAction
{
    void InitData(string json);

    /// <summary>Calls exactly one of the two, at once or later.</summary>
    void Run(Action? onSuccess, Action? onFail);

    /// <summary>As analytics call it.</summary>
    string GetDescription();

    void SetPlacement(string placement);

    string GetID();
}
