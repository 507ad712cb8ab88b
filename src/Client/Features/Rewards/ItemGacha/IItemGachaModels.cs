using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The models that a button needs to open an item gacha, on the home screen or on an event's map.</summary>
public interface IItemGachaModels
{
    GachaModel GachaModel { get; }
    GachaMasterModel GachaMasterModel { get; }
    ItemGachaDialogModel ItemGachaDialogModel { get; }
}
