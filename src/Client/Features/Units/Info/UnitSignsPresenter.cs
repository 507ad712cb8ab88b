namespace Tarvo.Presenter;

/// <summary>The four icons that classify a unit: element, weapon, position in battle, and category.</summary>
public sealed class UnitSignsPresenter : BasePresenter
{
    readonly ElementTypeIconPresenter _elementTypeIcon = new();
    readonly UnitKindIconPresenter _unitKindIcon = new();
    readonly UnitPositionIconPresenter _unitPositionIcon = new();
    readonly UnitCategoryIconPresenter _unitCategoryIcon = new();

    /// <param name="line">An empty row or column for them.</param>
    public UnitSignsPresenter(LineGroup line) =>
        line.Gap(2).Put(_elementTypeIcon, _unitKindIcon, _unitPositionIcon, _unitCategoryIcon).With(this);

    public void SetImages(UnitMaster master)
    {
        _elementTypeIcon.SetImage(master.ElementType);
        _unitKindIcon.SetImage(master.Kind);
        _unitPositionIcon.SetImage(master.PositionType);
        _unitCategoryIcon.SetImage(master.Category);
    }
}
