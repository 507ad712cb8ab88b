/*
 * Builds the cell once, with both marks hidden, and leaves all state to its presenter, which sets
 * the picture, the marks and the badge's type and reports taps from ButtonObservable.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>A background to choose: a small picture of it, with marks for the chosen one and the one in use.</summary>
public sealed class HomeBGItemView : BaseScrollItemView
{
    readonly Image _image = new() { TakesHits = false };
    /// <summary>
    /// The line is 10 wide on an edge grown by 3, so it reaches 8 beyond the frame, just the inset
    /// at the cell's sides.
    /// </summary>
    readonly Sticker _selected = new(
        "home-bg-selected",
        static (c, r) => c.DrawPath(Shape.Round(r.Grow(3), 28), Ink.Line(Palette.Coral, 10)),
        16
    );
    readonly Badge _usedIcon = Ui.Badge("使っている");
    readonly PictureFrame _frame;
    readonly CustomButton _button;

    public HomeBGItemView()
    {
        _image.Place.Stretch();
        _frame = Ui.Window(22, _image);
        _frame.Place.Stretch(8, 14, 8, 14);
        _button = Ui.Touchable(_frame);
        // Must have the same insets as the frame, or the outline would not follow it.
        _selected.Place.Stretch(8, 14, 8, 14);
        _usedIcon.Place.Pin(.5f, 0).At(0, 4);
        this.Put(_frame, _selected.Hidden(), _usedIcon.Hidden()).Sized(320, 208);
        this.Marked(Badge);
    }

    public BadgePresenter Badge { get; } = new();
    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void SetBGThumbnail(string assetName) => SetImage(_image, assetName).Forget();

    public void SetIsSelected(bool isSelected) => _selected.Object.Active = isSelected;

    public void SetIsApplied(bool isApplied) => _usedIcon.Object.Active = isApplied;
}
