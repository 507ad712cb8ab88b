using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>How a battle ended, and what it changed for the player.</summary>
public sealed partial class CoreModel
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestGroupAchievementModel _questGroupAchievementModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly TowerModel _towerModel;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly RewardModel _rewardModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    IReadOnlyList<long> _unitIds = [];

    /// <summary>Sets the units whose stats this quest revises. They are recalculated after the battle.</summary>
    public void SetQuestRevisedStatusesEffectedUnits(IReadOnlyList<long>? unitIds) => _unitIds = unitIds ?? [];

    /// <summary>Ends the battle on the server and applies what the player gained.</summary>
    /// <returns>If it isn't a success, the player has been told why, and nothing has changed.</returns>
    public async Task<ApiAnswer<BattleFinishDTO>> CallFinishBattle()
    {
        var answer = await new BattleProxy(this).Finish();
        if (!answer.IsSuccess)
            return answer;
        var finish = answer.Record;
        var changed = finish.ResponseData;
        if (changed.CollectionBook.Id != 0)
        {
            _collectionBookModel.UpdateData(changed.CollectionBook, false);
            _unitModel.UpdateCollectionBookStatusesForAllUnits();
        }
        _questGroupAchievementModel.UpdateQuestGroupAchievements(changed.QuestGroupAchievements);
        _questModel.UpdateQuests(changed.Quests);
        if (IsAllOutBattle && finish.AllOutBattle.AllOutBattleCode.Length > 0)
            _allOutBattleModel.UpdateAllOutBattle(finish.AllOutBattle);
        if (changed.RewardDTO is not null)
            TakeResults(changed);
        return answer;
    }

    /// <summary>Looks up the master rows of everything that the result shows.</summary>
    public void SetMasterToQuestResult(BattleFinishDTO battleFinish) => SetMasters(battleFinish.ResponseData);

    void SetMasters(BattleFinishDTO.BattleUpdatePlayerDTOs changed)
    {
        _rewardModel.SetMasters(changed.QuestResults.SelectMany(result => result.Drops));
        _rewardModel.SetMasters(changed.PerkPointExchangeResult);
    }

    void TakeResults(BattleFinishDTO.BattleUpdatePlayerDTOs changed)
    {
        SetMasters(changed);
        PlayerData.UpdateData(changed.Player);
        PlayerData.UpdateGem(changed.Gem);
        if (changed.QuestRevisedStatuses.Count > 0)
            _questRevisedStatusModel.UpdateQuestRevisedStatus(changed.QuestRevisedStatuses);
        _itemModel.UpdateItems(changed.Items);
        _towerModel.UpdateTowers(changed.Towers);
        // A response without an emblem leaves it unchanged.
        if (changed.EmblemPoint is { Point: >= 0 } emblem)
            _profileModel.SetEmblem(emblem.Point, emblem.CurrentEmblemCode, emblem.ObtainableEmblemCode);
        _perkGrantModel.UpdatePerkUnitData(changed.PerkPartyUnits);
        _itemModel.GetItemByCode(_itemMasterModel.FreeGemItemMaster?.Code)?.UpdateQuantity(PlayerData.Gem.TotalGem);
        if (changed.Units.Count > 0)
            changed.SetPrevUnitData(_unitModel.UpdateUnitsReturnPrevUnits(changed.Units) ?? []);
        else
            _unitModel.UpdateUnitStatus(_unitIds, null);
        SetQuestRevisedStatusesEffectedUnits(null);
        _sealModel.UpdateSeals(changed.Seals);
    }
}
