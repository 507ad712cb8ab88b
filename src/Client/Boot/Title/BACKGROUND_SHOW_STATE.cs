namespace Tarvo.Model.Title;

/// <summary>How far the title's picture has come.</summary>
public enum BACKGROUND_SHOW_STATE
{
    NONE = 0,

    /// <summary>It may appear.</summary>
    START = 1,

    /// <summary>It is there and comes in.</summary>
    END_LOAD = 2,

    /// <summary>It has come in: the player may begin.</summary>
    FINISH = 3,
}
