namespace Tarvo.Shared;

/// <summary>Advances the server time between responses, in steps of half a second.</summary>
public sealed class ServerTimeBehaviour : Component
{
    float _deltaTimeSeconds;

    protected override void OnFrame()
    {
        _deltaTimeSeconds += Time.UnscaledDelta;
        if (_deltaTimeSeconds < .5f)
            return;
        ServerTime.AddSeconds(_deltaTimeSeconds);
        _deltaTimeSeconds = 0;
    }
}
