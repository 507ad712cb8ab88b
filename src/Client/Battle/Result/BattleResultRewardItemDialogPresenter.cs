/*
 * Builds the reward list of a finished battle and runs its dialog from opening to answer.
 * Initialize collects the item kinds that campaigns raise, adds the cells in their display order
 * and starts Present, which opens the view, shows the effect dialog over it and then permits
 * closing. Close is reached from the button, from the view's close request or from an auto battle,
 * and two flags decide whether it may go ahead.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Lists all rewards of the battle: for a first clear, for missions, drops, and exchanged items.</summary>
public sealed class BattleResultRewardItemDialogPresenter
    : BaseDialogPresenter<BattleResultRewardItemDialogView, BattleResultRewardItemDialogData>,
        IBattleResultPage
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BattleResultRewardItemDialogPresenter>("BattleResultRewards");

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly CampaignDefineModel _campaignDefineModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    /// <summary>
    /// Item kinds, as numbers of ItemMaster.ITEM_KIND, that an open campaign raises for this quest.
    /// It has to be filled before the cells are added, because Initialize checks each reward
    /// against it just once.
    /// </summary>
    readonly HashSet<int> _campaignTargetItemKindSet = [];
    /// <summary>
    /// Set when Present leaves its try block, even through an exception, so that a failed
    /// presentation doesn't lock the dialog. Until then Close does nothing.
    /// </summary>
    bool _isPresented;
    /// <summary>
    /// Set by the first Close that goes ahead, so that a second tap during the wait in AllShowItem
    /// doesn't answer twice.
    /// </summary>
    bool _isClosing;

    public BattleResultRewardItemDialogPresenter()
    {
        _view.CloseRequested = () => Close().Forget();
        _view.onClick_CloseButton.Subscribe(_ => Close().Forget());
    }

    protected override void Initialize(BattleResultRewardItemDialogData data)
    {
        var changed = data.ResponseData;
        var quest = changed.Quests.FirstOrDefault();
        SetUpCampaignTargetItemKindSet(_questMasterModel.GetQuestMaster(quest?.QuestCode));
        var drops = changed.QuestResults.FirstOrDefault()?.Drops ?? [];
        // Drops of kind MissionReward pass neither filter, because MissionClearItemList supplies
        // the mission rewards from master data.
        IEnumerable<RewardItem2DTO> all =
        [
            .. drops.Where(static drop => drop.Kind == RewardItem2DTO.DropKind.FirstReward),
            .. MissionClearItemList(quest),
            .. drops.Where(static drop => drop.Kind is not (RewardItem2DTO.DropKind.FirstReward or RewardItem2DTO.DropKind.MissionReward)),
            .. changed.PerkPointExchangeResult,
        ];
        foreach (var reward in all)
            _view
                .AddItem(NameOf(reward.MainIcon))
                .Initialize(reward, CheckCampaignTargetItemKind(reward.MainIcon), _campaignDefineModel.CampaignTargetItemNumTextColor);
        Present(changed).Forget();
    }

    /// <summary>
    /// The first master that is present gives the name. With none, the cell gets an empty name.
    /// </summary>
    static string NameOf(RewardItemPartDTO reward) => reward.SealMaster?.Name ?? reward.UnitMaster?.Name ?? reward.ItemMaster?.Name ?? "";

    /// <summary>Presents new units, seals and titles on top of the list, while its cells appear.</summary>
    async Task Present(BattleFinishDTO.BattleUpdatePlayerDTOs changed)
    {
        try
        {
            await _view.ShowDialog();
            // The question whether to stop the auto battle stops the clock, so anything opened over it could never end.
            while (Time.Scale == 0 && _dialogManager.AllDisplayDialogs is [.., var top] && top != Object)
                await Wait.NextFrame(Gone);
            _rewardEffectCallDialogModel.SetRewardData(changed, kind: RewardEffectCallDialogModel.Kind.Battle);
            _view.IsCovered = true;
            var (presentation, _) = await _dialogManager.Show(_rewardEffectCallDialogModel);
            _dialogManager.Hide(presentation);
        }
        finally
        {
            (_view.IsCovered, _isPresented) = (false, true);
        }
        // This has to follow the finally block: Close returns at once while _isPresented is false,
        // and the dialog would then wait for a tap.
        if (_autoBattleModel.IsAutoBattle)
            await Close();
    }

    async Task Close()
    {
        if (_isClosing || !_isPresented)
            return;
        _isClosing = true;
        // If cells are still hidden, this reveals them and takes 100 + 1000 ms, so that the player
        // sees them before the answer is given. If all are visible, it returns at once.
        await _view.AllShowItem();
        Answer(ButtonMode.BUNDLE_DENY);
    }

    /// <summary>Returns the rewards of the missions completed for the first time.</summary>
    IEnumerable<RewardItem2DTO> MissionClearItemList(QuestDTO? quest)
    {
        // Only codes that are new since the state before the update count: with A and B before,
        // and A, B and C now, C remains. A quest without an earlier state counts all its completed
        // missions as new.
        var before = _questModel.GetBeforeUpdateQuestByCode(quest?.QuestCode ?? "")?.CompleteMissionCodes ?? [];
        var codes = (quest?.CompleteMissionCodes ?? []).Except(before).ToHashSet();
        // A null quest leaves codes empty, so the first condition returns before quest! is read.
        if (codes.Count == 0 || _questMasterModel.GetQuestMaster(quest!.QuestCode) is not { MissionGroupCode.Length: > 0 } master)
            return [];
        // The missions are numbered before they are filtered, so Index is the place within the
        // whole group: if only the third mission is new, its reward gets 2. Missions without an
        // item code yield no reward.
        return (_questMasterModel.GetMissionMastersByGroupCode(master.MissionGroupCode) ?? [])
            .Index()
            .Where(mission => codes.Contains(mission.Item.Code) && mission.Item.ItemCode.Length > 0)
            .Select(mission => new RewardItem2DTO(
                new RewardItemPartDTO
                {
                    ItemCode = mission.Item.ItemCode,
                    Quantity = mission.Item.ItemAmount,
                    ItemMaster = _itemMasterModel.GetMasterByCode(mission.Item.ItemCode),
                }
            )
            {
                Index = mission.Index,
                Kind = RewardItem2DTO.DropKind.MissionReward,
            });
    }

    void SetUpCampaignTargetItemKindSet(QuestMaster? quest)
    {
        // Without a quest the set stays empty, and no cell is marked as a campaign target.
        if (quest is null)
            return;
        var category = _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode)?.CategoryCode;
        foreach (var campaign in _campaignMasterModel.GetNowOpenCampaignMasters())
        foreach (var content in _campaignMasterModel.GetCampaignContentsMastersByCampaignCode(campaign.Code))
            if (content.Raises(category, quest))
                content.CollectKindAttributes(_campaignTargetItemKindSet);
    }

    /// <summary>
    /// Units and seals are recognised by their master, and only then does the item's own kind
    /// count. A reward with no master at all is no target.
    /// </summary>
    bool CheckCampaignTargetItemKind(RewardItemPartDTO reward)
    {
        var kind =
            reward.UnitMaster is not null ? ItemMaster.ITEM_KIND.Unit
            : reward.SealMaster is not null ? ItemMaster.ITEM_KIND.Seal
            : reward.ItemMaster?.Kind;
        return kind is { } found && _campaignTargetItemKindSet.Contains((int)found);
    }
}
