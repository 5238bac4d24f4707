
namespace Game.Profile;

/// <summary>Owns the small things of this device and their file.</summary>
public class TrivialDataService : MonoSingleton<TrivialDataService>
{
    private const string FILE_NAME = "trivial";
    private TrivialDataModel? _data;
    private bool needSave;

    public TrivialDataModel Data
    {
        get
        {
            if (_data == null) InitData();
            return _data!;
        }
    }

    public void InitData()
    {
        _data = FileUtilities.DeserializeObjectFromFile<TrivialDataModel>(FILE_NAME);
        if (_data == null) CreateNewData();
    }

    public void CreateNewData()
    {
        _data = new TrivialDataModel();
        needSave = true;
    }

    public void ShouldSave() => needSave = true;

    public void Save()
    {
        if (needSave) FileUtilities.SerializeObjectToFile(Data, FILE_NAME);
    }
}
