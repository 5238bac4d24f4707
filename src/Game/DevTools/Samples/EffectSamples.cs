/*
 * Offers a button for each listed effect and sends its clip to a shared pool of sources, so that
 * sounds can overlap. Volume and pitch live in the pool, while the decoded clips stay with the
 * panel. Hiding the panel destroys the pool, and the next access makes a new one.
 */
using Stage.Nodes;
using Stage.Sound;
using Stage.Storage;

namespace Game.DevTools;

/// <summary>Plays any of the game's effects over those that play already.</summary>
public sealed class EffectSamples : ToolPanel
{
    private const double Delay = 0.5;

    private static readonly string[] names = ["click", "changeTab", "breakNote", "rubyEffect", "starCrownShow", "openBox"];

    private readonly Dictionary<string, Clip> clips = [];
    private bool isDelayed;

    public override string Title => "Effects";

    /// <summary>
    /// Searched for at each access, which is why Draw keeps it in a local.
    /// </summary>
    private static MultipleAudioSource Pool => SceneTree.Find<MultipleAudioSource>() ?? SceneTree.KeptScene.Add(nameof(MultipleAudioSource)).Add<MultipleAudioSource>();

    public override void Draw(Gui gui)
    {
        var pool = Pool;
        gui.Columns(3);
        foreach (var name in names)
            if (gui.Button(name)) pool.PlayClipWitdDelay(ClipOf(name), isDelayed ? Delay : 0);
        gui.Columns(1);
        gui.Toggle($"{Delay} s later", ref isDelayed);
        // Properties cannot be passed by reference, so the sliders work on copies that are written
        // back on a change.
        var (volume, pitch) = (pool.Volume, pool.Pitch);
        if (gui.Slider("Volume", ref volume, 0, 1)) pool.Volume = volume;
        if (gui.Slider("Pitch", ref pitch, 0.5f, 2)) pool.Pitch = pitch;
        if (gui.Button("Silence")) pool.ReleaseClips();
    }

    public override void Hidden() => Pool.Node.Destroy();

    /// <summary>
    /// Decodes at the first press only, and later presses take the clip from the dictionary.
    /// </summary>
    private Clip ClipOf(string name) => clips.TryGetValue(name, out var clip) ? clip : clips[name] = Clip.Decode(name, Resources.Bytes($"sounds/{name}.ogg")!);
}
