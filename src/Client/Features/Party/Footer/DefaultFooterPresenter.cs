/*
 * Connects the footer's buttons to their actions once the screen's model is ready, and keeps
 * price, options and badge up to date. Quest, Price and IsUseQuestBuff are worked out at each
 * read, so nothing is cached, but ShowPrice must run again whenever stamina or the buff setting
 * changes. Start buttons lead to OnStartButton whether they are grey or not, and it either sets
 * out or says what is missing. Automatic formation collects its choices in a dialog model, which
 * FormParties then applies.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>
/// The footer of the party editor: the price of the quest, and the buttons to form parties quickly. The other part starts the battle.
/// </summary>
public sealed partial class DefaultFooterPresenter : BasePresenter
{
    const float DoubleTap = .5f;

    /// <summary>The stamina that the tutorial shows, so that new players never run short.</summary>
    const int TutorialStock = 200;

    static readonly ObjectTemplate _presetDialog = ObjectTemplate.Of<PresetDialogPresenter>();
    static readonly ObjectTemplate _resetConfirmDialog = ObjectTemplate.Of<ResetConfirmDialogPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestPrices _questPrices;

    [Inject]
    readonly AutoFormationDialogModel _autoFormationDialogModel;

    [Inject]
    readonly AutoBattleSettingSaveModel _autoBattleSettingSaveModel;

    readonly DefaultFooterView _view = new();
    /// <summary>
    /// Created by the caller and kept here so that UpdateButton can switch it to leader mode
    /// together with the footer.
    /// </summary>
    readonly SealDeckInfoPresenter _sealDeckInfoPresenter;

    public DefaultFooterPresenter(SealDeckInfoPresenter sealDeckInfoPresenter)
    {
        _sealDeckInfoPresenter = sealDeckInfoPresenter;
        _view.Object.Add(this);
        _simpleMessageDialogDataList.AddRange(ShortageDialogs.All);
    }

    QuestMaster? Quest => _sceneModel.QuestMaster;
    string QuestCode => Quest?.Code ?? "";
    QuestPrice Price => _questPrices.Of(Quest);
    bool IsUseQuestBuff => _questPrices.UsesBuff(Quest);

    protected override void OnCreated() => SetUp().Forget();

    /// <summary>Waits for the screen, which only knows its quest once it is set up.</summary>
    async Task SetUp()
    {
        // Runs before the wait, so the buttons are in their normal mode from the beginning. What
        // follows the wait depends on the quest and must stay below it.
        UpdateButton(false);
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        // The starter doesn't belong to this presenter, so the subscription is tied to this
        // object's life. The same goes for the other models below.
        BattleStarter.BegunObservable.Subscribe(_ => OnBattleStart()).AddTo(this);
        // The two buttons are merged before FirstOfEach, so quick taps on one and then the other
        // count as one series.
        _view.OnStartButtonObservable.Merge(_view.OnStartButtonQuestBuffObservable).FirstOfEach(DoubleTap).Subscribe(OnStartButton);
        // A grey button says what is missing.
        _view
            .StartButtonNotInteractableObservable.Merge(_view.StartButtonQuestBuffNotInteractableObservable)
            .FirstOfEach(DoubleTap)
            .Subscribe(OnStartButton);
        _view.OnAutoBattleButtonObservable.FirstOfEach(DoubleTap).Subscribe(_ => OnAutoBattleButton());
        _view.OnDecisionButtonObservable.FirstOfEach(DoubleTap).Subscribe(_ => ConfirmLeaders());
        _view.OnLeaderSelectButtonObservable.Subscribe(_ => OnLeaderSelectButton());
        _view.OnAutoFormationButtonObservable.Subscribe(_ => OnAutoFormationButton());
        _view.OnPresetButtonObservable.Subscribe(_ => ShowDialog(new(), _presetDialog));
        _view.OnResetButtonObservable.Subscribe(_ => ShowDialog(new(), _resetConfirmDialog));
        _view.OnQuestBuffToggleObservable.Subscribe(isOn =>
        {
            // Save first, since ShowPrice asks again whether the buff is in use.
            _autoBattleSettingSaveModel.SetUseQuestBuff(isOn);
            ShowPrice();
        });
        // The first value is dropped because SetQuestTypeOptions shows the price right after this.
        _playerDataModel.UpdateStaminaObservable.Skip(1).Subscribe(_ => ShowPrice()).AddTo(this);
        SetQuestTypeOptions();
        // Counts again whenever units are replaced. The direct call below covers the state before
        // the first change.
        _partyModel.OnUnitDicReplaceObservable.Subscribe(_ => ShowIdleUnits()).AddTo(this);
        ShowIdleUnits();
    }

    public void UpdateButton(bool leaderMode)
    {
        _view.UpdateButton(leaderMode);
        _sealDeckInfoPresenter.UpdateButton(leaderMode);
    }

    public void SetActive(bool active) => _view.SetActive(active);

    // --- the price

    void SetQuestTypeOptions()
    {
        _view.SetActiveAutoText(Quest?.QuestType == QuestEnum.TYPE.Tower && IsAutoTower);
        // Only the types without a price change the button here. For the others, ShowPrice chooses
        // its look by the item that the quest costs.
        switch (Quest?.QuestType)
        {
            case QuestEnum.TYPE.AllOutBattle:
                _view.ChangeStartButtonSettingForAllOutBattle();
                _view.SetQuestStartInfoActive(false);
                break;
            case QuestEnum.TYPE.Tower:
                _view.ChangeStartButtonSettingForNoRequiredItem();
                _view.SetQuestStartInfoActive(false);
                break;
        }
        ShowPrice();
        _view.SetQuestBuffToggleActive(_questPrices.AllowsBuff(Quest));
        // Evaluated once during set-up. What can change later, such as the tries left, is checked
        // when the button is tapped.
        _view.SetAutoBattleButtonActive(CanRepeat);
        _view.SetQuestBuffToggleOn(_autoBattleSettingSaveModel.IsUseQuestBuff);
    }

    bool IsWithoutPrice => Quest?.QuestType is QuestEnum.TYPE.Tower or QuestEnum.TYPE.AllOutBattle;

    void ShowPrice()
    {
        if (IsWithoutPrice)
        {
            // True goes with a quest that can be started, as in the last line of this method,
            // where it means that the total isn't short.
            _view.SetStartButtonGray(true);
            return;
        }
        // Read once, so that all numbers shown come from the same calculation.
        var price = Price;
        if (price.Item is not { } item)
        {
            _view.ChangeStartButtonSettingForNoRequiredItem();
            _view.SetQuestStartInfoActive(false);
        }
        else
        {
            // In the tutorial the stock reads 200, whatever the player holds, and the buff is left
            // out with an amount of 0. The state of the button below still follows the real price.
            var isTutorial = !_tutorialManager.IsFinishTutorial;
            _view.SetRequiredInfo(
                isTutorial ? TutorialStock : price.Held,
                price.Total,
                !isTutorial && IsUseQuestBuff,
                isTutorial ? 0 : price.BuffAmount
            );
            // The start button exists with and without the quest buff, and each has its own icon
            // for the same item.
            foreach (var icon in (ItemIconPresenter[])[_view.ItemIcon, _view.ItemIconQuestBuff])
                icon.Initialize(item, item.AlphaAssetName, 0, raycastTarget: false);
        }
        _view.SetStartButtonGray(!price.IsTotalShort);
    }

    void ShowShortage()
    {
        // The lambda uses this same price, so what follows the dialog fits the shortage that it
        // named. For stamina it opens the recovery items and then shows the price again. For other
        // items nothing follows.
        var price = Price;
        ShowSimpleDialog(ShortageDialogs.For(this, price), () =>
            {
                if (price.IsStamina)
                    ShowDialog(new(), SharedDialogs.RecoveryItemSelect, callBack: ShowPrice);
            })
            .Forget();
    }

    // --- forming parties

    /// <summary>
    /// Tells new players that units stay at home although a squad is empty. Not where that may have a reason: in quests with rules, and in
    /// all-out battles, in which each unit fights once.
    /// </summary>
    void ShowIdleUnits() =>
        _view.SetIdleBadgeActive(
            _tutorialManager.IsFinishTutorial
                && Quest?.IsAllOutBattle != true
                && _sceneModel.QuestRuleMasters.Count == 0
                && _partyModel.HasSquadForIdle(_unitModel.Units, _sortieChecks.CostLeft)
        );

    void OnLeaderSelectButton()
    {
        // One button serves both directions: the first tap enters leader mode, the next one saves
        // and leaves it.
        if (_sceneModel.CurrentStatus == SceneModel.STATUS.Leader)
            ConfirmLeaders();
        else
            _sceneModel.UpdateStatus(SceneModel.STATUS.Leader);
    }

    public void ConfirmLeaders()
    {
        // Not awaited, so the screen returns to its default mode without waiting for the party to
        // be saved.
        _partyModel.SetParty(QuestCode).Forget();
        _sceneModel.UpdateStatus(SceneModel.STATUS.Default);
    }

    void OnAutoFormationButton()
    {
        // Prepares the model before the dialog opens. FormParties runs only through the callback.
        _autoFormationDialogModel.Initialize();
        ShowModelDialog(_autoFormationDialogModel, () => FormParties().Forget());
    }

    async Task FormParties()
    {
        // The shared model itself, not a copy. It is read again after the first await, so its
        // choices must not change while the parties are being formed.
        var choice = _autoFormationDialogModel;
        if (choice.IsUnitOrganize)
        {
            // Units come first and seals second, each awaited, so the deck is formed for the new
            // party. If both are chosen, both calls run. If neither is, nothing changes.
            await _partyModel.AutoSetParty(
                QuestCode,
                choice.SelectElement,
                choice.IsSpecial,
                choice.IsExtraOrganize,
                choice.IsSealOrganize
            );
            // Set only after the call has succeeded, so an exception leaves the flag as it was.
            // The same holds for IsChangeDeck below.
            _partyModel.IsChangeAllParty = true;
        }
        if (choice.IsSealOrganize)
        {
            await _partyModel.AutoSetDeck(QuestCode, (int)choice.SelectKind, isCurrentDeck: false);
            _partyModel.IsChangeDeck = true;
        }
    }
}
