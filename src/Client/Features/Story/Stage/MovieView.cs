namespace Tarvo.View.Scenario;

/// <summary>A film over the whole stage, which stays visible until the first frame is there.</summary>
public sealed class MovieView : BaseView
{
    readonly RawImage _movieImage = new() { TakesHits = false };
    readonly CanvasGroup _canvasGroup = new() { BlocksHits = false };
    readonly VideoPlayer _videoPlayer = new();
    int _turn;

    public MovieView()
    {
        Place.Stretch();
        this.With(_canvasGroup).With(_videoPlayer).Put(_movieImage.With(new AspectRatioForScreenRatio()));
        SetVisible(false);
    }

    protected override void OnCreated() => _videoPlayer.Ended.Subscribe(_ => SetVisible(false)).AddTo(this);

    /// <summary>A hidden film plays on, so that its sound isn't cut off.</summary>
    public void SetVisible(bool visible) => (_canvasGroup.Alpha, _videoPlayer.Target) = visible ? (1, _movieImage) : (0, null);

    public async Task SetMovie(string assetName)
    {
        var turn = ++_turn;
        SetVisible(false);
        if (assetName.Length == 0 || await LoadMovieAsset(assetName) is not { } clip || turn != _turn || IsGone)
            return;
        _videoPlayer.Clip = clip;
        _videoPlayer.Play();
        SetVisible(true);
    }
}
