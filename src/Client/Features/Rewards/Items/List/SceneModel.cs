namespace Tarvo.Model.ItemList;

/// <summary>The selected item on the screen of the player's items, and the opening of boxes.</summary>
public sealed class SceneModel : BaseModel
{
    [Inject]
    readonly RewardModel _rewardModel;

    readonly ReactiveProperty<ItemDTO?> _selectItem = new(null);
    readonly Signal _indexFocusCommand = new();

    public ItemDTO? SelectItem => _selectItem.Value;
    public Observable<ItemDTO?> SelectItemObservable => _selectItem;

    /// <summary>Sent to scroll the list to the selected item.</summary>
    public Signal IndexFocusCommand => _indexFocusCommand;

    public void SetSelectItem(ItemDTO? item) => _selectItem.Value = item;

    public async Task<ItemBoxOpenDTO> OpenBox(string itemBoxCode, int count, string itemBoxRewardCode)
    {
        var result = await new ItemProxy(this).OpenBox(itemBoxCode, count, itemBoxRewardCode);
        _rewardModel.Receive(result);
        return result;
    }
}
