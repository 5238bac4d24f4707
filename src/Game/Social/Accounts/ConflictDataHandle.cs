using Game.Profile;

namespace Game.Social;

/// <summary>Two copies of a profile that disagree, and whom to tell which one the player keeps.</summary>
/// <param name="data">The server's copy.</param>
/// <param name="callbackResult">True for the server's copy.</param>
public sealed record ConflictDataHandle(PlayerDataModel data, Action<bool> callbackResult);
