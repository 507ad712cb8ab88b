using System.Text;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Everything from the first image to the home screen: saved data, access point, player data and master tables.</summary>
public sealed partial class SystemModel : BaseModel
{
    const string MasterFolder = "m";
    const string TutorialFolder = "t";
    static readonly int _tutorialFiles = System.Enum.GetValues<TutorialEnum.EXIST_DATA_STATE>().Length;

    [Inject]
    readonly MastersAggregationModel _mastersAggregation;

    [Inject]
    readonly DTOMasterToSetterModel _dtoMasterToSetterModel;

    [Inject]
    readonly TutorialAggregationModel _tutorialAggregationModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly NotificationModel _notificationModel;

    readonly ReactiveProperty<TitleProgress> _titleProgress = new(TitleProgress.NONE);
    readonly ReactiveProperty<int> _titleProgressCurrent = new();
    readonly ReactiveProperty<int> _titleProgressMax = new();

    /// <summary>The progress text on the title screen.</summary>
    public Observable<string> TitleProgressObservable =>
        Observable
            .Merge(_titleProgress.Select(_ => 0), _titleProgressCurrent, _titleProgressMax)
            .Select(_ => string.Format(_titleProgress.Value.GetValue<string>("LABEL")!, _titleProgressCurrent, _titleProgressMax));

    public string LocalMasterDirectory => Storage.Folder.PathOf(MasterFolder);
    public string LocalTutorialDataDirectory => Storage.Folder.PathOf(TutorialFolder);

    public string LocalMasterPath(int index) => Storage.Folder.PathOf($"{MasterFolder}/m_{index}.json");

    public string LocalTutorialDataPath(int index) => Storage.Folder.PathOf($"{TutorialFolder}/t_{index}.json");

    /// <summary>Whether this computer has been used to play with a login from another folder.</summary>
    public static bool HasOtherLogin(string folder) =>
        Directory
            .EnumerateDirectories(Path.GetDirectoryName(folder)!, "client*", new EnumerationOptions())
            .Any(other => other != folder && Directory.Exists(Path.Combine(other, MasterFolder)));

    public void SetTitleProggress(TitleProgress progress, int current, int max) =>
        (_titleProgress.Value, _titleProgressMax.Value, _titleProgressCurrent.Value) = (progress, max, current);

    /// <summary>Fetches the access point, and the news that the player hasn't read.</summary>
    /// <returns>False if the call failed. The player has already been told.</returns>
    public async Task<bool> UpdateAccessPoint(bool updateVersionChecker)
    {
        // The response itself mustn't count as news of a new version.
        AccessPoint.IsNotNextApiCheckMasterVersion = true;
        try
        {
            var ids = await new SystemProxy(this).AccessPoint(updateVersionChecker);
            _notificationModel.SetNewCmsIds(ids);
            _notificationModel.SetUnreadNoticeIds([.. ids.Where(id => !_playerConfigModel.ReadedCmsIds.Contains(id))]);
            return true;
        }
        catch (ConnectionErrorException error)
        {
            Log.Error(error.Message);
            return false;
        }
    }

    /// <summary>The size of the master data to download; 0 if all of it is here.</summary>
    /// <exception cref="ConnectionErrorException">The size is unknown.</exception>
    public async Task<long> GetMasterDownloadSize() =>
        !AccessPoint.IsChangedMasterVersion && HasAll(AccessPoint.ReleaseVersion.MasterSplitCount, LocalMasterPath)
            ? 0
            : await new SystemProxy(this).GetMasterDownLoadSize();

    /// <inheritdoc cref="GetMasterDownloadSize"/>
    public async Task<long> GetTutorialDownloadSize() =>
        HasAll(_tutorialFiles, LocalTutorialDataPath) ? 0 : await new SystemProxy(this).GetTutorialDataDownloadSize();

    /// <summary>
    /// Loads the master files from this device. Throws if one is missing or damaged, because the game can't be played without some of its
    /// tables. The files then have to be downloaded again.
    /// </summary>
    public async Task LoadMasterJson()
    {
        var version = AccessPoint.ReleaseVersion;
        for (var i = 0; i < version.MasterSplitCount; i++)
        {
            var path = LocalMasterPath(i);
            if (!File.Exists(path))
                throw new FileNotFoundException("Master file not found", path);
            // Read the file on the thread pool, so that the title keeps moving. Change the tables between frames: they may be in use.
            var takeOver = await Tasks.OnPool(() =>
                _mastersAggregation.Prepare(CryptoLib.DecryptoWithUnzip(File.ReadAllText(path), Settings.Shared.Cipher.Key, version.Master))
            );
            takeOver();
            SetTitleProggress(TitleProgress.UNZIP_MASTER, i + 1, version.MasterSplitCount);
            await Wait.NextFrame();
        }
        _mastersAggregation.CreateMasterDic();
        await _dtoMasterToSetterModel.SetMasters();
    }

    public async Task LoadTutorialDataJson()
    {
        for (var i = 0; i < _tutorialFiles; i++)
        {
            if (!File.Exists(LocalTutorialDataPath(i)))
            {
                Log.Warning("Tutorial file not found");
                continue;
            }
            _tutorialAggregationModel.Setup(File.ReadAllText(LocalTutorialDataPath(i), Encoding.UTF8));
            await Wait.NextFrame();
        }
    }

    /// <summary>Deletes the downloaded files, so that the next start fetches them again.</summary>
    public void DeleteMasterFile()
    {
        Storage.Folder.Delete(MasterFolder);
        Storage.Folder.Delete(TutorialFolder);
    }

    static bool HasAll(int count, Func<int, string> path) => Enumerable.Range(0, count).All(i => File.Exists(path(i)));
}
