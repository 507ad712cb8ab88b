using Tarvo.Core;

namespace Tarvo.Model.Download;

/// <summary>Plans what this device still lacks, and downloads it.</summary>
public sealed partial class SceneModel : BaseModel
{
    public const string MASTER_KEY = "master";
    public const string TUTORIAL_KEY = "tutorial";

    public sealed class DownloadSize
    {
        public long totalBytes { get; set; }
        public long downloadedBytes { get; set; }
    }

    /// <summary>An entry in the plan: the bundles of a label, or a kind of files.</summary>
    public sealed class DownloadInfo
    {
        /// <summary>Bundles that are missing, in the label's order.</summary>
        public List<string> keys { get; } = [];

        /// <summary>For files that are counted together.</summary>
        public DownloadSize labelDownloadSize { get; init; } = new();
        public Dictionary<string, DownloadSize> downloadSizeDic { get; } = [];

        public long TotalBytes => labelDownloadSize.totalBytes + downloadSizeDic.Values.Sum(size => size.totalBytes);
        public long TotalDownloadedSize => labelDownloadSize.downloadedBytes + downloadSizeDic.Values.Sum(size => size.downloadedBytes);
    }

    [Inject]
    readonly SystemModel _systemModel;

    readonly Dictionary<string, DownloadInfo> _downloadedInfos = [];
    readonly ReactiveProperty<long> _currentDownloadedSize = new();
    readonly ReactiveProperty<DOWNLOAD_STATE> _downloadState = new();
    readonly Signal<Sprite> _pageCountCommand = new();
    readonly IReadOnlyList<Func<Sprite>> _tipsTexes = View.Download.TipsPictures.Painters;
    int _pageCount;

    public IReadOnlyDictionary<string, DownloadInfo> DownloadedInfos => _downloadedInfos;

    /// <summary>The bytes downloaded in this run.</summary>
    public Observable<long> CurrentDownloadSizeObservable => _currentDownloadedSize;
    public Observable<DOWNLOAD_STATE> DownloadStateObservable => _downloadState;

    public DOWNLOAD_STATE DownloadState
    {
        get => _downloadState.Value;
        set => _downloadState.Value = value;
    }

    /// <summary>Plans the bundles of the labels and the master files. A bundle that several labels need belongs to the first of them.</summary>
    /// <exception cref="ConnectionErrorException">The server couldn't report the sizes.</exception>
    public async Task CalcAllDownloadSize(IReadOnlyList<string> labels)
    {
        _downloadedInfos.Clear();
        var planned = AddressableUtility
            .GetKeysWithoutDuplicate(AddressableUtility.GetAssetLocations(AssetLabels.Default))
            .ToHashSet(StringComparer.Ordinal);
        foreach (var label in labels)
        {
            var info = _downloadedInfos[label] = new DownloadInfo();
            var locations = AddressableUtility.GetAssetLocations(label);
            foreach (var bundle in AddressableUtility.GetLocationsWithoutDuplicate(locations, planned))
            {
                if (AddressableUtility.GetDownloadSize([bundle]) is not (> 0 and var size))
                    continue;
                info.keys.Add(bundle.PrimaryKey);
                info.downloadSizeDic[bundle.PrimaryKey] = new DownloadSize { totalBytes = size };
            }
            planned.UnionWith(info.keys);
        }
        _downloadedInfos[MASTER_KEY] = Whole(await _systemModel.GetMasterDownloadSize());
    }

    /// <summary>Plans the same, and the tutorial's files.</summary>
    /// <inheritdoc cref="CalcAllDownloadSize"/>
    public async Task CalcTutorialDownloadSize(IReadOnlyList<string> labels)
    {
        await CalcAllDownloadSize(labels);
        _downloadedInfos[TUTORIAL_KEY] = Whole(await _systemModel.GetTutorialDownloadSize());
    }

    static DownloadInfo Whole(long bytes) => new() { labelDownloadSize = new DownloadSize { totalBytes = bytes } };

    // --- pictures to look at meanwhile

    /// <summary>Sends the picture to which the player has turned.</summary>
    public Observable<Sprite> PageCountCommand => _pageCountCommand;

    /// <summary>Painted on each request and not kept, since the model outlives the screen.</summary>
    public Sprite CurrentTips => _tipsTexes[_pageCount]();

    public void IncrementPageCount() => Turn(1);

    public void DecrementPageCount() => Turn(-1);

    void Turn(int by)
    {
        var count = _tipsTexes.Count;
        _pageCount = (_pageCount + by + count) % count;
        _pageCountCommand.Send(CurrentTips);
    }
}
