/*
 * Fills the header of the party screen and connects its buttons to dialogs and its toggles to the
 * scene model. OnCreated starts SetUp, which waits for the scene model, prepares the view and
 * subscribes to it. From then on, a replaced unit dictionary makes ShowTotals compute power and
 * cost anew. If the quest is favoured by an event, a further button is lent to the shared header,
 * and OnDestroyed takes it out again.
 */
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter.PartyEdit;

/// <summary>Shows the quest's enemies and rules, and the total power and cost of the four squads.</summary>
public sealed class HeaderPresenter : BasePresenter
{
    static readonly ObjectTemplate _enemyInfoDialog = ObjectTemplate.Of<EnemyInfoDialogPresenter>();

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly EventEffectDialogModel _eventEffectDialogModel;

    readonly HeaderView _view = new();
    /// <summary>
    /// Null unless ShowEventEffects has found the shared header.
    /// </summary>
    ShareHeaderPresenter? _shareHeaderPresenter;
    PlayerLevelStatusMaster? _currentLevelStatusMaster;

    public HeaderPresenter() => _view.Object.Add(this);

    /// <summary>Waits for the screen, which only knows its quest once it is set up.</summary>
    protected override void OnCreated() => SetUp().Forget();

    async Task SetUp()
    {
        // The steps below read the quest and its rules from the scene model, so they must stay
        // behind this wait.
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        // Must come before ShowEventEffects, because the event button's offset depends on whether
        // the rules button is visible.
        _view.Initialize(_sceneModel.QuestRuleMasters.Count > 0, _sceneModel.IsAccel, _sceneModel.IsAutoSpecialAbility);
        _view.AccelToggleObservable.Subscribe(_sceneModel.UpdateAccel);
        _view.AutoSpecialAbilityToggleObservable.Subscribe(_sceneModel.UpdateAutoSpecialAbility);
        // Until the tutorial is finished, the limit of level 1 applies, whatever the player's
        // level. The result is read once here and not updated later.
        _currentLevelStatusMaster = _playerMasterModel.GetPlayerLevelStatusMaster(
            _tutorialManager.IsFinishTutorial ? _playerDataModel.Player.Level : 1
        );
        // Needs the level's limit from the step above.
        ShowTotals();
        _partyModel.OnUnitDicReplaceObservable.Subscribe(_ => ShowTotals()).AddTo(this);
        _view.EnemyInfoButtonObservable.Subscribe(_ => ShowDialog(EnemyInfo(), _enemyInfoDialog));
        _view.RuleButtonObservable.Subscribe(_ =>
            ShowDialog(new QuestRuleListDialogData(_sceneModel.QuestRuleMasters), SharedDialogs.QuestRuleList)
        );
        if (_questEnemies.IsFavoured(_sceneModel.QuestMaster))
            ShowEventEffects();
        // Several enemies of one element need only one mark, hence Distinct.
        _view.SetEnemyAttributes([.. EnemyInfo().EnemyUnitMasters.Select(static enemy => enemy.ElementType).Distinct()]);
    }

    /// <summary>Adds a button for an event's bonuses to the header that all screens share.</summary>
    void ShowEventEffects()
    {
        _shareHeaderPresenter = ShareHeaderPresenter.Find();
        _shareHeaderPresenter?.AddContent(_view.EventEffectButton, _view.EventEffectButtonOffsetPos.X, _view.EventEffectButtonOffsetPos.Y);
        _view.SetActiveEventEffectButton(true);
        _view.EventEffectButtonObservable.Subscribe(_ =>
        {
            // Descending order puts true before false, and the sort is stable: of the events A, B
            // and C, if only B favours the quest, the result is B, A, C.
            var quest = _sceneModel.QuestMaster!;
            // The dialog shows the first event. If several are open, put one that has a bonus for this quest first.
            _eventEffectDialogModel.SetEventCodes([
                .. _questEnemies
                    .EventsOf(quest)
                    .Sections.Select(static section => section.EventCode)
                    .OrderByDescending(code => _questEnemies.Favours(code, quest)),
            ]);
            ShowModelDialog(_eventEffectDialogModel);
        });
    }

    protected override void OnDestroyed()
    {
        // Fails both when no button was added and when the shared header is already gone, so only
        // a living header is touched.
        if (_shareHeaderPresenter is { IsGone: false } header)
            header.RemoveAdditionalContent();
    }

    EnemyInfoDialogData EnemyInfo() => _questEnemies.Of(_sceneModel.QuestMaster);

    void ShowTotals()
    {
        // Sums over the enum's values, so a new squad index is counted without a change here.
        // Without level data the limit is 0. HeaderView prefers the rule's limit if it is at least
        // 1, and SortieChecks.CostLimit does the same, so keep the two in step.
        var parties = Enum.GetValues<PartyEnum.PARTY_INDEX>();
        _view.SetContent(
            parties.Sum(_partyModel.GetPartyPower),
            parties.Sum(_partyModel.GetPartyCost),
            _currentLevelStatusMaster?.MaxPartyCost ?? 0,
            _sceneModel.RuleCostLimit
        );
    }
}
