/*
 * Feeds the log with sample lines of changing level and category. Toggle starts or ends it,
 * Started writes one plain line, and Update counts down and then picks a line by chance.
 */
using Stage;
using Stage.Frame;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>Writes a line of any kind to the log every few seconds, for those who build views of it.</summary>
public sealed class LoggerDemo : Component
{
    private const float m_msgInterval = 5;

    private static readonly string[] categoryNames = ["Network", "Sound", "Game", "Lobby", "Message"];

    /// <summary>
    /// Starts full, so the first random line comes after one whole interval.
    /// </summary>
    private float m_timer = m_msgInterval;

    public static void Toggle(LoggerDemo? running)
    {
        if (running != null) running.Node.Destroy();
        else SceneTree.KeptScene.Add(nameof(LoggerDemo)).Add<LoggerDemo>();
    }

    protected override void Started() => LogV2.Log("This is a Debug.Log call");

    protected override void Update()
    {
        m_timer -= Time.Delta;
        if (m_timer > 0) return;
        // Begins a whole interval anew. Time by which the frame overshot zero is not made up.
        m_timer = m_msgInterval;
        var category = categoryNames[Random.Shared.Next(categoryNames.Length)];
        // Draws 0 to 4 with equal chance, so the default branch stands for 4.
        switch (Random.Shared.Next(5))
        {
            case 0: LogV2.LogError("LogError", category, verbose: true); break;
            case 1: Logger.Log("LogAssert", category, LogLevel.Assert); break;
            case 2: LogV2.LogWarning("LogWarning", category, verbose: true); break;
            case 3: LogV2.Log("LogInfo", category, verbose: true); break;
            default: Logger.Log("LogException", category, LogLevel.Exception); break;
        }
    }
}
