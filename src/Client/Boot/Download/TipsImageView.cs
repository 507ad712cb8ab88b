namespace Tarvo.View.Download;

/// <summary>A picture with something to know, stuck onto the night.</summary>
public sealed class TipsImageView : BaseView
{
    readonly Image _image = new() { TakesHits = false };

    public TipsImageView()
    {
        Place.Stretch();
        _image.Place.Stretch();
        var frame = Ui.Window(32, _image);
        frame.Place.Stretch();
        this.Put(frame);
    }

    public void Initialize(Sprite sprite) => _image.Sprite = sprite;
}
