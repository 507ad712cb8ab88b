/*
 * Stretches one picture and its window frame over the available space; the picture itself takes no
 * hits, and Initialize sets its sprite.
 */
namespace Tarvo.View.Download;

/// <summary>A framed picture with a tip.</summary>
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
