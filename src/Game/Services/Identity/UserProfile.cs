using System.Text.Json.Serialization;
using System.Text.RegularExpressions;

namespace Game.Services;

/// <summary>The ids under which services know this player, and the one that the kit makes of them.</summary>
public sealed partial class UserProfile : IJsonFile
{
    // The names are those of the file.
    [JsonInclude] private GDKDevice.QualitySetting _qualitySetting;
    [JsonInclude] private string _userId = "";
    [JsonInclude] private string _gaid = "";
    [JsonInclude] private string _idfa = "";
    [JsonInclude] private string _idfv = "";
    [JsonInclude] private string _androidId = "";
    [JsonInclude] private string _pseudoId = "";
    [JsonInclude] private string _zelDeviceId = "";
    [JsonInclude] private string _appsFlyerId = "";
    [JsonInclude] private string _installationId = "";
    [JsonInclude] private int _session;
    [JsonInclude] private string _country = "";

    private readonly Dictionary<string, object> allUserIds = [];
    private bool _dirty;

    /// <summary>The advertising ids of the two mobile systems.</summary>
    public string GAId { get => _gaid; set => Set(ref _gaid, value, WithHyphen(), nameof(GAId)); }

    public string IDFA { get => _idfa; set => Set(ref _idfa, value, WithHyphen(), nameof(IDFA)); }

    public string IDFV { get => _idfv; set => Set(ref _idfv, value, WithHyphen(), nameof(IDFV)); }

    public string AndroidId { get => _androidId; set => Set(ref _androidId, value, Alphanumeric(), nameof(AndroidId)); }

    /// <summary>The analytics service's name for this install.</summary>
    public string PseudoId { get => _pseudoId; set => Set(ref _pseudoId, value, Alphanumeric(), nameof(PseudoId)); }

    /// <summary>The kit's own name for this device.</summary>
    public string ZelDeviceId { get => _zelDeviceId; set => Set(ref _zelDeviceId, value, OptionalHyphen(), nameof(ZelDeviceId)); }

    /// <summary>The attribution service's name for this install.</summary>
    public string AppsFlyerId { get => _appsFlyerId; set => Set(ref _appsFlyerId, value, NumericWithHyphen(), nameof(AppsFlyerId)); }

    public string InstallationId { get => _installationId; set => Set(ref _installationId, value, Alphanumeric(), nameof(InstallationId)); }

    /// <summary>Two capital letters; anything else is left out.</summary>
    public string Country
    {
        get => _country;
        set
        {
            if (value == null || !CountryCode().IsMatch(value))
                return;
            _country = value;
            _dirty = true;
        }
    }

    /// <summary>How rich the picture shall be, if the player chose.</summary>
    public GDKDevice.QualitySetting QualitySetting
    {
        get => _qualitySetting;
        set
        {
            _qualitySetting = value;
            _dirty = true;
        }
    }

    /// <summary>How often the kit was started on this install, this time included.</summary>
    public int Session => _session;

    /// <summary>The best of the ids, with its kind in front.</summary>
    public string UserId
    {
        get
        {
            if (string.IsNullOrWhiteSpace(_userId))
                UpdateUserId();
            return _userId;
        }
    }

    /// <summary>All ids that are known, by the names that services expect.</summary>
    public Dictionary<string, object> CollectAllUserIds()
    {
        foreach (var (name, id) in ((string, string)[])
            [("idfa", _idfa), ("idfv", _idfv), ("gaid", _gaid), ("android_id", _androidId), ("pseudo_id", _pseudoId),
             ("zel_device_id", _zelDeviceId), ("appsflyer_id", _appsFlyerId), ("installation_id", _installationId)])
        {
            if (!string.IsNullOrWhiteSpace(id))
                allUserIds[name] = id;
        }
        return allUserIds;
    }

    public void Save() => this.SaveJsonToFile();

    public void SaveIfDirty()
    {
        if (!_dirty)
            return;
        _dirty = false;
        Save();
    }

    private static bool ValidateId(string? id, Regex pattern) => !string.IsNullOrWhiteSpace(id) && pattern.IsMatch(id);

    private void Set(ref string field, string? value, Regex pattern, string name)
    {
        if (!ValidateId(value, pattern))
        {
            GDKDebug.LogError($"[UserProfile] Wrong format for {name}. Value: {value}");
            return;
        }
        field = value!;
        UpdateUserId();
    }

    private void UpdateUserId()
    {
        _dirty = true;
        foreach (var (kind, id) in ((string, string)[])
            [("GAID-", _gaid), ("FRB-", _pseudoId), ("ADR-", _androidId), ("ZEL-", _zelDeviceId), ("AF-", _appsFlyerId), ("INS-", _installationId)])
        {
            if (string.IsNullOrWhiteSpace(id))
                continue;
            if (_userId == kind + id)
                return;
            _userId = kind + id;
            GDKDebug.Log("GDK UserID Updated: " + _userId);
            ZelGDK.OnUserIdChanged(_userId);
            if (ZelGDK.isReady)
                SendMapUserId();
            return;
        }
    }

    [GeneratedRegex(@"^(?=.*\d)(?=.*[a-zA-Z])[a-zA-Z\d-]+$")]
    private static partial Regex OptionalHyphen();

    [GeneratedRegex(@"^(?=.*\d)(?=.*[a-zA-Z])(?=.*-).+$")]
    private static partial Regex WithHyphen();

    [GeneratedRegex(@"^(?=.*\d)(?=.*[a-zA-Z])[a-zA-Z\d]+$")]
    private static partial Regex Alphanumeric();

    [GeneratedRegex(@"^(?=.*\d)(?=.*-)[\d-]+$")]
    private static partial Regex NumericWithHyphen();

    [GeneratedRegex("^[A-Z]{2}$")]
    private static partial Regex CountryCode();
}
