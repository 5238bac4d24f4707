using System.Collections;
using Game.Gameplay.Engine;
using Stage.Frame;
using Stage.Routines;

namespace Game.Analytics;

/// <summary>Writes into the local database in the order asked for, at most once a frame and never while a song plays.</summary>
public sealed class SQLiteDBActionCoroutine : MonoSingleton<SQLiteDBActionCoroutine>
{
    private static readonly Queue<DBAction> Inserts = new();

    private Routine? executeCoroutine;

    private static bool MustWait => SongRun.Current.State == RunState.Playing;

    /// <summary>Does it at once if nothing else waits and no song plays.</summary>
    public void Enqueue(DBAction action)
    {
        Inserts.Enqueue(action);
        if (executeCoroutine is not { IsOver: false }) executeCoroutine = Run(ExecuteAction());
    }

    private static IEnumerator ExecuteAction()
    {
        while (Inserts.Count > 0)
        {
            while (MustWait) yield return null;
            var action = Inserts.Dequeue();
            try
            {
                action.DoAction();
            }
            catch (Exception e)
            {
                Fault.Report(action, e);
            }
            yield return Wait.EndOfFrame;
        }
    }
}
