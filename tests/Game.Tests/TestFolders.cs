using System.Runtime.CompilerServices;
using Stage.Storage;

namespace Game.Tests;

/// <summary>Gives each test run folders of its own, so that no test ever sees or touches a player's data.</summary>
internal static class TestFolders
{
    [ModuleInitializer]
    internal static void Use()
    {
        var folder = Directory.CreateTempSubdirectory("game-tests-").FullName;
        AppFolders.Use(folder);
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            Preferences.Flush();
            Directory.Delete(folder, recursive: true);
        };
    }
}
