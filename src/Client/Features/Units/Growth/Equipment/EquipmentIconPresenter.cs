using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The picture of a unit's own equipment.</summary>
public sealed class EquipmentIconPresenter : BasePresenter
{
    public EquipmentIconPresenter() => View.Object.Add(this);

    public EquipmentIconView View { get; } = new();

    public void Initialize(string assetName) => View.Initialize(assetName);
}
