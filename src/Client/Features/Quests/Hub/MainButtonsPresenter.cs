/*
 * Builds the quest hub's buttons and gives each part of the view its presenter. The constructor
 * attaches the children first and itself last; each time it is enabled, Initialize subscribes the
 * two large buttons and initialises the children. A pending MainQuest transition opens the story
 * dialog at once, as if the button had been tapped.
 */
using Mirel.MVRP;
using Tarvo.View.QuestList;
using TransitionActionEnum = Tarvo.Model.QuestList.SceneModel.TransitionActionEnum;

namespace Tarvo.Presenter.QuestList;

/// <summary>Leads from the quest hub to the story and to the material quests, and initialises the other buttons.</summary>
public sealed class MainButtonsPresenter : BasePresenter
{
    static readonly ObjectTemplate _mainQuestSelectDialog = ObjectTemplate.Of<MainQuestSelectDialogPresenter>();

    [Inject]
    readonly Model.QuestList.SceneModel _sceneModel;

    readonly MainButtonsView _view = new();
    readonly TowerQuestButtonPresenter _towerButton;
    readonly PickUpContentsPresenter _pickUpContents;
    readonly RecollectionQuestButtonPresenter _recollectionButton;
    readonly EXBossQuestButtonPresenter _exBossButton;

    public MainButtonsPresenter()
    {
        _towerButton = _view.Object.Add(new TowerQuestButtonPresenter(_view.TowerButton));
        _pickUpContents = _view.Object.Add(new PickUpContentsPresenter(_view.PickUps));
        _recollectionButton = _view.Object.Add(new RecollectionQuestButtonPresenter(_view.RecollectionButton));
        _exBossButton = _view.Object.Add(new EXBossQuestButtonPresenter(_view.EXBossButton));
        // Kept in no field, because there is nothing to call on it later: its own OnCreated fills
        // the view.
        _view.Object.Add(new DamageRankingPresenter(_view.DamageRanking));
        _view.Object.Add(this);
    }

    protected override void OnEnabled() => Initialize();

    public void Initialize()
    {
        // Initialize runs at each enabling, so the subscriptions have to end with it. If they
        // lasted for the life of the object, one tap would open several dialogs after a few
        // returns to the hub.
        _view.MainQuestButtonObservable.Subscribe(_ => OnClickMainQuestButton()).WhileEnabled(this);
        _view.MaterialQuestButtonObservable.Subscribe(_ => OnClickMaterialQuestButton()).WhileEnabled(this);
        _towerButton.Initialize();
        _pickUpContents.Initialize();
        _recollectionButton.Initialize();
        _exBossButton.Initialize();
        if (_sceneModel.TransitionAction == TransitionActionEnum.MainQuest)
            OnClickMainQuestButton();
        // Cleared after use, so that the next enabling doesn't open the dialog again.
        _sceneModel.SetNoneTransitionAction();
    }

    /// <summary>
    /// LoadQuestList gets no argument. The dialog puts the chosen category in the scene model of
    /// the chapter list before it answers.
    /// </summary>
    public void OnClickMainQuestButton() => ShowDialog(new(), _mainQuestSelectDialog, LoadQuestList);

    void LoadQuestList() => LoadScene(SceneCodes.MainQuestList);

    public void OnClickMaterialQuestButton() => EnterScene(SceneCodes.ElementQuestList);
}
