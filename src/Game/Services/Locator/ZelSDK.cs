using System.Text.Json;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Services;

/// <summary>Makes the services that "services/zelsdk-services.json" lists, each from the template of its name, and finds them by what they are.</summary>
public sealed class ZelSDK : Component
{
    private const string ListFile = "services/zelsdk-services";

    private readonly List<IZelSDKService> services = [];

    /// <summary>Raised once, when all services were made: with no error, or with what went wrong.</summary>
    public static event Action<object, string?>? OnInitComplete;

    public static ZelSDK? Instance { get; private set; }

    /// <summary>Makes the services and lets the player's passport find out who plays.</summary>
    public static void Start()
    {
        if (!Instance.IsAlive())
            SceneTree.KeptScene.Add("ZelSDK").Add<ZelSDK>();
        GetService<IZelPassport>()?.Init();
    }

    /// <summary>The first service of that kind; none when the list has none.</summary>
    public static T? GetService<T>() where T : class => Instance.IsAlive() ? Instance!.GetRequiredService<T>() : null;

    /// <remarks>Whoever waits for a service asks in each frame.</remarks>
    public T? GetRequiredService<T>() where T : class
    {
        foreach (var service in services)
            if (service is T wanted) return wanted;
        return null;
    }

    protected override void Created()
    {
        if (Instance.IsAlive())
        {
            Node.Destroy();
            return;
        }
        Instance = this;
        string? error = null;
        try
        {
            MakeServices();
        }
        catch (Exception e) when (e is JsonException or FileNotFoundException)
        {
            GDKDebug.LogError($"{ListFile}: {e.Message}");
            error = e.ToString();
        }
        OnInitComplete?.Invoke(this, error);
    }

    protected override void Destroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    private void MakeServices()
    {
        var list = JsonMapper.Read<List<Service>>(Resources.Text(ListFile)) ?? throw new FileNotFoundException("no list of services");
        foreach (var service in list)
        {
            if (service.isEnable && Templates.Has(service.name) && Templates.Create(service.name, Node).Get<IZelSDKService>() is { } made)
                services.Add(made);
        }
    }

    /// <summary>A line of the list.</summary>
    private sealed class Service
    {
        public string name = "";
        public bool isEnable = false;
    }
}
