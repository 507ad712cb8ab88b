namespace Tarvo.Model;

/// <summary>The commands to one figure of a talk, and its state.</summary>
public sealed class TutorialSDModel
{
    /// <summary>A figure's animation at the start of a scene.</summary>
    public enum SDAnimationKind
    {
        IDLE = 1,

        [EnumObjectValue("MOTION", "SlideIn_L")]
        SLIDE_IN_L = 2,

        [EnumObjectValue("MOTION", "SlideIn_R")]
        SLIDE_IN_R = 4,
        SLIDE_IN = SLIDE_IN_L | SLIDE_IN_R,
        APPEARANCE = 8,
        EXIT = 16,
    }

    public Signal<(string Name, bool Loop, bool EndAction)> SDMotionCommand { get; } = new();

    /// <summary>Sends the figure that was put into the slot, or null when it was removed.</summary>
    public Signal<SceneObject?> SDObjectCommand { get; } = new();

    public string CurrentSDAssetName { get; private set; } = "";
    public bool IsMotionPlaying { get; private set; }

    public void SetSD(SceneObject? sdObject)
    {
        CurrentSDAssetName = sdObject?.Name ?? "";
        SDObjectCommand.Send(sdObject);
    }

    /// <param name="endAction">Whether the figure returns to its idle motion afterwards.</param>
    public void SetMotion(string? motionName, bool loop, bool endAction)
    {
        if (!string.IsNullOrEmpty(motionName))
            SDMotionCommand.Send((motionName, loop, endAction));
    }

    public void UpdateIsMotionPlaying(bool isOn) => IsMotionPlaying = isOn;
}
