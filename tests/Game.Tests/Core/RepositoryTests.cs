using System.Collections;
using Game.Core;
using Stage.Routines;

namespace Game.Tests.Core;

public sealed class RepositoryTests : IDisposable
{
    private readonly TestStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Old_values_answer_when_fetching_fails_and_each_key_is_fetched_again()
    {
        var source = new Source();
        var repository = new Repository<string, int>(source);
        var answers = new List<string>();
        void Get(string key)
        {
            Routine.Start(null, repository.Get(key, value => answers.Add($"{key}{value}"), error => answers.Add(error.Message)));
            stage.Frames(2);
        }

        Get("a");
        Get("b");
        Get("a");
        answers.ShouldBe(["a1", "b2", "a1"]);

        repository.IsCacheDirty = true;
        Get("a");
        Get("b");
        source.Fails = true;
        repository.IsCacheDirty = true;
        Get("b");
        Get("c");
        answers[3..].ShouldBe(["a3", "b4", "b4", "offline"]);
    }

    private sealed class Source : Fetcher<string, int>
    {
        private int count;
        public bool Fails;

        public IEnumerator Fetch(string param, Action<int> onSuccess, Action<Exception> onError)
        {
            yield return null;
            if (Fails)
                onError(new IOException("offline"));
            else
                onSuccess(++count);
        }
    }
}
