using Stage.Storage;

namespace Game.Social;

/// <summary>The accounts of this machine, the last used first, in a file that only its user may read.</summary>
public class LocalAccounts
{
    private const string FileName = "accounts.json";

    /// <summary>The account at the head plays.</summary>
    public bool isSignedIn;

    public List<LocalAccount> accounts = [];

    private static string Server => Settings.Get("ServerUrl", "");

    public static LocalAccounts Load() =>
        JsonMapper.ReadOr(System.Text.Encoding.UTF8.GetString(SafeFile.Read(Path.Combine(AppFolders.Data, FileName)) ?? []), static () => new LocalAccounts());

    /// <summary>Those that the present server knows.</summary>
    public List<LocalAccount> Known() => accounts.FindAll(static account => account.server == Server);

    public LocalAccount? Current() => isSignedIn ? Known().FirstOrDefault() : null;

    public void Use(LocalAccount account)
    {
        account.server = Server;
        accounts.RemoveAll(other => other.id == account.id && other.server == account.server);
        accounts.Insert(0, account);
        isSignedIn = true;
        Save();
    }

    public void Forget(LocalAccount account)
    {
        accounts.Remove(account);
        isSignedIn = false;
        Save();
    }

    public void SignOut()
    {
        if (!isSignedIn) return;
        isSignedIn = false;
        Save();
    }

    private void Save()
    {
        var path = Path.Combine(AppFolders.Data, FileName);
        try
        {
            SafeFile.Write(path, System.Text.Encoding.UTF8.GetBytes(JsonMapper.Write(this)));
            if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
        catch (IOException error)
        {
            LogV2.LogException(error);
        }
    }
}
