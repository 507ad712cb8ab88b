/*
 * Shows a gacha's banner in a recycled list cell, with a frame and a small bounce when it is
 * selected. UpdateItem sets what depends on the gacha, and SetIsSelected sets the frame and the
 * flag that drives the animator, so a reused cell needs both calls.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>A gacha's banner, with the time that is left.</summary>
public sealed class GachaTabItemView : BaseScrollItemView
{
    const string IsOn = "isOn";

    readonly Image _mainImage = new();
    readonly CustomButton _button;
    readonly Sticker _selectedImage = new(
        "gacha chosen",
        static (c, r) => c.DrawPath(Shape.Round(r.Grow(-9), 16), Ink.Line(Palette.Coral, 7)),
        8
    );
    readonly Label _remainDayBadge = Ui.Text(Type.Tag with { Size = 20 }).Sized(124, 30);
    /// <summary>
    /// An unselected cell rests at 92% of its size. On selection it grows to 104% within .15
    /// seconds and settles at 100% after .25.
    /// </summary>
    readonly Animator _animator = new(
        new AnimatorGraph(
            new AnimatorLayer(
                AnimatorGraph.BaseLayer,
                new("Off", new Clip("Off", .01f).Scale("", (0, .92f))),
                new("On", new Clip("On", .25f).Scale("", (0, .92f), (.15f, 1.04f), (.25f, 1)))
            )
            {
                Ways = [new("Off", "On", static a => a.GetBool(IsOn)), new("On", "Off", static a => !a.GetBool(IsOn))],
            }
        )
    );
    CancellationTokenSource? _cancellationTokenSource;

    public GachaTabItemView()
    {
        _mainImage.Place.Stretch();
        _selectedImage.Place.Stretch();
        // The frame covers the whole banner and would otherwise take its taps.
        _selectedImage.TakesHits = false;
        _button = Ui.Touchable(_mainImage);
        _remainDayBadge.Place.Pin(0, 0).At(64, 20);
        this.Put(_animator.Put(_mainImage, _selectedImage.Hidden(), _remainDayBadge.Hidden()).Placed(static p => p.Stretch()))
            .Sized(322, 148);
    }

    public Observable<Unit> OnClickButton => _button.Clicked;

    public void UpdateItem(GachaMaster master, int index)
    {
        UpdateItem(index);
        // A gacha without an end has no badge. The time is worked out here only, so it doesn't
        // count down while the cell is shown.
        _remainDayBadge.Object.Active = master.EndAt is not null;
        if (master.EndAt is { } end)
            _remainDayBadge.Text = RemainTime.MakeRemainDays(end - ServerTime.Now);
        // A cell can be given another gacha while its last banner is still loading, so each load
        // gets the token of a renewed source.
        SetImage(_mainImage, master.BannerAssetName, cancellation: Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    public void SetIsSelected(bool isSelected)
    {
        _selectedImage.Object.Active = isSelected;
        _animator.SetBool(IsOn, isSelected);
    }
}
