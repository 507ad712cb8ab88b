using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The models that the limited-time buttons of the home screen use.</summary>
public sealed class HomeButtonModels : IHomeButtonModels, IItemGachaModels
{
    [Inject]
    public GachaModel GachaModel { get; private set; }

    [Inject]
    public GachaMasterModel GachaMasterModel { get; private set; }

    [Inject]
    public ItemGachaDialogModel ItemGachaDialogModel { get; private set; }
}
