using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter.PartyEdit;

/// <summary>Tells who the enemies are, which rules hold, and how strong and how costly the four squads are together.</summary>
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

    readonly HeaderView _view = new();
    PlayerLevelStatusMaster? _currentLevelStatusMaster;

    public HeaderPresenter() => _view.Object.Add(this);

    /// <summary>The screen knows its quest only once it is set up.</summary>
    protected override void OnCreated() => SetUp().Forget();

    async Task SetUp()
    {
        await Wait.Until(() => _sceneModel.ModelInitialized, Gone);
        _view.Initialize(_sceneModel.QuestRuleMasters.Count > 0);
        _currentLevelStatusMaster = _playerMasterModel.GetPlayerLevelStatusMaster(
            _tutorialManager.IsFinishTutorial ? _playerDataModel.Player.Level : 1
        );
        ShowTotals();
        _partyModel.OnUnitDicReplaceObservable.Subscribe(_ => ShowTotals()).AddTo(this);
        _view.EnemyInfoButtonObservable.Subscribe(_ => ShowDialog(EnemyInfo(), _enemyInfoDialog));
        _view.RuleButtonObservable.Subscribe(_ =>
            ShowDialog(new QuestRuleListDialogData(_sceneModel.QuestRuleMasters), SharedDialogs.QuestRuleList)
        );
        _view.SetEnemyAttributes([.. EnemyInfo().EnemyUnitMasters.Select(static enemy => enemy.ElementType).Distinct()]);
    }

    EnemyInfoDialogData EnemyInfo() => _questEnemies.Of(_sceneModel.QuestMaster);

    void ShowTotals()
    {
        var parties = Enum.GetValues<PartyEnum.PARTY_INDEX>();
        _view.SetContent(
            parties.Sum(_partyModel.GetPartyPower),
            parties.Sum(_partyModel.GetPartyCost),
            _currentLevelStatusMaster?.MaxPartyCost ?? 0,
            _sceneModel.RuleCostLimit
        );
    }
}
