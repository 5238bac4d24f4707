using Stage.Storage;

namespace Game.Social;

/// <summary>The accounts of this machine, the last used first, in a file that only its user may read.</summary>
public class LocalAccounts
{
    private const string FileName = "accounts.json";

    /// <summary>The account at the head plays.</summary>
    public bool isSignedIn;

    public List<LocalAccount> accounts = [];

    /// <summary>Nobody plays because the question which profile to keep was left open.</summary>
    public bool isUndecided;

    private static string Server => Settings.Get("ServerUrl", "");

    private static string Kept => Path.Combine(AppFolders.Data, FileName);

    /// <summary>An account without a passphrase opens with nothing but this file, so a damaged one gives way to that of the last start.</summary>
    public static LocalAccounts Load()
    {
        var known = SafeFile.ReadOrEarlier(Kept, static bytes => JsonMapper.ReadOr<LocalAccounts?>(System.Text.Encoding.UTF8.GetString(bytes), static () => null), out _);
        HideFromOthers();
        return known ?? new LocalAccounts();
    }

    /// <summary>Those that the present server knows.</summary>
    public List<LocalAccount> Known() => accounts.FindAll(static account => account.server == Server);

    public LocalAccount? Current() => isSignedIn ? Known().FirstOrDefault() : null;

    /// <summary>The account that still waits for that answer.</summary>
    public LocalAccount? Undecided() => isUndecided ? Known().FirstOrDefault() : null;

    public void Use(LocalAccount account)
    {
        account.server = Server;
        accounts.RemoveAll(other => other.id == account.id && other.server == account.server);
        accounts.Insert(0, account);
        (isSignedIn, isUndecided) = (true, false);
        Save();
    }

    public void Forget(LocalAccount account)
    {
        accounts.Remove(account);
        isSignedIn = false;
        Save();
    }

    public void SignOut(bool isUndecided = false)
    {
        if (!isSignedIn) return;
        (isSignedIn, this.isUndecided) = (false, isUndecided);
        Save();
    }

    private void Save()
    {
        try
        {
            SafeFile.Write(Kept, System.Text.Encoding.UTF8.GetBytes(JsonMapper.Write(this)));
        }
        catch (IOException error)
        {
            LogV2.LogException(error);
        }
        HideFromOthers();
    }

    /// <summary>The file and the copies of it that are kept.</summary>
    private static void HideFromOthers()
    {
        if (OperatingSystem.IsWindows()) return;
        try
        {
            foreach (var file in Directory.GetFiles(AppFolders.Data, FileName + "*")) File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            LogV2.LogException(error);
        }
    }
}
