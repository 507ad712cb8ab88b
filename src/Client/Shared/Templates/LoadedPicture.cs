using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>A picture as an object of its own, for callers that load an object rather than an image.</summary>
sealed class LoadedPicture : BaseView
{
    readonly Image _image = new() { TakesHits = false };
    readonly string _address;

    public LoadedPicture(string address, float width, float height)
    {
        _address = address;
        Place.Sized(width, height);
        _image.Place.Stretch();
        this.Put(_image.Named("Image"));
    }

    protected override void OnCreated()
    {
        _initializeState.Value = InitializeState.Start;
        Load().Forget();
    }

    async Task Load()
    {
        await SetImage(_image, _address);
        _initializeState.Value = InitializeState.Finish;
    }
}
