using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>What a button needs to open a small gacha, on the home screen or on an event's map.</summary>
public interface IItemGachaModels
{
    GachaModel GachaModel { get; }
    GachaMasterModel GachaMasterModel { get; }
    ItemGachaDialogModel ItemGachaDialogModel { get; }
}
