/*
 * Sums a quest's rewards by item and hands them to the view. SetRewardItems walks the item
 * masters, not the rewards, so icons appear in the order of the masters, and a reward whose item
 * has no master is left out. Experience and currencies are collected on the way and written to the
 * counters at the end.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Adds up a quest's rewards. Experience and the two currencies have their own counters, the rest has icons.</summary>
public sealed class RewardItemDialogPresenter : BaseDialogPresenter<RewardItemDialogView, RewardItemDialogData>
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public RewardItemDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(RewardItemDialogData rewards) => SetRewardItems(rewards.QuestCode);

    void SetRewardItems(string questCode)
    {
        // An item can occur in several reward rows: rows of 30 and 20 for one code become a single
        // 50.
        var amounts = _questMasterModel
            .GetRewardMastersByQuestCode(questCode)
            .GroupBy(static reward => reward.ItemCode)
            .ToDictionary(static rewards => rewards.Key, static rewards => rewards.Sum(static reward => reward.ItemAmount));
        var (exp, money, prism) = (0, 0, 0);
        foreach (var item in _itemMasterModel.ItemMasters)
        {
            // The two currencies have their counters even if the quest grants none of them.
            var isCoin = item.Kind is ItemMaster.ITEM_KIND.UnitReinforceCurrency or ItemMaster.ITEM_KIND.SealReinforceCurrency;
            // When the code is missing, TryGetValue sets amount to 0. A currency goes on with that
            // 0, so its image is still loaded and its counter reads "+0".
            if (!amounts.TryGetValue(item.Code, out var amount) && !isCoin)
                continue;
            switch (item.Kind)
            {
                // These cases assign and don't add, so each relies on a single item master of its
                // kind.
                case ItemMaster.ITEM_KIND.PlayerExp:
                    exp = amount;
                    break;
                case ItemMaster.ITEM_KIND.UnitReinforceCurrency:
                    money = amount;
                    _view.SetImage(_view.Money, item.AssetName).Forget();
                    break;
                case ItemMaster.ITEM_KIND.SealReinforceCurrency:
                    prism = amount;
                    _view.SetImage(_view.Prism, item.AssetName).Forget();
                    break;
                default:
                    _view.CreateItemIcon().Initialize(item.AssetName, amount, raycastTarget: false);
                    break;
            }
        }
        _view.SetContent(exp, money, prism);
    }
}
