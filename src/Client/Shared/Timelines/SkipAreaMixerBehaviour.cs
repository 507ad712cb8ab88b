namespace Tarvo.Core;

/// <summary>Carries out a skip request in the next frame, or drops it if the current time is outside all areas.</summary>
public sealed record SkipAreaMixerBehaviour(IReadOnlyList<(TrackClip Clip, TimelineBehaviour Behaviour)> Inputs) : TimelineBehaviour
{
    const float LeastWeight = .5f;

    public bool IsRequiredSkip { get; set; }

    public override void OnFrame()
    {
        if (!IsRequiredSkip || Director is not { } director)
            return;
        IsRequiredSkip = false;
        if (Inputs.FirstOrDefault(input => input.Clip.WeightAt(director.Elapsed) >= LeastWeight).Behaviour is SkipAreaBehaviour area)
            director.Elapsed = area.DestTime;
    }
}
