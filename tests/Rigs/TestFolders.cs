using System.Runtime.CompilerServices;
using Stage.Storage;

namespace Game.Tests;

/// <summary>Gives each test run folders of its own, before anything asks for them.</summary>
internal static class TestFolders
{
    [ModuleInitializer]
    internal static void Use() => AppFolders.UseTemporary();
}
