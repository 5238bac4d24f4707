using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Ui.Songs;

/// <summary>The main page of discovery: rows below each other, of which a remote layout says what they are and in which order.</summary>
public sealed partial class DiscoveryScrollview : Component
{
    /// <summary>Below this name a later folder registers the rows of playlists.</summary>
    public const string PlaylistRow = "Discovery/Playlists";

    private const float Gap = 15;

    /// <summary>A party may bring albums.</summary>
    private static readonly MessageBusType[] news = [MessageBusType.FavoriteChanged, MessageBusType.PlayerDataSyncFinished, MessageBusType.OnPartyStatusChange];

    private readonly List<DiscoveryRow> scrollviews = [];
    private List<DiscoveryCateModel> cateModels = [];

    public LayoutDiscovery _layout { get; internal set; } = null!;

    public ScrollView Scroll => field ??= Node.Get<ScrollView>()!;

    public bool isInitScrollView { get; private set; }

    /// <summary>The rows from the top down, those without anything to show too.</summary>
    public IReadOnlyList<DiscoveryRow> Rows => scrollviews;

    /// <summary>Builds the rows, or brings them up to date.</summary>
    public void InitScrollview()
    {
        if (isInitScrollView)
        {
            foreach (var row in scrollviews) row.Refresh();
        }
        else
        {
            isInitScrollView = true;
            var isForKids = ABTestManager.Instance.IsInKidMode;
            cateModels = isForKids ? DiscoveryOrder.ForKids() : DiscoveryOrder.Of(ConfigManager.Instance.configsFrb?.DiscoveryLayout.data, ABTestManager.Instance.ABTestNextEvolution.isUsingSongShard);
            if (isForKids) Add(Scroll.Content.AddPart<HelloKidDiscovery>(), new());
            foreach (var model in cateModels)
            {
                if ((isForKids ? Scroll.Content.AddPart<KidDiscoveryScrollview>() : Make((E_DISCOVERY)model.id)) is { } row) Add(row, model);
            }
        }
        CheckUpdateScrollview();
    }

    public DiscoveryCateModel? FindModel(E_DISCOVERY type) => cateModels.Find(model => model.id == (int)type);

    protected override void Created() => MessageBus.Instance.Subscribe(MessageBusType.SwitchGameMode, OnSwitchGameMode);

    protected override void Destroyed() => MessageBus.Instance.Unsubscribe(MessageBusType.SwitchGameMode, OnSwitchGameMode);

    protected override void Enabled()
    {
        foreach (var kind in news) this.Hear(kind, OnProfileChanged);
        if (isInitScrollView) InitScrollview();
    }

    private void OnProfileChanged(Message message)
    {
        if (isInitScrollView) InitScrollview();
    }

    /// <summary>Children have a catalogue of their own, and rows of their own, which are made when they are looked at.</summary>
    private void OnSwitchGameMode(Message message)
    {
        if (!isInitScrollView) return;
        foreach (var row in scrollviews) row.Node.Destroy();
        scrollviews.Clear();
        isInitScrollView = false;
        if (Node.IsVisible) InitScrollview();
    }

    private void Add(DiscoveryRow row, DiscoveryCateModel model)
    {
        Remember(model);
        row.InitData(model, _layout);
        scrollviews.Add(row);
    }

    private DiscoveryRow? Make(E_DISCOVERY kind) => kind switch
    {
        E_DISCOVERY.ALBUM => Scroll.Content.AddPart<AlbumDiscoveryScrollview>(),
        E_DISCOVERY.ARTIST => Scroll.Content.AddPart<ArtistDiscoveryScrollview>(),
        E_DISCOVERY.GENRE => Scroll.Content.AddPart<GenreDiscoveryScrollview>(),
        E_DISCOVERY.SONG_SHARD => Scroll.Content.AddPart<SongShardDiscovery>(),
        E_DISCOVERY.MY_PLAYLISTS or E_DISCOVERY.PLAYLIST_FOR_YOU =>
            Templates.Has(PlaylistRow) ? Templates.Create(PlaylistRow, Scroll.Content.Node).Get<DiscoveryRow>() : null,
        E_DISCOVERY.PROMOTION => null,
        _ => Scroll.Content.AddPart<SongDiscoveryScrollview>(),
    };

    private void Remember(DiscoveryCateModel model)
    {
        switch ((E_DISCOVERY)model.id)
        {
            case E_DISCOVERY.ARTIST: _layout.artistModel = model; break;
            case E_DISCOVERY.GENRE: _layout.genreModel = model; break;
            case E_DISCOVERY.ALBUM: _layout.albumModel = model; break;
        }
    }

    /// <summary>Rows that have something to show stand below each other; the others come when they have.</summary>
    private void CheckUpdateScrollview()
    {
        var height = Gap;
        foreach (var row in scrollviews)
        {
            row.Node.IsOn = row.HasCells;
            if (!row.HasCells) continue;
            row.Box.FillTop(row.Box.Height, height);
            height += row.Box.Height + Gap;
        }
        Scroll.Content.Height = height;
        Scroll.StayInside();
    }
}
