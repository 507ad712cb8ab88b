/*
 * Stretches a desk over the whole area, with a picture above it that stays hidden until SetBGImage
 * names one.
 */
namespace Tarvo.View.BattlePass;

public sealed class BGView : BaseView
{
    readonly Image _image = new() { TakesHits = false };

    public BGView()
    {
        Place.Stretch();
        _image.Place.Stretch();
        this.Put(Ui.Desk(), _image.Hidden());
    }

    public void SetBGImage(string topBgName)
    {
        _image.Object.Active = true;
        SetImage(_image, topBgName).Forget();
    }
}
