#:project ../src/Game/Game.csproj
#:property OutputPath=bin/Bundles/
// Packs folders into bundles, for the server and to ship with the game. Each folder below FROM that holds files is a bundle:
//   dotnet run tools/Bundles.cs -- FROM SERVER_FOLDER assets/ab
using Game.App;

if (args is not [var from, var server, var shipped])
{
    Console.Error.WriteLine("usage: Bundles FROM SERVER_FOLDER SHIPPED_FOLDER (\"-\" for none)");
    return 1;
}

var packer = new BundlePacker(server == "-" ? null : server, shipped == "-" ? null : shipped);
foreach (var folder in Directory.GetDirectories(from, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
{
    if (Directory.GetFiles(folder).Length > 0)
        packer.Add(Path.GetRelativePath(from, folder).Replace('\\', '/').ToLowerInvariant(), folder);
}
packer.Finish();
return 0;
