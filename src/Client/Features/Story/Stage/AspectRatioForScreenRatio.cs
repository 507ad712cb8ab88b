namespace Tarvo.View.Scenario;

/// <summary>Makes a 16:9 picture cover a window of any shape without distortion.</summary>
/// <param name="margin">How far the picture reaches beyond each edge.</param>
public sealed class AspectRatioForScreenRatio(float margin = 0) : Component
{
    readonly FitAspect _aspectRatioFitter = new() { Ratio = 16f / 9 };

    static float ScreenRatio => Stage.Current.Screen.Width / Stage.Current.Screen.Height;

    protected override void OnCreated()
    {
        Object.Add(_aspectRatioFitter);
        Cover();
    }

    protected override void OnFrame()
    {
        if (_aspectRatioFitter.HeightControls != ScreenRatio < _aspectRatioFitter.Ratio)
            Cover();
    }

    void Cover()
    {
        Place.Stretch(-margin, -margin, -margin, -margin);
        _aspectRatioFitter.HeightControls = ScreenRatio < _aspectRatioFitter.Ratio;
    }
}
