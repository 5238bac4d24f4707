using Desktop;
using Game.App;
using Game.Services;
using Server;
using Stage.Drawing;
using Stage.Hosting;
using Stage.Nodes;
using Stage.Platform;
using Stage.Storage;

if (args is ["--help"])
{
    Console.WriteLine(LaunchOptions.Usage);
    return 0;
}
if (LaunchOptions.TryParse(args, out var problem) is not { } options)
{
    Console.Error.WriteLine($"{problem}\n\n{LaunchOptions.Usage}");
    return 2;
}

if (!AppFolders.TryClaim())
{
    Console.Error.WriteLine($"Chordara is open already, and keeps what is played in {AppFolders.Data}. CHORDARA_DATA names a folder for another game.");
    return 1;
}

var welcome = new Welcome();
var verticalSync = !bool.TryParse(Settings.Get("VerticalSync"), out var wanted) || wanted;
Enum.TryParse<DrawOn>(Settings.Get("DrawOn"), ignoreCase: true, out var drawOn);
using var host = WindowHost.TryOpen(new WindowOptions { Title = "Chordara", VerticalSync = verticalSync, DrawOn = drawOn }, out problem);
if (host == null)
{
    Console.Error.WriteLine($"Chordara needs a window to be played: {problem}.");
    return 1;
}
if (float.TryParse(Settings.Get("FrameRate"), out var rate) && rate > 0) host.FrameRate = rate;

if (welcome.Picture is { } picture) host.Show(picture);
_ = Warmup.Begin();
_ = PrepareArt();
host.OpenSound();
// Songs from elsewhere, rankings and battles ask for it; most games never do.
OwnServer.Start = static async () => (await GameServer.StartAsync(new ServerOptions(Path.Combine(AppFolders.Data, "server"), IsQuiet: true))).Address;
var startsAsUsual = options is { Song: null, Autoplay: false, Once: false, Parts: false, Screens: false };
GameStart.Open(showsName: startsAsUsual);
var runs = new Lazy<SongRuns>(() => SceneTree.KeptScene.Add("Runs").Add<SongRuns>(it => it.Options = options));
if (options.Parts)
    FirstScreen.Claim(() => SceneTree.KeptScene.Add("PartPictures").Add<PartPictures>(it => it.Folder = options.Shots) != null, beforeLesson: true);
else if (options.Screens)
    FirstScreen.Claim(() => SceneTree.KeptScene.Add("ScreenPictures").Add<ScreenPictures>(it => (it.Folder, it.Language) = (options.Shots, options.Language)) != null, beforeLesson: true);
else if (!startsAsUsual)
    FirstScreen.Claim(() => runs.Value.IsAlive(), beforeLesson: true);
host.Run();
Preferences.Flush();
return !runs.IsValueCreated || runs.Value.WasPlayedToEnd || !options.Once && runs.Value.HasSong ? 0 : runs.Value.HasSong ? 1 : 2;

// What every song shows is drawn aside while the rest starts.
static async Task PrepareArt()
{
    foreach (var folder in (string[])["ui", "digits", "words", "fx", "stars", "tiles", "lanes", "stage", "tutorial"])
        await Art.Prepare(folder).ConfigureAwait(false);
}
