namespace Game.Config;

// How it plays: tiles, revives, the economy and battles.
public partial class GameConfigFirebase
{
    // Gameplay, tutorial and new tile features.
    public TutorialFlowConfig? TutorialFlow;
    public string? newGameplayConfig;
    public string? longNoteHaptic;
    public int maxMultiplier;
    public ThemeShopConfig themeShopConfig = new();
    public bool safe_mode;
    public bool isActiveBoxEvent = true;
    public bool activeBestScore;
    public int numRewardAdsForCheckPoint;
    public bool enableStarCrownBar = true;
    public float volumeSfx = 0.6f;
    public float maxTileHit = 2;
    public float noteBadPercent = 0.3f;
    public int numNotesStartAnalytic = 50;

    // Revive.
    public int maxContinuePerGame = 4;
    public int startingPriceToContinue = 5;
    public float countdownTimeContinue = 5;
    public float reduceTimeContinue = 1;
    public HighValueUserConfig highValueUserContinueConfig = new();
    public bool improveContinue = true;
    public List<float> valueContinue = [0.8f, 0.8f, 0.8f, 0.8f];

    // Economy and rewards.
    public float coinPerTile = 0.5259289f;
    public List<int> coins_exchange_prices = [10, 100, 500];
    public List<int> lives_exchange_prices_coin = [500, 900, 1800];
    public int secondsPerLife = 300;
    public int videoAdsRewardRuby = 5;
    public int videoAdsSpecialGiftRuby = 5;
    public int limitWatchVideoReward = 5;
    public List<int> DailyAdOfferReward = [5, 500, 30];
    public int timeForDoubleEXPMar1 = 2;
    public bool enableDoubleExpMar1 = true;
    public int levelShowDoubleExpMar1 = 9;
    public bool isContinueByContinueItem;
    public int coinRewardWhenOffContinueItemInDailyBonus = 100;
    public int cacheLevelItemRewardShow;
    public int cacheItemClaimedRewardLevel = 1;
    public bool isActiveDailyBonus;
    public string missionTemplate1 = DefaultTexts.MissionTemplate1;
    public string missionTemplate2 = DefaultTexts.MissionTemplate2;
    public string rewardTemplate = DefaultTexts.RewardTemplate;
    public bool useOfferWall = true;
    public string offerWallPlacement = "DefaultOfferWall";
    public int rubyForLikePage = 20;
    public int rubyOpenGame = 10;
    public int scoreToDropDiamond = 450;
    public int valueExpPerScore = 10;
    public int expOverMax = 90;
    public int maxDiamondPerGame = 5;

    // Battle, leaderboards and social.
    public int rubyForOnline = 1;
    public List<int> coinForOnlie = [200, 100, 0, 0];
    public List<int> pointForRankBattle = [100, 50, 30, 10];
    public bool showSongRewardInBattleResult;
    public bool onlineChallenge = true;
    public int idxLeaderBoard = 4;
    public string tournamentUrl = "http://localhost:6666/";
    public string FAN_PAGE_URL = "";
}
