/*
 * Adds the tests, song sources and discovery layouts to the configuration object. Fields marked
 * nullable have no built-in value, so their readers must allow for null. After a fetch,
 * FireBaseConfigManager also adds shipped tests to the last entry of listAllAbtest_2019Jan2, if
 * they are in the FOCUS state and their names are not there yet.
 */
namespace Game.Config;

// What to play: tests, songs and discovery.
public partial class GameConfigFirebase
{
    // A/B tests and experiments.
    public List<AbtestVersionModel> listAllAbtest_2019Jan2 = [];
    public List<AbtestVersionModel> listAllAbtest = [];
    public List<AbtestVersionModel> listAllAbtest_Jun2_hotUpdate = [];
    public ABConfigData? configDataABTest;
    public ABDecadeTutorial? decadeTutorial;
    public VDKConfig? VdkConfig;
    public List<int> abtestexp = [70, 15, 15];
    public List<float> abtestexpValue = [1, 2, 3, 2, 2, 2, 1, 1, 1];
    public List<float> abtestexpValueok = [0.2f, 0.2f, 0.2f];

    // Song catalogue, discovery and content.
    public string songlist_main = "";
    public string songlist_tutorial = ContentDelivery.Url("ConfigGenenal/Chordara_SongData_Tutorial.txt");
    public string? tutorialSongList;
    public List<string> introSongIds = [];
    public List<int> ignoreTroveSongList = [];
    public string? trove_playlist_map;
    public string? genre_vdk;
    public GenreConfig genreConfig = new();
    public GenreConfig genreConfigStaging = new();
    public Layout2020Config layout2020 = new();
    public Layout2020Config layout_vdk = new();
    public int artistLimit = 500;
    public List<string> songLabelConfig = [];
    public string? sotd_config;
    public float timeNextSongPopular = 12;
    public PromotePopularSong promotePopularSong = new();
    public bool saleSongInChart = true;
    /// <summary>
    /// A published list replaces this one whole, because the merge descends only into objects:
    /// sending [0.5] leaves one entry, not five.
    /// </summary>
    public List<float> listSaleInChart = [0.1f, 0.15f, 0.2f, 0.25f, 0.3f];
    public sr_config sr_config = new();
    /// <summary>
    /// A document inside a string, so a published value replaces the entire survey and cannot
    /// change a single question.
    /// </summary>
    public string demographic_data = DefaultTexts.DemographicData;
    public string Countrycode = "VN";
    public string AmazonDropStop = "";
    public string AmazonSongTag = "Amazon";
    public int AmazonDropVersion = 1;
    public TroveObservability? ObserveConfig;
}
