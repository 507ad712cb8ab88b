namespace Tarvo.Model.Title;

/// <summary>How far the title has made sure that the assets are the current ones.</summary>
public enum ASSET_UPDATE_CHECK_STATE
{
    NONE = 0,
    INITIALIZED = 1,

    /// <summary>It took too long.</summary>
    CATALOG_UPDATE_FAILED = 2,
    CATALOG_UPDATED = 3,

    /// <summary>The size of the download is known; the player decides.</summary>
    WAIT_PLAYER = 4,
    DOWNLOAD = 5,

    /// <summary>Nothing more to download: the login goes on.</summary>
    FINISH = 6,
    FAILED = 7,
}
