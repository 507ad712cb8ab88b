using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Paying before the server has been asked: the counts are right again once its answer is merged.</summary>
partial class ItemModel
{
    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    /// <summary>What unsent growth took, by item code.</summary>
    readonly Dictionary<string, int> _spent = [];

    /// <summary>Takes the amounts off; more than there is gives a negative count.</summary>
    public void UpdateQuantity(IReadOnlyDictionary<string, int> amounts)
    {
        foreach (var (code, amount) in amounts)
            if (GetItemByCode(code) is { } item)
                SetQuantity(item, item.Quantity - amount);
        _serverChanged.Send();
    }

    /// <summary>As <see cref="UpdateQuantity"/>, but boxes that open by themselves cover what is missing, one each.</summary>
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

    /// <param name="rest">How many are missing, as a negative number.</param>
    /// <returns>What the boxes didn't cover.</returns>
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

    /// <summary>The server has paid.</summary>
    internal void ForgetSpending() => _spent.Clear();

    /// <summary>The server refused, and took nothing.</summary>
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
