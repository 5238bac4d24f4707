using System.Numerics;

namespace Stage.Platform;

/// <summary>One thing a finger did. The mouse is finger 0, touches count from 1.</summary>
/// <param name="Position">In pixels of the window, from its top left corner.</param>
/// <param name="Stamp">When it happened, on <see cref="PlatformClock"/>; earlier than the frame that reads it.</param>
public readonly record struct PointerEvent(int Finger, PointerPhase Phase, Vector2 Position, long Stamp);
