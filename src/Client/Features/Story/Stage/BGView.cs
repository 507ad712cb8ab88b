namespace Tarvo.View.Scenario;

/// <summary>The story's background. It is a little larger than the screen, so that it can shake.</summary>
public sealed class BGView : BaseView
{
    const float Margin = 48;
    const float _shakeStrength = 28;
    const float _shakeVibratoPerSecond = 10;

    readonly Image _image = new() { TakesHits = false, Enabled = false };
    Tween? _shakeTween;

    public BGView()
    {
        Place.Stretch();
        this.Put(_image.With(new AspectRatioForScreenRatio(Margin)));
    }

    /// <summary>An empty name keeps the current picture.</summary>
    public async Task SetBG(string assetName)
    {
        if (assetName.Length == 0)
            return;
        await SetImage(_image, assetName, isDefault: true);
        _image.Enabled = true;
    }

    public void Shake(float seconds) => _shakeTween = StoryEffects.Shake(this, seconds, _shakeStrength, _shakeVibratoPerSecond);

    /// <summary>Ends the shaking, so that the player can look at the picture without texts.</summary>
    public void OnIsUiOnChanged()
    {
        _shakeTween?.Complete();
        _shakeTween = null;
    }
}
