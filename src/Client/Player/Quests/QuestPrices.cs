using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>What quests cost now. Stamina and the choice of the quest buff change, so a price is asked for anew each time.</summary>
public sealed class QuestPrices
{
    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly AutoBattleSettingSaveModel _autoBattleSettingSaveModel;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    public QuestPrice Of(QuestMaster? quest)
    {
        if (
            quest is null
            || _questMasterModel.GetRequiredMasterByQuestCode(quest.Code) is not { } required
            || _itemMasterModel.GetMasterByCode(required.ItemCode) is not { } item
        )
            return new(null, 0, 0, 0);
        var price = new QuestPrice(item, _purse.GetInventoryItemAmount(item), required.ItemAmount, 0);
        return price.IsStamina && UsesBuff(quest)
            ? price with
            {
                BuffAmount = price.Amount * (_applicationConfigModel.Config.QuestBuffUseStamina - 1),
            }
            : price;
    }

    /// <summary>The quest buff can be had for this quest.</summary>
    public bool AllowsBuff(QuestMaster? quest) =>
        quest is { EnemyGroupCodes.Count: > 0 }
        && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode) is { } category
        && _applicationConfigModel.Config.QuestBuffEnableCategoryCodes.Contains(category.Code)
        && _applicationConfigModel.Config.QuestBuffEnableQuestType.Contains(quest.QuestType.ToString().ToLowerInvariant());

    /// <summary>The player wants it as well.</summary>
    public bool UsesBuff(QuestMaster? quest) => _autoBattleSettingSaveModel.IsUseQuestBuff && AllowsBuff(quest);
}
