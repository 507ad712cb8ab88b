/*
 * Drives the bottom part of the quest details: the price, the skips left, and the start and skip
 * buttons. QuestDetailDialogPresenter calls Initialize once it knows whether all stars are won;
 * that picks the start label and then binds. Show works the state out afresh from the prices, the
 * quest's master data and the player's record, which may be null. StartQuest steps in only where
 * the buff alone makes the price too high, and asks the player first.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Decides whether a quest can start or be skipped now, and otherwise tells the player why not.</summary>
public sealed partial class QuestDetailBottomInfoPresenter : QuestBottomInfoPresenter<QuestDetailBottomInfoView>
{
    /// <summary>
    /// IsShortageItem answers with a single bit. Challengeable (1 | 4 = 5) and Shortage (2 | 4 = 6)
    /// are masks to test that answer against. They overlap in ShortageQuestBuffItem, because the
    /// quest is affordable then while the buff is not.
    /// </summary>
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

    static readonly ObjectTemplate _questBuffShortageStaminaDialogPrefab = ObjectTemplate.Of<QuestBuffShortageStaminaDialogPresenter>();

    [Inject]
    readonly SkipConfigDialogModel _skipConfigDialogModel;

    [Inject]
    readonly SkipAnimationDialogModel _animationDialogModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    [Inject]
    readonly AutoBattleSettingSaveModel _autoBattleSettingSaveModel;

    bool _isMissionCompleted;

    /// <summary>Even a quest without stars can be skipped only after it has been won once.</summary>
    bool IsWon => _dialogModel.Quest is { TotalClearCount: > 0 };

    /// <param name="isCompleted">Whether the player has all stars of the quest.</param>
    public void Initialize(bool isCompleted)
    {
        _isMissionCompleted = isCompleted;
        _view.SkipButtonObservable.Subscribe(_ => OnClickSkipButton()).AddTo(this);
        // If neither case applies, the view keeps its default label. The label has to be set
        // before Show runs, because it reaches the button only through SetButtonInteractable.
        if (Quest.EnemyGroupCodes.Count == 0)
            _view.StartLabel = "読む";
        else if (_storyMasterModel.HasStory(Quest.Code, StoryEnum.CONDITION_KIND.BeforeBattle))
            _view.StartLabel = "ストーリーへ";
        Bind();
    }

    protected override void Show()
    {
        var (quest, record) = (Quest, _dialogModel.Quest);
        var price = Price;
        _view.SetRequiredInfo(price.Held, price.Total);
        _view.SetQuestBuffDetail(IsUseQuestBuff(), price.BuffAmount);

        // A SkippableCount of 0 means no daily limit, and the view then leaves the count out.
        // Otherwise the smaller of the skips and the tries left counts: with 3 skips a day, 1 used
        // and 1 try left, Min(2, 1) shows 1 of 3. Null from TriesLeft sets no bound.
        var (skipped, most) = (record?.DailySkipCount ?? 0, quest.SkippableCount);
        _view.SetSkipInfo(
            quest.SkippableKind == QuestEnum.SKIP_KIND.Daily,
            most > 0,
            Math.Min(most - skipped, quest.TriesLeft(record) ?? int.MaxValue),
            most
        );
        _view.SetButtonInteractable(
            IsChallengeable,
            IsChallengeable && IsWon && _isMissionCompleted && (most == 0 || skipped < most),
            IsUseQuestBuff()
        );
    }

    // --- current state

    public bool IsEnableQuestBuff() => _questPrices.AllowsBuff(Quest);

    public bool IsUseQuestBuff() => _questPrices.UsesBuff(Quest);

    /// <summary>
    /// IsShort is asked first, so it wins if the total is short as well.
    /// </summary>
    public SHORTAGE_KIND IsShortageItem() =>
        Price.IsShort ? SHORTAGE_KIND.ShortageQuestItem
        : Price.IsTotalShort ? SHORTAGE_KIND.ShortageQuestBuffItem
        : SHORTAGE_KIND.Enough;

    protected override void StartQuest()
    {
        if (IsShortageItem() == SHORTAGE_KIND.ShortageQuestBuffItem)
            ShowQuestBuffShortageStaminaDialog().Forget();
        else
            base.StartQuest();
    }

    /// <summary>Offers more stamina, or the quest without the buff.</summary>
    async Task ShowQuestBuffShortageStaminaDialog()
    {
        var question = GetSimpleMessageDialogData(ShortageDialogs.QUEST_BUFF_ASK_RECOVER_STAMINA)!;
        var (dialog, button) = await _dialogManager.Show(question, _questBuffShortageStaminaDialogPrefab);
        try
        {
            if (button.HasFlag(ButtonMode.DECIDE))
            {
                // The buff goes off before OnStart, so that whatever reads the setting during the
                // start already finds it off.
                _autoBattleSettingSaveModel.SetUseQuestBuff(false);
                _dialogModel.OnStart();
            }
            else if (button.HasFlag(ButtonMode.YES))
            {
                await ShowDialogAsync(new(), SharedDialogs.RecoveryItemSelect);
                // Recovery can change what the player can afford, so texts and buttons are worked
                // out again. The quest doesn't start by itself; the player has to tap again.
                Show();
            }
        }
        finally
        {
            // Runs after every answer, and also if the recovery dialog throws. Until then the
            // question stays open behind the item selection.
            _dialogManager.Hide(dialog);
        }
    }
}
