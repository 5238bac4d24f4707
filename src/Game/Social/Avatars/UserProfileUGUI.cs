using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Kit;
using Game.Profile;
using Game.Services;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Social;

/// <summary>The profile's tab: who the player is, what they have reached, and where their account opens.</summary>
public sealed class UserProfileUGUI : Component, IPanel
{
    private const string Engagement = "profile_engagement";

    private Portrait ImgAvatar = null!;
    private Image imgFlag = null!;
    private Label txtName = null!, txtLevel = null!;
    private Progress FillbarLevel = null!;
    private Row rank = null!, stars = null!, songs = null!, username = null!, battle = null!, account = null!;

    public void OnPanelShown()
    {
        UserProfileServices.InitDefaultUserInfoIfNeed();
        OnRefreshUI();
        AskRank();
        Async.Call(static () => AnalyticsHelper.Instance.LogProfileEngagement(), 3, Engagement);
    }

    public void OnPanelHidden() => Async.Kill(Engagement);

    public void OnRefreshUI()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        ImgAvatar.Show(RankingRows.PictureOf(profile.AvatarId));
        var name = Words.Plain(profile.Username.Length > 0 ? profile.Username : "Guest");
        txtName.Say(name);
        username.Show("Profile.Name", "edit", name);
        var country = profile.country.Length > 0 ? profile.country : GeoLocationManager.GetCountryCode();
        imgFlag.ShowFlag(country);
        txtLevel.Say(Words.Of("Profile.Level", profile.levelNew));
        FillbarLevel.Show(profile.xp, profile.NextLevelXP);
        ShowRank();
        stars.Show("Profile.Stars", "star", Words.Plain(profile.GetTotalStar()));
        songs.Show("Profile.Songs", "music", Words.Plain(profile.GetTotalUniqueSongPlayed()));
        var won = profile.BattleModeRanking.allAvatar ?? [];
        battle.Node.IsOn = won.Count > 0;
        battle.Show("Season.Avatar", "swords", Words.Plain(won.Count));
        battle.Box.ShowBadge(AvatarNotification.HasNew ? null : 0);
        account.Show("Account.Share", "lock", second: FacebookManager.Instance.Current is { is_shared: true } ? "Account.Share.Yes" : "Account.Share.No");
    }

    /// <summary>Whoever has an account sees their place here; nobody gets one for it.</summary>
    private void AskRank()
    {
        if (!FacebookManager.Instance.IsLogin()) return;
        PlayerSignIn.Meet(isMet =>
        {
            if (isMet) LevelRankingService.Instance.GetGlobalRankingData(true, 1, 0, _ => ShowRank());
        });
    }

    private void ShowRank()
    {
        if (IsDestroyed) return;
        var place = LevelRankingService.Instance.globalRankingData is { index_me: > 0 } world ? Words.Plain(world.index_me) : FacebookManager.Instance.IsLogin() ? Words.Plain("...") : default;
        rank.Show("Profile.Rank", "trophy", place);
    }

    protected override void Enabled()
    {
        foreach (var kind in refreshing) this.Hear(kind, OnChanged);
    }

    private static readonly MessageBusType[] refreshing =
        [MessageBusType.LogedintoServer, MessageBusType.UserLevelChanged, MessageBusType.SetUserAvatar, MessageBusType.SetUsername];

    private void OnChanged(Message message)
    {
        OnRefreshUI();
        AskRank();
    }

    private static void OnEditProfileClicked() => SceneManager.Instance.OpenPopup(Scenes.EditUserProfilePopUp);

    private static void OnEditAvatarClicked() => SceneManager.Instance.OpenPopup(Scenes.EditAvatarPopUp);

    [Template(GameConsts.ResourcesPath.PROFILE_TAB_PREFAB)]
    private static void Build(Node panel) => panel.Add<UserProfileUGUI>(profile =>
    {
        var content = MenuPanel.Build(panel, MergeSceneType.PROFILE).Content;
        var head = content.AddBox("Head");
        head.Height = 420;
        profile.ImgAvatar = head.AddPart<Portrait>().Wide(240).At(Anchor.Top, 0, -120);
        profile.ImgAvatar.Box.Tappable(OnEditAvatarClicked);
        head.AddBox("EditAvatar").PlaceMiddle(Anchor.Top, 96, -208, 80, 80).AddRoundButton("edit", OnEditAvatarClicked);
        profile.txtName = head.AddBox("Name").FillTop(92, 252, 100, 100).AddLine("", TypeScale.Headline.Centred());
        var line = head.AddBox("Line").PlaceMiddle(Anchor.Top, 0, -376, 300, 44);
        profile.imgFlag = line.AddBox("Flag").PlaceMiddle(Anchor.Left, 44, 0, 60, 40).AddArt("flag-quib/unknown");
        profile.txtLevel = line.AddBox("Level").Fill(96, 0, 0, 0).AddLine("", TypeScale.Text, Palette.QuietText);
        profile.FillbarLevel = content.AddPart<Progress>();
        profile.rank = content.AddPart<Row>("Rank").OnClick(static () => MessageBus.Annouce(MessageBusType.SetSceneType, MergeSceneType.LEADERBOARD));
        profile.stars = content.AddPart<Row>("Stars");
        profile.songs = content.AddPart<Row>("Songs");
        content.AddPart<LeaderboardProfileUGUI>();
        profile.username = content.AddPart<Row>("Rename").OnClick(OnEditProfileClicked);
        profile.battle = content.AddPart<Row>("Battle").OnClick(() =>
        {
            profile.battle.Box.ShowBadge(0);
            SceneManager.Instance.OpenPopup(Scenes.BattleRankingSeasonAvatarPopup, PlayerDataService.Instance.GetPlayerData().BattleModeRanking.allAvatar);
        });
        profile.account = content.AddPart<Row>("Account").OnClick(ShareAccountPopup.Open);
        profile.account.Node.Add<UseFacebookWithConfig>();
        if (OutsideServices.SignIn is { } platform)
            content.AddPart<Row>("Link").Show(Words.Of("Account.Link", platform.Name), "unlock", second: "Account.Link.Text").OnClick(AccountLinking.Link).Node.Add<UseFacebookWithConfig>();
        content.AddPart<Row>("Change").Show("Account.Other", "users", second: "Account.Other.Text").OnClick(static () =>
        {
            AnalyticsHelper.Instance.LogFBLoginClick(AnalyticsHelper.DORO_EVENT_LOCATION.PROFILE);
            CloudLogin.LoginFacebook();
        }).Node.Add<UseFacebookWithConfig>();
    });
}
