namespace Tarvo.View.Title;

/// <summary>Makes its object swing as if it hung from a thread.</summary>
sealed class Sway(float degrees, float beat, float phase) : Component
{
    protected override void OnFrame()
    {
        var turn = degrees * MathF.Sin((float)(Time.UnscaledNow % (beat * 1000)) * MathF.Tau / beat + phase);
        Place.LocalRotation = Place.LocalRotation with { Z = turn };
    }
}
