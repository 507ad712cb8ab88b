using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Decides whether a quest can start or be skipped now, and otherwise tells the player why not.</summary>
public sealed partial class QuestDetailBottomInfoPresenter : BasePresenter
{
    [Flags]
    public enum SHORTAGE_KIND
    {
        Enough = 1,
        ShortageQuestItem = 2,

        /// <summary>Enough for the quest, but not with the buff.</summary>
        ShortageQuestBuffItem = 4,
        Challengeable = Enough | ShortageQuestBuffItem,
        Shortage = ShortageQuestItem | ShortageQuestBuffItem,
    }

    const float StartInterval = .5f;

    static readonly ObjectTemplate _questRuleListDialogPrefab = ObjectTemplate.Of<QuestRuleListDialogPresenter>();
    static readonly ObjectTemplate _questBuffShortageStaminaDialogPrefab = ObjectTemplate.Of<QuestBuffShortageStaminaDialogPresenter>();

    readonly QuestDetailBottomInfoView _view = new();

    [Inject]
    readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    readonly SkipConfigDialogModel _skipConfigDialogModel;

    [Inject]
    readonly SkipAnimationDialogModel _animationDialogModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly AutoBattleSettingSaveModel _autoBattleSettingSaveModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly PartyModel _partyModel;

    IReadOnlyList<QuestRuleMaster> _questRuleMasters = [];
    bool _isMissionCompleted;
    bool _isChallengeable;

    public QuestDetailBottomInfoPresenter()
    {
        _view.Object.Add(this);
        _simpleMessageDialogDataList.AddRange(ShortageDialogs.All);
    }

    QuestMaster Quest => _dialogModel.QuestMaster!;
    QuestRequiredItemMaster? Required => _questMasterModel.GetRequiredMasterByQuestCode(Quest.Code);
    ItemMaster? RequiredItem => _itemMasterModel.GetMasterByCode(Required?.ItemCode);
    bool IsStamina => RequiredItem?.Kind == ItemMaster.ITEM_KIND.Stamina;
    int Cost => Required?.ItemAmount ?? 0;

    int Owned => IsStamina ? _questModel.PlayerData.Player.Stamina : _itemModel.GetItemByCode(Required?.ItemCode)?.Quantity ?? 0;

    int BuffCost => _questModel.ApplicationConfig.Config.QuestBuffUseStamina;

    /// <param name="isCompleted">All stars of the quest are there.</param>
    public void Initialize(bool isCompleted)
    {
        _isMissionCompleted = isCompleted;
        _questRuleMasters = _questMasterModel.GetRuleMasters(Quest.RuleCodes);
        _view.CloseButtonObservable.Subscribe(_ => _dialogModel.OnClose()).AddTo(this);
        _view.StartButtonObservable.FirstOfEach(StartInterval).Subscribe(_ => OnStartCheck().Forget()).AddTo(this);
        _view.SkipButtonObservable.Subscribe(_ => OnClickSkipButton()).AddTo(this);
        _view.RuleCheckButtonObservable.Subscribe(_ => OnClickRuleButton()).AddTo(this);
        _dialogModel.ShortageItemDialogCloseObservable.Subscribe(_ => Show()).AddTo(this);
        if (RequiredItem is { } item)
            _view.RequiredItem.Initialize(item.AlphaAssetName, 0, raycastTarget: false);
        _view.SetActiveRuleButton(_questRuleMasters.Count > 0);
        if (Quest.EnemyGroupCodes.Count == 0)
            _view.StartLabel = "よむ";
        Show();
    }

