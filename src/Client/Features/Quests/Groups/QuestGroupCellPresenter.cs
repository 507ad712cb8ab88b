/*
 * Fills one cell of a quest list from a quest code and handles the taps on it. Initialize connects
 * the two buttons, UpdateItem sets the cell to a quest each time the list hands it a code, and the
 * tap handlers work on the quest that was set last. A tap on an open quest leads through the
 * detail dialog to QuestStarter; a tap on the cover tells why the quest is closed or offers its
 * story again.
 */
using Mirel.MVRP.Data;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A quest in the list of its group. A tap leads into it.</summary>
public sealed class QuestGroupCellPresenter : BasePresenter, IScrollItem
{
    readonly QuestGroupCellView _view = new();

    [Inject]
    readonly QuestContents _questContents;

    [Inject]
    readonly QuestPrices _questPrices;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    readonly QuestStarter _questStarter;

    [Inject]
    readonly Model.EventMap.SceneModel _eventMapModel;

    string _eventCode = "";
    QuestMaster? _questMaster;
    QuestDTO? _quest;
    Action<QuestMaster>? _onClickAction;

    public QuestGroupCellPresenter() => _view.Object.Add(this);

    /// <summary>
    /// A quest without a record counts as not cleared.
    /// </summary>
    bool IsCleared => _quest is { TotalClearCount: > 0 };

    public void SetEventCode(string eventCode) => _eventCode = eventCode;

    /// <param name="onClickAction">Called on every tap.</param>
    public void Initialize(Action<QuestMaster>? onClickAction)
    {
        // Call this once per cell. Each call adds two subscriptions, so a second one would handle
        // every tap twice.
        _onClickAction = onClickAction;
        _view.OnClickQuestButtonObservable.Subscribe(_ => OnClickQuestButton().Forget()).AddTo(this);
        _view.OnClickTapLockButtonObservable.Subscribe(_ => OnClickTapLockButton()).AddTo(this);
    }

    public void UpdateItem(object itemData, int index)
    {
        var record = _questModel.GetQuestByCode((string)itemData);
        // The list updates its cells on every scroll. For an unchanged quest, only the price and the tries can be new.
        if (_questMaster?.Code == (string)itemData && _quest == record)
        {
            SetQuestData(_questMaster);
            return;
        }
        (_questMaster, _quest) = (_questMasterModel.GetQuestMaster((string)itemData), record);
        // For an unknown code the cell keeps its former look, but taps do nothing, because
        // _questMaster is now null.
        if (_questMaster is not { } quest)
            return;
        SetQuestData(quest);
        var missions = _questMasterModel.GetMissionMastersByGroupCode(quest.MissionGroupCode) ?? [];
        // One flag per mission, in the order of the masters. Without a record the comparison is
        // null == true, so each flag is false.
        _view.SetMissionData([.. missions.Select(mission => _quest?.CompleteMissionCodes.Contains(mission.Code) == true)]);
        SetFirstReward(quest);
        var isLock = IsLocked(quest);
        // Two cases close the cell. A locked quest gets the cover with the lock sign; one that is
        // cleared and has 0 tries left gets the cover alone. A null from TriesLeft is not 0 and
        // closes nothing.
        _view.SetTapLock(isLock || (IsCleared && quest.TriesLeft(_quest) == 0), isLock);
        _view.SetEnemyData(quest.IsBoss ? _questContents.BossOf(quest)?.IconName ?? "" : "");
    }

    void SetQuestData(QuestMaster quest)
    {
        var price = _questPrices.Of(quest);
        // The tries stay blank if TriesLeft gives null, while 0 is still shown as "あと0回".
        _view.SetQuestData(
            quest.Title,
            quest.RecommendedPower,
            price.Item?.AlphaAssetName ?? "",
            price.Held,
            price.Amount,
            quest.TriesLeft(_quest) is { } left ? $"あと{left}回" : "",
            quest.QuestLevelType == (int)QuestEnum.QUEST_LEVEL_TYPE.Hard
        );
    }

