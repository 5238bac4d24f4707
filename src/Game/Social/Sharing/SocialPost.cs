using System.Text.Json;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Web;

namespace Game.Social;

/// <summary>Makes a picture of what a player has reached, for others to see.</summary>
/// <remarks>The game draws it by itself; the remote configuration's "newShareUrl" names a service that does it instead, with a page to link to.</remarks>
public sealed class SocialPost : Singleton<SocialPost>
{
    private const float Patience = 40;
    private const int ShownLetters = 5;

    private static readonly (string Click, string Shared)[] events =
    [
        ("Result_share_Click", "Result_share_Shared"), ("FriendLeaderboard_share_Click", "FriendLeaderboard_share_Shared"),
        ("GlobalLeaderboard_share_Click", "GlobalLeaderboard_share_Shared"), ("FriendsongLeaderboard_share_Click", "FriendsongLeaderboard_share_Shared"),
        ("GlobalsongLeaderboard_share_Click", "GlobalsongLeaderboard_share_Shared"), ("Online_share_Click", "Online_share_Shared"),
        ("RankUp_share_Click", "RankUp_share_Shared"), ("Challenge_share_Click", "Challenge_share_Shared"),
    ];

    /// <summary>A share is under way.</summary>
    public bool isProcessing { get; private set; }

    public TYPESCENESHARE fromScene { get; private set; }

    /// <param name="dataShare">Null where there is nobody to show.</param>
    public void ShareScreenshot(ShareDataRepones? dataShare)
    {
        if (isProcessing) return;
        if (dataShare is not { rawDataUser.Count: > 0 })
        {
            Toast.Show("404", "share");
            return;
        }
        EventCallShare(Enum.Parse<TYPESCENESHARE>(dataShare.typeScene), false);
        if (ConfigManager.Instance.configsFrb is not { newShareUrl.Length: > 0 } remote)
        {
            SceneManager.Instance.OpenPopup(Scenes.ShowImageShare, dataShare);
            return;
        }
        isProcessing = true;
        SceneManager.Instance.SetLoadingVisible(true, Patience);
        MainThread.Answer(Ask(remote.newShareUrl, dataShare), Show);
    }

    /// <summary>Others are shown by the beginning of their names.</summary>
    public static string ParseNameUserToShare(string name) => name.Length == 0 ? "..." : name[..(name.Length > ShownLetters ? ShownLetters : 1)] + "...";

    public void EventCallShare(TYPESCENESHARE type, bool shared)
    {
        if (!shared) fromScene = type;
        AnalyticsHelper.Instance.LogNormalAnalytic(shared ? events[(int)type].Shared : events[(int)type].Click);
    }

    /// <summary>Keeps a picture among the player's own, from where it goes anywhere.</summary>
    /// <returns>Where it is; null when it could not be written.</returns>
    public string? Save(Picture picture)
    {
        var folder = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.Create);
        try
        {
            var path = Path.Combine(folder, $"Chordara {DateTime.Now:yyyy-MM-dd HH-mm-ss}.png");
            File.WriteAllBytes(path, picture.EncodePng());
            EventCallShare(fromScene, true);
            return path;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogV2.LogException(error);
            return null;
        }
    }

    private static async Task<IResultShareRequest?> Ask(string address, ShareDataRepones dataShare)
    {
        try
        {
            using var request = WebRequest.PostForm(address, [new("data", JsonMapper.Write(dataShare))]).WithPatience(Patience);
            await request.Send().Finished.ConfigureAwait(false);
            if (request.Error == null) return JsonMapper.Read<IResultShareRequest>(request.Text);
            LogV2.LogError(LogV2Type.HTTP_REQUEST, "Share: " + request.Error);
        }
        catch (JsonException error)
        {
            LogV2.LogError("DeserializeShare error: " + error.Message);
        }
        return null;
    }

    private void Show(IResultShareRequest? reply)
    {
        isProcessing = false;
        SceneManager.Instance.SetLoadingVisible(false);
        if (reply is { image.Length: > 0 }) SceneManager.Instance.OpenPopup(Scenes.ShowImageShare, reply);
        else Toast.Show("404", "share");
    }
}
