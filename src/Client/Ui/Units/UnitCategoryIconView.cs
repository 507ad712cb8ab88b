using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The icon of a unit's category, with its name beside it.</summary>
public sealed class UnitCategoryIconView : SignIconView
{
    [Inject]
    readonly UnitShareAssets _shareAssets;

    readonly Label _categoryLabel = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);

    public UnitCategoryIconView()
    {
        _categoryLabel.Place.Pin(1, .5f).At(8, 0).Sized(160, Size);
        _categoryLabel.Place.Pivot = new(0, .5f);
        this.Put(_categoryLabel);
    }

    /// <summary>The name beside the icon, for callers that have room for it.</summary>
    public string CategoryText
    {
        get => _categoryLabel.Text;
        set => _categoryLabel.Text = value;
    }

    public void SetImage(UnitEnum.CATEGORY category) =>
        _iconImage.Sprite = _shareAssets.GetCategoryIcon(category.GetValue<int>("ASSET_INDEX"));
}
