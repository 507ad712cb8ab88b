using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A slot of a journey's party, with the three things about its unit that conditions ask for.</summary>
public sealed class JourneyUnitIconView : BaseView
{
    const float Size = 168;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Sticker _card = new("journey-slot", static (_, _) => { }) { TakesHits = true };
    readonly CustomButton _button;
    readonly Image _iconImage = new() { TakesHits = false };
    readonly Image _attributeImage = new() { TakesHits = false };
    readonly UnitCategoryIconView _categoryIcon = new();
    readonly UnitKindIconView _kindIcon = new();
    readonly Sticker _unusedIconObj = Ui.Glyph(Sign.Plus, 56, Palette.Haze);
    readonly SceneObject _iconParentObj;
    string _currentAssetName = "";

    public JourneyUnitIconView()
    {
        _button = Ui.Touchable(_card);
        _iconParentObj = Ui.Layer(
            "Unit",
            _iconImage.Spot(10, 10, Size - 20, Size - 20),
            _attributeImage.Spot(8, Size - 44, 48, 48),
            _categoryIcon.Spot(60, Size - 44, 48, 48),
            _kindIcon.Spot(112, Size - 44, 48, 48)
        );
        this.Sized(Size, Size).Put(_card.Placed(static p => p.Stretch()).Put(_unusedIconObj, _iconParentObj));
    }

    public Observable<Unit> OnClickObservable => _button.Clicked;

    public void SetSelected(bool isSelected)
    {
        _card.Show(("journey-slot", isSelected), (c, r) => c.Card(r, isSelected));
        this.ScaleTo(isSelected ? 1.08f : 1, .12f).Unscaled();
    }

    public void SetData(UnitDTO? unit)
    {
        (_unusedIconObj.Object.Active, _iconParentObj.Active) = (unit is null, unit is not null);
        var assetName = unit?.UnitMaster.IconName ?? "";
        if (assetName == _currentAssetName)
            return;
        _iconImage.Sprite = null;
        ReleaseAsset(_currentAssetName);
        _currentAssetName = assetName;
        if (unit?.UnitMaster is not { } master)
            return;
        SetImage(_iconImage, assetName).Forget();
        _attributeImage.Sprite = _unitShareAssets.GetAttributeIcon(master.ElementType);
        _categoryIcon.SetImage(master.Category);
        _kindIcon.SetImage(master.Kind);
    }
}