    void Show()
    {
        var (quest, record) = (Quest, _dialogModel.Quest);
        _view.SetRequiredInfo(Owned, Cost * (IsUseQuestBuff() && IsStamina ? BuffCost : 1));
        _view.SetQuestBuffDetail(IsUseQuestBuff(), IsStamina ? (BuffCost - 1) * Cost : 0);

        _isChallengeable = !IsTryLimitReached() && (IsShortageItem() & SHORTAGE_KIND.Challengeable) != 0;
        var isLimit = quest.TryLimitCount > 0;
        _view.SetChallengeInfo(
            isLimit,
            quest.TryLimitKind == QuestEnum.LIMIT_KIND.Default,
            record?.DailyClearCount ?? 0,
            quest.TryLimitCount
        );

        var (skipped, most) = (record?.DailySkipCount ?? 0, quest.SkippableCount);
        var left = most - skipped;
        if (isLimit)
            left = Math.Min(left, quest.TryLimitCount - (record?.DailyClearCount ?? 0));
        _view.SetSkipInfo(quest.SkippableKind == QuestEnum.SKIP_KIND.Daily, most > 0, left, most);
        _view.SetButtonInteractable(
            _isChallengeable,
            _isChallengeable && _isMissionCompleted && (most == 0 || skipped < most),
            IsUseQuestBuff()
        );
    }

    // --- what holds now

    public bool IsEnableQuestBuff()
    {
        var config = _questModel.ApplicationConfig.Config;
        return _questMasterModel.GetQuestCategoryMasterByGroupCode(Quest.QuestGroupCode) is { } category
            && config.QuestBuffEnableCategoryCodes.Contains(category.Code)
            && config.QuestBuffEnableQuestType.Contains(Quest.QuestType.ToString().ToLowerInvariant());
    }

    public bool IsUseQuestBuff() => _autoBattleSettingSaveModel.IsUseQuestBuff && IsEnableQuestBuff();

    public bool IsTryLimitReached() =>
        _dialogModel.Quest is { } record
        && Quest.TryLimitCount > 0
        && (Quest.TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? record.DailyClearCount : record.TotalClearCount) >= Quest.TryLimitCount;

    public SHORTAGE_KIND IsShortageItem() =>
        Owned < Cost ? SHORTAGE_KIND.ShortageQuestItem
        : IsStamina && IsUseQuestBuff() && Owned < Cost * BuffCost ? SHORTAGE_KIND.ShortageQuestBuffItem
        : SHORTAGE_KIND.Enough;

    void OnClickRuleButton() => ShowDialog(new QuestRuleListDialogData(_questRuleMasters), _questRuleListDialogPrefab);

    // --- start

    async Task OnStartCheck()
    {
        if (IsTryLimitReached())
        {
            ShowTryLimitReachedMessage();
            return;
        }
        await _partyModel.GetParty(Quest.Code);
        switch (IsShortageItem())
        {
            case SHORTAGE_KIND.ShortageQuestBuffItem:
                await ShowQuestBuffShortageStaminaDialog();
                break;
            case SHORTAGE_KIND.ShortageQuestItem:
                ShowShortageItemDialog();
                break;
            default:
                _dialogModel.OnStart();
                break;
        }
    }

    void ShowTryLimitReachedMessage() => ShowSimpleMessage("確認", "本日の回数上限に達しています。").Forget();

    void ShowShortageItemDialog()
    {
        if (IsStamina)
            ShowSimpleDialog(GetSimpleMessageDialogData(ShortageDialogs.ASK_RECOVER_STAMINA)!, () =>
                    ShowDialog(new(), SharedDialogs.RecoveryItemSelect, callBack: _dialogModel.OnShortageItemDialogClose)
                )
                .Forget();
        else
            ShowSimpleDialog(GetSimpleMessageDialogData(ShortageDialogs.SHOTAGE_ITEM)!).Forget();
    }

    /// <summary>More stamina, or the quest without the buff.</summary>
    async Task ShowQuestBuffShortageStaminaDialog()
    {
        var question = GetSimpleMessageDialogData(ShortageDialogs.QUEST_BUFF_ASK_RECOVER_STAMINA)!;
        var (dialog, button) = await _dialogManager.Show(question, _questBuffShortageStaminaDialogPrefab);
        try
        {
            if (button.HasFlag(ButtonMode.DECIDE))
            {
                _autoBattleSettingSaveModel.SetUseQuestBuff(false);
                _dialogModel.OnStart();
            }
            else if (button.HasFlag(ButtonMode.YES))
            {
                await ShowDialogAsync(new(), SharedDialogs.RecoveryItemSelect);
                Show();
            }
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }
}
