using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The foot of every quest's dialog: it lets the player in, or says what is missing.</summary>
public abstract class QuestBottomInfoPresenter<TView> : BasePresenter
    where TView : QuestBottomInfoView, new()
{
    const float StartInterval = .5f;

    protected readonly TView _view = new();

    [Inject]
    protected readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    protected readonly QuestMasterModel _questMasterModel;

    [Inject]
    protected readonly QuestModel _questModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly PartyModel _partyModel;

    protected QuestBottomInfoPresenter()
    {
        _view.Object.Add(this);
        _simpleMessageDialogDataList.AddRange(ShortageDialogs.All);
    }

    protected QuestMaster Quest => _dialogModel.QuestMaster!;
    protected bool IsStamina => RequiredItem?.Kind == ItemMaster.ITEM_KIND.Stamina;
    protected int Cost => Required?.ItemAmount ?? 0;
    protected int Owned => _purse.GetInventoryItemAmount(RequiredItem);

    /// <summary>There is a try left, and it can be paid.</summary>
    protected bool IsChallengeable => !IsTryLimitReached() && Owned >= Cost;

    QuestRequiredItemMaster? Required => _questMasterModel.GetRequiredMasterByQuestCode(Quest.Code);
    ItemMaster? RequiredItem => _itemMasterModel.GetMasterByCode(Required?.ItemCode);

    public bool IsTryLimitReached() =>
        _dialogModel.Quest is { } record
        && Quest.TryLimitCount > 0
        && (Quest.TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? record.DailyClearCount : record.TotalClearCount) >= Quest.TryLimitCount;

    protected void Bind()
    {
        var rules = _questMasterModel.GetRuleMasters(Quest.RuleCodes);
        _view.CloseButtonObservable.Subscribe(_ => _dialogModel.OnClose()).AddTo(this);
        _view.StartButtonObservable.FirstOfEach(StartInterval).Subscribe(_ => OnStartCheck().Forget()).AddTo(this);
        _view
            .RuleCheckButtonObservable.Subscribe(_ => ShowDialog(new QuestRuleListDialogData(rules), SharedDialogs.QuestRuleList))
            .AddTo(this);
        _dialogModel.ShortageItemDialogCloseObservable.Subscribe(_ => Show()).AddTo(this);
        if (RequiredItem is { } item)
            _view.RequiredItem.Initialize(item.AlphaAssetName, 0, raycastTarget: false);
        _view.SetActiveRuleButton(rules.Count > 0);
        _view.SetChallengeInfo(
            Quest.TryLimitCount > 0,
            Quest.TryLimitKind == QuestEnum.LIMIT_KIND.Default,
            _dialogModel.Quest?.DailyClearCount ?? 0,
            Quest.TryLimitCount
        );
        Show();
    }

    /// <summary>Shows what depends on the purse; again after a recovery.</summary>
    protected abstract void Show();

    /// <summary>The party is there, and the plain cost can be paid.</summary>
    protected virtual void StartQuest() => _dialogModel.OnStart();

    async Task OnStartCheck()
    {
        if (IsTryLimitReached())
        {
            ShowTryLimitReachedMessage();
            return;
        }

        await _partyModel.GetParty(Quest.Code);
        if (Owned < Cost)
            ShowShortageItemDialog();
        else
            StartQuest();
    }

    protected void ShowTryLimitReachedMessage() => ShowSimpleMessage("確認", "本日の回数上限に達しています。").Forget();

    protected void ShowShortageItemDialog()
    {
        if (IsStamina)
            ShowSimpleDialog(GetSimpleMessageDialogData(ShortageDialogs.ASK_RECOVER_STAMINA)!, () =>
                    ShowDialog(new(), SharedDialogs.RecoveryItemSelect, callBack: _dialogModel.OnShortageItemDialogClose)
                )
                .Forget();
        else
            ShowSimpleDialog(GetSimpleMessageDialogData(ShortageDialogs.SHOTAGE_ITEM)!).Forget();
    }
}
