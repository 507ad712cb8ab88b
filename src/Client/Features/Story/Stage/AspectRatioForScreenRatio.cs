namespace Tarvo.View.Scenario;

/// <summary>Lets a picture of 16 to 9 cover a window of any shape without being stretched.</summary>
/// <param name="margin">So much more lies outside on each side.</param>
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
