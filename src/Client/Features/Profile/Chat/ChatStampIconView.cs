/*
 * Draws a stamp as a square button with a badge for new ones in its corner.
 */
using System.Numerics;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class ChatStampIconView : BaseView
{
    /// <summary>
    /// ChatStampsView also calculates its grid and row from this size.
    /// </summary>
    public const float Size = 176;

    readonly Image _icon = new();
    readonly Badge _newObject = Ui.Badge("NEW");
    readonly CustomButton _button;

    public ChatStampIconView()
    {
        _icon.Place.Stretch(6, 6, 6, 6);
        this.Sized(Size, Size).Put(_icon);
        _icon.Badged(_newObject);
        _newObject.Place.Pin(0, 1).At(0, 0).LocalScale = new Vector3(.84f);
        _button = Ui.Touchable(_icon);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void SetNew(bool active) => _newObject.Object.Active = active;

    public void SetIcon(string assetName)
    {
        // The name is empty for a stamp without master data, and then there is nothing to load.
        if (assetName.Length > 0)
            SetImage(_icon, assetName).Forget();
    }
}