    /// <summary>Shows the reward for the first victory. Once that has been won, a daily challenge shows its next reward instead.</summary>
    void SetFirstReward(QuestMaster quest)
    {
        var rewards = _questMasterModel.GetRewardMastersByQuestCode(quest.Code);
        var first = rewards.FirstOrDefault(static reward => reward.FirstOnlyFlag);
        var isCleared = IsCleared;
        var isDailyChallenge =
            quest is { QuestType: QuestEnum.TYPE.Challenge, TryLimitKind: QuestEnum.LIMIT_KIND.Daily }
            && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode)?.Category == QuestEnum.CATEGORY.Event;
        // The last condition keeps the first reward, marked as won, right after the first victory.
        // With a total of 1 and a daily count of 1 it stays; with a total of 1 and a daily count
        // of 0, or a total of 2, the next reward takes its place.
        if (isDailyChallenge && _quest is { TotalClearCount: >= 1 } record && !(record is { TotalClearCount: 1, DailyClearCount: >= 1 }))
        {
            first = rewards.FirstOrDefault(static reward => reward is { FirstOnlyFlag: false, IsHidden: false });
            // For the repeatable reward, the mark means that no tries are left, not that the quest
            // was once won.
            isCleared = quest.TriesLeft(record) == 0;
        }
        var item = _itemMasterModel.GetMasterByCode(first?.ItemCode);
        // The view returns null when there is no item, and ?. then skips the arguments too, so
        // item! and first! are not evaluated.
        _view
            .SetFirstReward(item is not null, isCleared)
            ?.Initialize(
                new RewardItemPartDTO
                {
                    ItemMaster = item,
                    SealMaster = item!.IsSeal ? _sealMasterModel.GetSealMaster(item.KindCode) : null,
                    UnitMaster = item.IsUnit ? _unitMasterModel.GetUnitMaster(item.KindCode) : null,
                    Quantity = first!.ItemAmount,
                }
            );
    }

    bool IsLocked(QuestMaster quest) => !quest.CheckWithinPeriod(ServerTime.Now) || !_questModel.IsReleasedBy(quest.ReleaseQuestCode);

    // --- taps

    async Task OnClickQuestButton()
    {
        if (_questMaster is not { } quest)
            return;
        // Runs before the dialog opens, so the list's picture follows the tap even if the player
        // then declines.
        _onClickAction?.Invoke(quest);
        _dialogModel.SetQuest(_quest);
        _dialogModel.SetQuestMaster(quest, false);
        var (dialog, button) = await _dialogManager.Show(_dialogModel);
        try
        {
            // Start is not awaited, so the dialog is hidden without waiting for it to finish.
            if (button.IsAdmit())
                _questStarter.Start(_sceneManager, quest, _quest, _sceneManager.CurrentSceneCode, _eventCode).Forget();
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }

    void OnClickTapLockButton()
    {
        if (_questMaster is not { } quest)
            return;
        _onClickAction?.Invoke(quest);
        var now = ServerTime.Now;
        // The order matters: the period is checked first. A quest within its period that was never
        // won is covered because of ReleaseQuestCode, since used-up tries cover only cleared
        // quests. What remains is a cleared quest, whose story can be told again if it has one.
        if (now < quest.BeginningAt)
            Utility.ShowToast($"{quest.BeginningAt:yyyy'/'MM'/'dd HH':'mm} から解放されます", Object.Id);
        else if (now > quest.EndAt)
            Utility.ShowToast(DefineValue.END_EVENT_TOAST_MESSAGE, Object.Id);
        else if (!IsCleared)
            Utility.ShowToast(QuestTexts.OpensAfter(_questMasterModel, quest.ReleaseQuestCode), Object.Id);
        else if (_questStarter.StoriesOf(quest.Code).Count == 0)
            ShowSimpleMessage("確認", QuestTexts.TriesAreOver).Forget();
        else
            ShowSimpleDialog(QuestTexts.PlayStoryAgain(_questMasterModel, quest), () => TellAgain(quest)).Forget();
    }

    /// <summary>On an event's map, this list opens again after the story.</summary>
    void TellAgain(QuestMaster quest)
    {
        // Set before the story starts. Adventure events keep the group code in a property of their
        // own, so they are checked first; without an event code, neither is set.
        if (_eventCode.Length > 0 && _eventMapModel.IsAdventure)
            _eventMapModel.SetOpenScenarioQuestGroupCode(quest.QuestGroupCode);
        else if (_eventCode.Length > 0)
            _eventMapModel.SetOpenQuestGroupCode(quest.QuestGroupCode);
        _questStarter.TellAgain(_sceneManager, quest.Code, _sceneManager.CurrentSceneCode, _eventCode).Forget();
    }
}
