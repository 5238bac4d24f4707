namespace Game.Charts.Onset;

/// <summary>The taps per minute that a chart may ask for, and those that a list of notes does ask for.</summary>
public sealed class TPMSettings(float minAllowed, float maxAllowed, float timeStep = 0.2f, float timeWindow = 3)
{
    /// <summary>The lowest rate, from 1 to 1000.</summary>
    public float MinAllowed { get; } = Math.Clamp(minAllowed, 1, 1000);

    public float MaxAllowed { get; } = Math.Clamp(maxAllowed, 1, 1000);

    /// <summary>Seconds from one measuring window to the next.</summary>
    public float TimeStep { get; } = Math.Clamp(timeStep, 0.01f, 1000);

    public float TimeWindow { get; } = Math.Clamp(timeWindow, 0.01f, 1000);

    /// <summary>The rate of each window in time order; none until notes of more than one window were measured.</summary>
    public List<float>? CalculatedTPM { get; private set; }

    public float EffectiveAVG { get; private set; }

    /// <summary>The mean of the quietest quarter.</summary>
    public float EffectiveMin { get; private set; }

    /// <summary>The mean of the busiest fifth.</summary>
    public float EffectiveMax { get; private set; }

    /// <summary>Measures notes in time order. The window that reaches the last note no longer counts.</summary>
    public void UpdateCalculatedTPMAndAVGTPM(IReadOnlyList<NoteData> notes)
    {
        if (notes.Count == 0) return;

        var windows = new List<float>();
        int start = 0, end = 0;
        for (var step = 0; step * (double)TimeStep <= notes[^1].Time; step++)
        {
            var from = step * (double)TimeStep;
            while (notes[start].Time < from) start++;
            while (end < notes.Count && notes[end].Time <= from + TimeWindow) end++;
            if (end == notes.Count) break;
            windows.Add((end - start) / TimeWindow * 60);
        }

        CalculatedTPM = windows.Count > 0 ? windows : null;
        if (windows.Count > 0) EffectiveAVG = CadrixUtil.GetMean(windows, 0, windows.Count);
    }

    public void UpdateMaxMinEffectiveTPM()
    {
        if (CalculatedTPM == null) return;

        var sorted = CalculatedTPM.Order().ToList();
        EffectiveMin = CadrixUtil.GetMean(sorted, 0, (int)(sorted.Count * 0.25f));
        EffectiveMax = CadrixUtil.GetMean(sorted, sorted.Count - (int)(sorted.Count * 0.2f), sorted.Count);
    }
}
