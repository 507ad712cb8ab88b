namespace Tarvo.View.TipsList;

/// <summary>The background of the tips: the desk, or a picture.</summary>
public sealed class BGView : BaseView
{
    readonly Image _bgImage = new() { TakesHits = false, Enabled = false };

    public BGView()
    {
        Place.Stretch();
        _bgImage.Place.Stretch();
        this.Put(Ui.Desk(), _bgImage);
    }

    public void Initialize(string assetName)
    {
        _bgImage.Enabled = true;
        SetImage(_bgImage, assetName).Forget();
    }
}
