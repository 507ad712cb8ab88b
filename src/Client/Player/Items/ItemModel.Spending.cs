using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Deducts costs before the server has confirmed them. The counts are correct again once its response is merged.</summary>
partial class ItemModel
{
    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    /// <summary>The items spent on unsent growth, by item code.</summary>
    readonly Dictionary<string, int> _spent = [];

    /// <summary>Deducts the amounts. Counts can become negative.</summary>
    public void UpdateQuantity(IReadOnlyDictionary<string, int> amounts)
    {
        foreach (var (code, amount) in amounts)
            if (GetItemByCode(code) is { } item)
                SetQuantity(item, item.Quantity - amount);
        _serverChanged.Send();
    }

    /// <summary>Like <see cref="UpdateQuantity"/>, but boxes that open automatically cover missing items, one each.</summary>
    public void UpdateQuantityWithItemBox(IReadOnlyDictionary<string, int> amounts)
    {
        foreach (var (code, amount) in amounts)
            if (GetItemByCode(code) is { } item)
            {
                var rest = item.Quantity - amount;
                SetQuantity(item, rest < 0 ? OpenBoxes(code, rest) : rest);
            }
        _serverChanged.Send();
    }

    /// <param name="rest">The number of missing items, as a negative number.</param>
    /// <returns>The number that the boxes didn't cover, also negative.</returns>
    int OpenBoxes(string code, int rest)
    {
        var boxes = _itemBoxMasterModel.GetItemBoxMastersByRewardItemCode(code) ?? [];
        foreach (var master in boxes.Where(box => box.IsAutoUse).OrderBy(box => box.Priority))
        {
            if (rest == 0)
                break;
            if (GetItemByCode(master.Code) is not { Quantity: > 0 } box)
                continue;
            var left = box.Quantity + rest;
            SetQuantity(box, Math.Max(left, 0));
            UpdateBox(box);
            rest = Math.Min(left, 0);
        }
        return rest;
    }

    void SetQuantity(ItemDTO item, int quantity)
    {
        if (_unitModel.HasUnsentGrowth)
            _spent[item.ItemCode] = _spent.GetValueOrDefault(item.ItemCode) + item.Quantity - quantity;
        item.UpdateQuantity(quantity);
    }

    /// <summary>Called when the server has deducted the costs.</summary>
    internal void ForgetSpending() => _spent.Clear();

    /// <summary>Called when the server has refused, and deducted nothing.</summary>
    internal void TakeBackSpending()
    {
        if (_spent.Count == 0)
            return;
        foreach (var (code, amount) in _spent)
            if (GetItemByCode(code) is { } item)
            {
                item.UpdateQuantity(item.Quantity + amount);
                UpdateBox(item);
            }
        _spent.Clear();
        _serverChanged.Send();
    }
}
