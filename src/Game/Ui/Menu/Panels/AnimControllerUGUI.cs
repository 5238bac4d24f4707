using Game.Config;
using Stage.Nodes;

namespace Game.Ui.Menu;

/// <summary>Moves the four panels of the older tabbed menu: the one that is open to the middle, the others to their sides.</summary>
public sealed class AnimControllerUGUI : Component
{
    private const PosCache L = PosCache.LEFT, C = PosCache.CENTER, R = PosCache.RIGHT;

    private AnimHorizontal? animSonglist, animSocial, animOnline, animSearch;

    /// <summary>Told of a panel that was put in.</summary>
    public event Action<AnimHorizontal>? OnUpdateAnim;

    public MergeSceneType CurrentTab { get; private set; } = MergeSceneType.SONGLIST;

    public void SetDefault(MergeSceneType type)
    {
        CurrentTab = type;
        Arrange(isAnimated: false);
    }

    public void OnChangeScene(MergeSceneType type)
    {
        CurrentTab = type;
        Arrange(isAnimated: true);
    }

    public void StartAnim(AnimHorizontal? songlist, AnimHorizontal? social)
    {
        (animSonglist, animSocial) = (songlist ?? animSonglist, social ?? animSocial);
        Arrange(isAnimated: true);
    }

    public void SetAnimSearch(AnimHorizontal panel) => PutIn(animSearch = panel);

    public void SetAnimSocial(AnimHorizontal panel) => PutIn(animSocial = panel);

    public void SetAnimOnline(AnimHorizontal panel) => PutIn(animOnline = panel);

    public void SetAnimSong(AnimHorizontal panel) => PutIn(animSonglist = panel);

    /// <summary>Leaves all panels where they are.</summary>
    public void SetAnimSong2(AnimHorizontal panel)
    {
        animSonglist = panel;
        OnUpdateAnim?.Invoke(panel);
    }

    private void PutIn(AnimHorizontal panel)
    {
        Arrange(isAnimated: false);
        OnUpdateAnim?.Invoke(panel);
    }

    private void Arrange(bool isAnimated)
    {
        // Search waits at the left, and leaves to the right.
        var search = isAnimated ? R : L;
        var (songs, social, online, found) = CurrentTab switch
        {
            MergeSceneType.SONGLIST => (C, R, R, search),
            MergeSceneType.SOCIAL => (L, C, L, search),
            MergeSceneType.ONLINE => (L, R, C, R),
            MergeSceneType.SEARCH => (L, L, L, C),
            _ => (C, R, R, R),
        };
        if (CurrentTab is not (MergeSceneType.SONGLIST or MergeSceneType.SOCIAL or MergeSceneType.ONLINE or MergeSceneType.SEARCH))
            LogV2.LogError("Could not found current anim Type: " + CurrentTab);
        Move(animSonglist, songs);
        Move(animSocial, social);
        Move(animOnline, online);
        Move(animSearch, found);

        void Move(AnimHorizontal? panel, PosCache place)
        {
            if (panel == null) return;
            if (isAnimated) panel.SwitchTo(place);
            else panel.init(place);
        }
    }
}
