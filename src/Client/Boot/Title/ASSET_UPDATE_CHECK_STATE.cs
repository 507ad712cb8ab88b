namespace Tarvo.Model.Title;

/// <summary>The progress of the title's check that the assets are up to date.</summary>
public enum ASSET_UPDATE_CHECK_STATE
{
    NONE = 0,
    INITIALIZED = 1,

    /// <summary>The check took too long.</summary>
    CATALOG_UPDATE_FAILED = 2,
    CATALOG_UPDATED = 3,

    /// <summary>The size of the download is known; the player decides.</summary>
    WAIT_PLAYER = 4,
    DOWNLOAD = 5,

    /// <summary>There is nothing more to download, and the login continues.</summary>
    FINISH = 6,
    FAILED = 7,
}
