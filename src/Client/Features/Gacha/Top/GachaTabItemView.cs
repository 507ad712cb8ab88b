using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

/// <summary>A gacha's banner, with the time that is left.</summary>
public sealed class GachaTabItemView : BaseScrollItemView
{
    readonly Image _mainImage = new();
    readonly CustomButton _button;
    readonly Sticker _selectedImage = new(
        "gacha chosen",
        static (c, r) => c.DrawPath(Shape.Round(r.Grow(-9), 16), Ink.Line(Palette.Coral, 7)),
        8
    );
    readonly Badge _remainDayBadge = Ui.Badge();
    CancellationTokenSource? _cancellationTokenSource;

    public GachaTabItemView()
    {
        _mainImage.Place.Stretch();
        _selectedImage.Place.Stretch();
        _selectedImage.TakesHits = false;
        _button = Ui.Touchable(_mainImage);
        _remainDayBadge.Place.Pin(0, 0).At(12, 12);
        this.Put(_mainImage, _selectedImage.Hidden(), _remainDayBadge.Hidden()).Sized(322, 148);
    }

    public Observable<Unit> OnClickButton => _button.Clicked;

    public void UpdateItem(GachaMaster master, int index)
    {
        UpdateItem(index);
        _remainDayBadge.Object.Active = master.EndAt is not null;
        if (master.EndAt is { } end)
            _remainDayBadge.Text = RemainTime.MakeRemainDays(end - ServerTime.Now);
        SetImage(_mainImage, master.BannerAssetName, cancellation: Tasks.Renew(ref _cancellationTokenSource, Gone).Token).Forget();
    }

    public void SetIsSelected(bool isSelected) => _selectedImage.Object.Active = isSelected;
}
