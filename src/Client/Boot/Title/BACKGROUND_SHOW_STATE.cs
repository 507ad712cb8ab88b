namespace Tarvo.Model.Title;

/// <summary>The progress of the title's background.</summary>
public enum BACKGROUND_SHOW_STATE
{
    NONE = 0,

    /// <summary>It can be loaded and shown.</summary>
    START = 1,

    /// <summary>It is loaded, and is coming in.</summary>
    END_LOAD = 2,

    /// <summary>It has come in, and the player may begin.</summary>
    FINISH = 3,
}
