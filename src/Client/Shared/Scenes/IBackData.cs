namespace Tarvo.Shared;

/// <summary>
/// Saves and restores a screen's state for the way back. Created once, with its models injected. Often it is the screen's own model.
/// </summary>
public interface IBackData
{
    /// <summary>Called when the player leaves the screen.</summary>
    PrevSceneRequiredData Record();

    /// <summary>Restores the state before the screen is created again. Returns false if the screen is no longer available.</summary>
    bool Restore(PrevSceneRequiredData data);
}
