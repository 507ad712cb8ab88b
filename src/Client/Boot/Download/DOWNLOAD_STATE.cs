namespace Tarvo.Model.Download;

public enum DOWNLOAD_STATE
{
    NONE = 0,
    START = 1,
    FAILED = 2,

    /// <summary>All files are downloaded, and the first screens' assets are being loaded.</summary>
    START_CACHE = 3,
    FINISH = 4,
}
