/*
 * Fills the quest details from master data, the player's record and the events that change the
 * quest. Initialize does everything in one pass, and its order matters: SetChallengeInfo yields
 * the star result that the bottom part needs, and SetItemInfo yields the icons that SetCampaign
 * marks. After that the dialog only waits: the model's start command answers OK and its close
 * command answers CLOSE. The player's record, _dialogModel.Quest, may be null throughout, which
 * counts as nothing cleared and nothing dropped.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows a quest's details. It answers OK if the quest is to start.</summary>
public sealed partial class QuestDetailDialogPresenter : BaseDialogPresenter<QuestDetailDialogView>
{
    [Inject]
    readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EnemyGroupMasterModel _enemyGroupMasterModel;

    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly QuestContents _questContents;

    [Inject]
    readonly CampaignMasterModel _campaignMasterModel;

    public override void Initialize(DialogData? data)
    {
        _dialogModel.CloseCommand.Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
        _dialogModel.StartCommand.Subscribe(_ => Answer(ButtonMode.OK)).AddTo(this);
        // Without a quest there is nothing to show, so the dialog answers CLOSE at once and leaves
        // the view unfilled.
        if (_dialogModel.QuestMaster is not { } quest)
        {
            Answer(ButtonMode.CLOSE);
            return;
        }
        var missions = _questMasterModel.GetMissionMastersByGroupCode(quest.MissionGroupCode) ?? [];
        var group = _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode);
        _view.SetContent(quest, group, quest.EnemyGroupCodes.Count > 0, missions.Count > 0);
        var events = _questContents.EventsOf(quest);
        SetEnemyInfo(quest, events);
        var isMissionCompleted = SetChallengeInfo(missions);
        var icons = SetItemInfo(quest, events, missions);
        SetPickUpSeal(quest);
        _view.BottomInfo.Initialize(isMissionCompleted);
        SetCampaign(quest, group, icons);
    }

    /// <summary>Shows bosses first, then the enemies that events add, then the rest.</summary>
    void SetEnemyInfo(QuestMaster quest, QuestEvents events)
    {
        // A quest without enemies shows none from events either, and the view's no-battle text
        // stands in their place.
        if (quest.EnemyGroupCodes.Count == 0)
            return;
        // Copied into a new dictionary, because the loop below adds the event enemies to the
        // counts and must not change the dictionary that the master model returned.
        var counts = new Dictionary<string, int>(_enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCodes(quest.EnemyGroupCodes));
        var regular = _enemyUnitMasterModel.GetEnemyUnitMasters(counts.Keys);
        var guests = new List<EnemyUnitMaster>();
        foreach (var extension in events.Extensions)
        {
            var more = _enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCode(extension.EnemyGroupCode)
                ?? new Dictionary<string, int>();
            guests.AddRange(_enemyUnitMasterModel.GetEnemyUnitMasters(more.Keys));
            // An enemy new to the quest starts from 0. With 3 in the quest and 2 from an event,
            // the total becomes 5.
            foreach (var (code, count) in more)
                counts[code] = counts.GetValueOrDefault(code) + count;
        }
        // An enemy that is in the quest and is also added by an event appears once, with the total number.
        EnemyUnitMaster[] enemies =
        [
            .. regular.Where(static enemy => enemy.IsBoss).Concat(guests).Concat(regular).DistinctBy(static enemy => enemy.Code),
        ];
        // DistinctBy keeps the first place an enemy has in the sequence. With a boss B, regular
        // enemies A and C, and C added by an event, the order is B, C, A, and C carries the event
        // mark. A boss that an event also adds stays among the bosses. Each code must be a key in
        // counts, or the lookup throws.
        foreach (var enemy in enemies)
        {
            var icon = _view.CreateEnemyIcon();
            icon.Initialize(enemy, counts[enemy.Code], guests.Any(guest => guest.Code == enemy.Code));
            icon.ButtonObservable.Subscribe(tapped => OnClickEnemyIconButton(enemies, tapped)).AddTo(this);
        }
        _view.EnemyScrollRect.Initialize();
    }

    /// <summary>
    /// Gets the same array that the icons were made from, so the index matches the order on screen.
    /// </summary>
    void OnClickEnemyIconButton(EnemyUnitMaster[] enemies, EnemyUnitMaster enemy)
    {
        _enemyDetailDialogModel.SetData(enemies, Array.IndexOf(enemies, enemy));
        ShowModelDialog(_enemyDetailDialogModel);
    }

    /// <returns>Whether the player has all stars.</returns>
    bool SetChallengeInfo(IReadOnlyList<QuestMissionMaster> missions)
    {
        // Starts as true, so a quest without missions counts as completed and its missing stars
        // don't block skipping. One uncleared mission turns it false for good, but the loop goes
        // on, because each mission needs its row.
        var isMissionCompleted = true;
        foreach (var mission in missions)
        {
            var isCleared = _dialogModel.Quest?.CompleteMissionCodes.Contains(mission.Code) == true;
            _view.CreateMissionObj().SetContent(mission.Description, isCleared);
            isMissionCompleted &= isCleared;
        }
        return isMissionCompleted;
    }

    /// <summary>
    /// Returns each reward with its icon, so that SetCampaign can mark icons later without working
    /// the rewards out again. The scroll area is initialized only after the icons are in it.
    /// </summary>
    List<(QuestReward Reward, QuestDetailRewardIconPresenter Icon)> SetItemInfo(
        QuestMaster quest,
        QuestEvents events,
        IReadOnlyList<QuestMissionMaster> missions
    )
    {
        var icons = new List<(QuestReward, QuestDetailRewardIconPresenter)>();
        foreach (var reward in _questContents.RewardsOf(quest, _dialogModel.Quest, events, missions))
        {
            var icon = _view.CreateRewardIcon();
            icon.Initialize(_dialogModel.Quest, reward);
            icons.Add((reward, icon));
        }
        _view.ItemScrollRect.Initialize();
        return icons;
    }

    /// <summary>Shows the quest's featured seal.</summary>
    void SetPickUpSeal(QuestMaster quest)
    {
        // Takes the first featured drop that is a seal. Featured items of other kinds, and codes
        // without a master, are passed over.
        var seal = _questMasterModel
            .GetDropItemMastersByQuestCode(quest.Code)
            .Where(static drop => drop.IsPickUp)
            .Select(drop => _itemMasterModel.GetMasterByCode(drop.ItemCode))
            .FirstOrDefault(static item => item is { IsSeal: true });
        _view.IsActivePickUpSeal(seal is not null);
        if (seal is null)
            return;
        // Owning a seal is not enough to reveal it: IsKnown also wants it dropped in this quest or
        // fully limit-broken. An owned seal that fails this keeps its secret icon, yet its limit
        // breaks are still shown.
        var owned = _sealModel.GetSealByCode(seal.KindCode);
        _view.PickSealIcon.Initialize();
        if (owned is not null && QuestDetailRewardIconPresenter.IsKnown(_dialogModel.Quest, owned))
            _view.PickSealIcon.SetData(owned, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
        else
            _view.PickSealIcon.SetData(_sealMasterModel.GetSealMaster(seal.KindCode), isUnknown: true);
        _view.LimitBreak.SetActive(owned is not null);
        if (owned is not null)
            _view.LimitBreak.Initialize(owned);
    }
}
