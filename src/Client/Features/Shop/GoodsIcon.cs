using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shop;

/// <summary>A square icon for what an item stands for: a seal, a unit, or the item itself.</summary>
public sealed class GoodsIcon : BasePresenter
{
    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly UnitIconPresenter _unit = new();

    /// <param name="takesTaps">False on a card that is a button itself.</param>
    public GoodsIcon(float size, bool takesTaps)
    {
        this.With(new CanvasGroup { BlocksHits = takesTaps })
            .Put(Item.Sized(size, size), Seal.Shown(SealIconView.Size, size).Hidden(), _unit.ShownAt(size).Hidden())
            .Sized(size, size);
    }

    public ItemIconPresenter Item { get; } = new();
    public SealIconPresenter Seal { get; } = new();

    /// <param name="amount">The number on an item; 0 for none.</param>
    /// <param name="assetName">A picture to show instead of the item's own.</param>
    public void Show(ItemMaster master, int amount = 0, string assetName = "")
    {
        var seal = master.IsSeal ? _sealMasterModel.GetSealMaster(master.KindCode) : null;
        var unit = master.IsUnit && assetName.Length == 0 ? _unitMasterModel.GetUnitMaster(master.KindCode) : null;
        (Seal.Object.Active, _unit.Object.Active, Item.Object.Active) = (seal is not null, unit is not null, seal is null && unit is null);
        if (seal is not null)
        {
            Seal.Initialize();
            Seal.SetData(seal, isUnknown: false);
        }
        else if (unit is not null)
            _unit.SetIconWithMaster(unit);
        else if (assetName.Length > 0)
            Item.Initialize(master, assetName, amount, true);
        else
            Item.Initialize(_purse.RecordOf(master), amount, true);
    }
}
