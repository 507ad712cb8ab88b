namespace Tarvo.Model;

/// <summary>What a talk asks of one of its figures.</summary>
public sealed class TutorialSDModel
{
    /// <summary>What a figure does when a scene begins.</summary>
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

    /// <summary>The figure that was just put into the slot; null when it was taken away.</summary>
    public Signal<SceneObject?> SDObjectCommand { get; } = new();

    public string CurrentSDAssetName { get; private set; } = "";
    public bool IsMotionPlaying { get; private set; }

    public void SetSD(SceneObject? sdObject)
    {
        CurrentSDAssetName = sdObject?.Name ?? "";
        SDObjectCommand.Send(sdObject);
    }

    /// <param name="endAction">The figure waits again when the motion is over.</param>
    public void SetMotion(string? motionName, bool loop, bool endAction)
    {
        if (!string.IsNullOrEmpty(motionName))
            SDMotionCommand.Send((motionName, loop, endAction));
    }

    public void UpdateIsMotionPlaying(bool isOn) => IsMotionPlaying = isOn;
}
