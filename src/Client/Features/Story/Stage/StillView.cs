/*
 * Shows or hides one full-stage image through its group's alpha, starting hidden; SetStill picks
 * the state by whether the name is empty, then loads the image.
 */
namespace Tarvo.View.Scenario;

/// <summary>An illustration of a key moment, over the whole stage.</summary>
public sealed class StillView : BaseView
{
    readonly Image _stillImage = new() { TakesHits = false };
    readonly CanvasGroup _canvasGroup = new() { BlocksHits = false };

    public StillView()
    {
        Place.Stretch();
        this.With(_canvasGroup).Put(_stillImage.With(new AspectRatioForScreenRatio()));
        SetVisible(false);
    }

    public void SetVisible(bool visible) => _canvasGroup.Alpha = visible ? 1 : 0;

    public async Task SetStill(string assetName)
    {
        SetVisible(assetName.Length > 0);
        // Nothing is loaded for an empty name, so the hidden image keeps its last picture.
        if (assetName.Length > 0)
            await SetImage(_stillImage, assetName);
    }
}
