namespace Tarvo.Core;

/// <summary>Carries out a wish to skip in the next frame, or forgets it when the time is in none of the areas.</summary>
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
