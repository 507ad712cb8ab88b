/*
 * Draws a button with a lock sign on it, and sorts its taps into two streams by the button's
 * Disable flag. SetUp sets that flag, so it also decides where later taps go.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A row with a single button. A locked one looks locked, but still reports taps.</summary>
public sealed class OneActionButtonContentView : BaseView
{
    public const float Width = 640;

    readonly CustomButton _button = Ui.Quiet("", size: 30);
    readonly Sticker _lockImage = Ui.Glyph(Sign.Lock, 30, Palette.Plum);

    public OneActionButtonContentView()
    {
        _button.Place.Stretch();
        _lockImage.Place.Pin(0, .5f).At(32, 0);
        this.Put(_button, _lockImage).Sized(Width, 76);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked.Where(_ => !_button.Disable);
    public Observable<Unit> NotInteractableButtonObservable => _button.Clicked.Where(_ => _button.Disable);

    /// <summary>
    /// One value drives both the lock sign and Disable, so what the row looks like and which stream
    /// it reports to can't drift apart.
    /// </summary>
    public void SetUp(string label, bool isLock) => _button.Say(label).Disable = _lockImage.Object.Active = isLock;
}
