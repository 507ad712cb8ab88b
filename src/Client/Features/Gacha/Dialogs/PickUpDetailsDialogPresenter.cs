using Tarvo.Model.Master;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Lists the units and seals that are easier to draw now.</summary>
public sealed class PickUpDetailsDialogPresenter : BaseDialogPresenter<PickUpDetailsDialogView, PickUpDetailsDialogData>
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public PickUpDetailsDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(PickUpDetailsDialogData data) => ShowPickUpDetails();

    void ShowPickUpDetails()
    {
        var entries = Entries(_data.GachaItemRewardMasters);
        _view.CreatePickUpDetailCells(entries.Count);
        _view.UpdateItems(entries);
    }

    /// <summary>Makes one entry of rewards that come together, and lists equal entries only once.</summary>
    List<IReadOnlyList<ItemMaster>> Entries(IReadOnlyList<GachaItemRewardMaster> rewards)
    {
        var entries = new List<IReadOnlyList<ItemMaster>>();
        foreach (var group in rewards.GroupBy(static reward => reward.GachaItemCode))
        {
            ItemMaster[] items = [.. group.Select(reward => _itemMasterModel.GetMasterByCode(reward.ItemCode)).OfType<ItemMaster>()];
            if (!entries.Exists(known => Sorted(known).SequenceEqual(Sorted(items))))
                entries.Add(items);
        }
        return entries;
    }

    static IEnumerable<string> Sorted(IEnumerable<ItemMaster> items) =>
        items.Select(static item => item.Code).Order(StringComparer.Ordinal);
}
