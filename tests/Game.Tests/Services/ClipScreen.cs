using Game.Services;

namespace Game.Tests.Services;

/// <summary>A clip that the test ends.</summary>
internal sealed class ClipScreen : IClipScreen
{
    public Action<bool>? Close { get; private set; }

    public void Play(string? placementName, Action<bool> onClosed) => Close = onClosed;
}
