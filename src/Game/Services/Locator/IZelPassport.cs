namespace Game.Services;

/// <summary>Who the player is, across installs and devices.</summary>
public interface IZelPassport : IZelSDKService
{
    /// <summary>Raised once, when the player's id is first known: the id, and no error.</summary>
    event Action<string, string?>? OnChanged;

    string GAID { get; }

    string IDFA { get; }

    string IDFV { get; }

    string ANDROID_ID { get; }

    /// <summary>The device's id; once saved it never changes on this install.</summary>
    string ZEL_DEVICE_ID { get; }

    /// <summary>The player's id.</summary>
    string ZEL_ID { get; }

    string ADVERTISING_ID { get; }

    string DEVICE_UNIQUE_ID { get; }

    bool IS_TRACKING_ENABLED { get; }

    string LANGUAGE { get; }

    string IPADDRESS { get; }

    string COUNTRY { get; }

    ZelPassport.Location LOCATION { get; }

    void Init();

    void LoginWithFacebook(string accessToken);

    void LoginWithGoogle(string idToken);

    void LoginWithApple(string identityToken);

    void LogOut();
}
