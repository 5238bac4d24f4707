namespace Game.Services;

/// <summary>Wants to be called every frame.</summary>
public interface IOnFrameUpdate
{
    void OnFrameUpdate();
}

/// <summary>Wants to know when the app goes to the background (true) and comes back.</summary>
public interface IOnApplicationPause
{
    void OnApplicationPause(bool pauseStatus);
}

/// <summary>Wants to know when the app gains (true) or loses the focus.</summary>
public interface IOnApplicationFocus
{
    void OnApplicationFocus(bool hasFocus);
}

/// <summary>Wants to know when the app ends.</summary>
public interface IOnApplicationQuit
{
    void OnApplicationQuit();
}
