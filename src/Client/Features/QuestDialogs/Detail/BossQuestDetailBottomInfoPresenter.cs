using Mirel.Engine;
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

/// <summary>Lets the player in to a great enemy, or says what is missing.</summary>
public sealed class BossQuestDetailBottomInfoPresenter : BasePresenter
{
    const float StartInterval = .5f;

    static readonly ObjectTemplate _clearedPartyDialogPrefab = ObjectTemplate.Of<QuestClearPartyListDialogPresenter>();
    static readonly ObjectTemplate _questRuleListDialogPrefab = ObjectTemplate.Of<QuestRuleListDialogPresenter>();

    [Inject]
    readonly QuestDetailDialogModel _dialogModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly PartyModel _partyModel;

    readonly BossQuestDetailBottomInfoView _view = new();
    bool _isClearedPartyEnable;

    public BossQuestDetailBottomInfoPresenter()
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

    bool IsTryLimitReached =>
        _dialogModel.Quest is { } record
        && Quest.TryLimitCount > 0
        && (Quest.TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? record.DailyClearCount : record.TotalClearCount) >= Quest.TryLimitCount;

    /// <param name="isClearedPartyEnable">Others' parties can be looked at.</param>
    public void Initialize(bool isClearedPartyEnable)
    {
        _isClearedPartyEnable = isClearedPartyEnable;
        var rules = _questMasterModel.GetRuleMasters(Quest.RuleCodes);
        _view.CloseButtonObservable.Subscribe(_ => _dialogModel.OnClose()).AddTo(this);
        _view.StartButtonObservable.FirstOfEach(StartInterval).Subscribe(_ => OnStartCheck().Forget()).AddTo(this);
        _view.ClearedPartyButtonClickObservable.Subscribe(_ => OnClickClearedPartyButton().Forget()).AddTo(this);
        _view
            .RuleCheckButtonObservable.Subscribe(_ => ShowDialog(new QuestRuleListDialogData(rules), _questRuleListDialogPrefab))
            .AddTo(this);
        _dialogModel.ShortageItemDialogCloseObservable.Subscribe(_ => Show()).AddTo(this);
        if (RequiredItem is { } item)
            _view.RequiredItem.Initialize(item.AlphaAssetName, 0, raycastTarget: false);
        _view.SetActiveRuleButton(rules.Count > 0);
        Show();
    }

    void Show()
    {
        _view.SetRequiredInfo(Owned, Cost);
        _view.SetChallengeInfo(
            Quest.TryLimitCount > 0,
            Quest.TryLimitKind == QuestEnum.LIMIT_KIND.Default,
            _dialogModel.Quest?.DailyClearCount ?? 0,
            Quest.TryLimitCount
        );
        _view.SetButtonInteractable(!IsTryLimitReached && Owned >= Cost, _isClearedPartyEnable);
    }

    async Task OnStartCheck()
    {
        if (IsTryLimitReached)
        {
            await ShowSimpleMessage("確認", "本日の回数上限に達しています。");
            return;
        }
        await _partyModel.GetParty(Quest.Code);
        if (Owned >= Cost)
            _dialogModel.OnStart();
        else if (IsStamina)
            await ShowSimpleDialog(GetSimpleMessageDialogData(ShortageDialogs.ASK_RECOVER_STAMINA)!, () =>
                ShowDialog(new(), SharedDialogs.RecoveryItemSelect, callBack: _dialogModel.OnShortageItemDialogClose)
            );
        else
            await ShowSimpleDialog(GetSimpleMessageDialogData(ShortageDialogs.SHOTAGE_ITEM)!);
    }

    async Task OnClickClearedPartyButton() =>
        ShowDialog(
            new QuestClearPartyListDialogData { QuestClearParties = await _questModel.GetClearParties(Quest.Code) },
            _clearedPartyDialogPrefab
        );
}
