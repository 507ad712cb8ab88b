using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The current prices of quests. Don't keep a price, since the player's stamina and choice of the quest buff can change.</summary>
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

    /// <summary>Whether the quest buff is available for this quest.</summary>
    public bool AllowsBuff(QuestMaster? quest) =>
        quest is { EnemyGroupCodes.Count: > 0 }
        && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode) is { } category
        && _applicationConfigModel.Config.QuestBuffEnableCategoryCodes.Contains(category.Code)
        && _applicationConfigModel.Config.QuestBuffEnableQuestType.Contains(quest.QuestType.ToString().ToLowerInvariant());

    /// <summary>Whether the quest buff is available and the player has chosen it.</summary>
    public bool UsesBuff(QuestMaster? quest) => _autoBattleSettingSaveModel.IsUseQuestBuff && AllowsBuff(quest);
}
