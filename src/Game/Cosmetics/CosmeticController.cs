using System.Collections;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Stage.Drawing;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Loads what the song looks like: its theme and its tiles.</summary>
public partial class CosmeticController : Component
{
    private static readonly string[] folders = ["tiles", "lanes", "stage", "fx", "digits", "words", "stars"];

    private TileSet? tileSet;
    private bool isLoading;

    /// <summary>With a text for the player.</summary>
    public event Action<string> OnError = static _ => { };
    public event Action OnProgress = static () => { };
    public event Action OnFinish = static () => { };
    public event Action<SliceAnim> OnLoadedSliceAnim = static _ => { };

    /// <summary>From 0 to 1.</summary>
    public float themeProgress { get; private set; }

    /// <summary>From 0 to 1, of the looks that are offered for a choice.</summary>
    public float themeSelectionProgress { get; private set; }

    /// <summary>The theme on the stage.</summary>
    public ThemeNormal? dataTheme { get; private set; }

    public bool IsThemesReady() => tileSet != null;

    /// <summary>Does nothing while it is loading or once all is there.</summary>
    public void StartLoadCosmetic()
    {
        if (isLoading || IsThemesReady()) return;
        isLoading = true;
        Run(Load());
    }

    /// <summary>The chart is known, and with it the moods that the song will need.</summary>
    public void OnParsedMidiCompleted() { }

    /// <summary>Puts the theme behind the lanes.</summary>
    public void ApplyThemes()
    {
        if (dataTheme.IsAlive()) return;
        var stage = Templates.Create("Themes/DEFAULT", GamePlayCore.Instance.cam!.Node);
        dataTheme = stage.Get<ThemeNormal>();
        if (stage.Get<SliceAnim>() is { } phases) OnLoadedSliceAnim(phases);
    }

    public TileSet GetTileSet() => tileSet ?? throw new InvalidOperationException("The tile set is not there yet; wait for OnFinish.");

    private IEnumerator Load()
    {
        for (var i = 0; i < folders.Length; i++)
        {
            var drawing = Art.Prepare(folders[i]);
            while (!drawing.IsCompleted) yield return null;
            Progress((i + 1f) / (folders.Length + 1));
        }
        isLoading = false;
        try
        {
            tileSet = DefaultTileSet.Create();
            tileSet.tileStart ??= Templates.Create(nameof(TileStart)).Get<TileStart>();
            tileSet.tileStartCheckPoint ??= Templates.Create(nameof(TileStartCheckPoint)).Get<TileStartCheckPoint>();
        }
        catch (Exception exception)
        {
            Stage.Log.Exception("cosmetics", exception, "Making the tile set");
            tileSet = null;
            OnError(Localization.Get("647"));
            yield break;
        }
        Progress(1);
        OnFinish();
    }

    private void Progress(float part)
    {
        themeProgress = themeSelectionProgress = part;
        OnProgress();
    }
}
