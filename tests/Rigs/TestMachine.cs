using System.Runtime.CompilerServices;
using Stage.Device;
using Stage.Storage;

namespace Game.Tests;

/// <summary>Gives each test run folders of its own and a network, whatever the machine has, before anything asks for them.</summary>
internal static class TestMachine
{
    [ModuleInitializer]
    internal static void Prepare()
    {
        AppFolders.UseTemporary();
        Reachability.Assumed = true;
    }
}
