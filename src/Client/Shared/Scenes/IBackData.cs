namespace Tarvo.Shared;

/// <summary>
/// Remembers a screen for the way back. Named with the screen; made once, with its models injected. Often it is the screen's own model.
/// </summary>
public interface IBackData
{
    /// <summary>The screen is being left.</summary>
    PrevSceneRequiredData Record();

    /// <summary>Puts the values back before the screen is made again; false when it can't be shown any more, as its time is over.</summary>
    bool Restore(PrevSceneRequiredData data);
}
