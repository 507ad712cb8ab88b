using Tarvo.Art;
using Tarvo.Data.Container;

namespace Tarvo.View;

/// <summary>The icon of a unit's equipment, pale until it has been made.</summary>
public sealed class EquipmentIconView : SignIconView
{
    [Inject]
    readonly TemplateColors _templateColors;

    public EquipmentIconView()
        : base(120, 120) { }

    public void Initialize(string assetName) => SetImage(_iconImage, assetName).Forget();

    public void SetLockState(bool isLock) =>
        _iconImage.Color = isLock ? _templateColors.GetColor("Lock").Fade(.5f) : _templateColors.GetColor("White");
}
