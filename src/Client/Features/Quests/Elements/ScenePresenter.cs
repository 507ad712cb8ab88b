/*
 * Switches the material quest screen between two layers, the category buttons and the quest list,
 * and sets the shared back and help buttons to match. The constructor builds the layers; OnCreated
 * initializes their presenters, subscribes to ShowQuestCommand and picks the first layer. From
 * then on the scene model sends the command, and OnChangeShowQuest hides one layer before it shows
 * the other.
 */
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter.ElementQuestList;

/// <summary>The material quests: first the categories, then the quests of one of them.</summary>
public sealed class ScenePresenter : BasePresenter
{
    /// <summary>
    /// The layer names are also the keys passed to ShowComponent and HideComponent, so both uses
    /// must share these constants.
    /// </summary>
    const string MainButtons = "MainButtons";
    const string QuestList = "QuestList";

    [Inject]
    readonly Model.ElementQuest.SceneModel _groupModel;

    [Inject]
    readonly Model.ElementQuestList.SceneModel _sceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly NavigatorModel _navigatorModel;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    readonly ElementMainButtonsPresenter _mainButtonsPresenter = new();
    readonly ElementListPresenter _listPresenter = new();
    readonly HeaderPresenter _headerPresenter = new();
    readonly ViewComponent _viewComponent;

    public ScenePresenter()
    {
        var (buttons, list) = (Ui.ComingLayer(MainButtons, _mainButtonsPresenter), Ui.ComingLayer(QuestList, _listPresenter));
        _viewComponent = new ViewComponent(Coming(buttons), Coming(list));
        _headerPresenter.Place.Pin(.5f, 1).At(0, -124).Sized(520, 64);
        var guide = new NavigatorPresenter();
        guide.Place.Pin(0, 0).At(110, 32);
        buttons.Put(guide);
        var screen = Ui.Layer("ElementQuestList", buttons, list, _headerPresenter);
        screen.Add(_viewComponent);
        screen.Add(this);
    }

    static ComponentChild Coming(SceneObject part) =>
        new(part)
        {
            Silent = true,
            InMove = ComponentChild.MoveTo.Up,
            InScale = ComponentChild.ScaleTo.None,
            OutMove = ComponentChild.MoveTo.Down,
            OutScale = ComponentChild.ScaleTo.None,
            MoveDelta = 48,
            Duration = .2f,
        };

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _mainButtonsPresenter.Initialize();
        _navigatorModel.Initialize(NavigatorEnum.FUNCTION_KIND.ELEMENT_QUEST_LIST, null);
        _listPresenter.Initialize();
        // Must come before the branch below: SetTargetQuestCategoryMaster sends true at once, and
        // the list opens only through this handler.
        _sceneModel.ShowQuestCommand.Subscribe(isOn => OnChangeShowQuest(isOn).Forget()).AddTo(this);
        if (_sceneModel is { TargetQuestCategoryMaster: { } last, ReverseLookup: false })
        {
            // Has to precede SetTargetQuestCategoryMaster, which picks the group by this code and
            // then forgets it. The group model's own copy is emptied next, so it counts for one
            // opening only.
            _sceneModel.SetFirstSelectGroupCode(_groupModel.FirstOpenGroupCode);
            _groupModel.SetFirstOpenGroupCode("");
            _sceneModel.SetTargetQuestCategoryMaster(last);
        }
        else
            OnChangeShowQuest(false).Forget();
    }

    async Task OnChangeShowQuest(bool isOn)
    {
        // OnCreated also passes false for a reverse lookup. That case falls through to the quest
        // list, but without the back action.
        if (!isOn && !_sceneModel.ReverseLookup)
        {
            _sharedSceneModel.SetHelpButtonAction(null);
            await _viewComponent.HideComponent(QuestList);
            await _viewComponent.ShowComponent(MainButtons);
            return;
        }
        // A player who came for one quest leaves the screen with "back".
        if (isOn)
            _sharedSceneModel.SetBackButtonAction(
                () =>
                {
                    // Sends false, which runs this method again and brings the categories back.
                    _sceneModel.BackQuestList();
                    _headerPresenter.ShowEX(true);
                },
                false
            );
        // Relies on the required items that the scene model collected when it chose the group.
        _headerPresenter.ShowEX(_sceneModel.ExistRequireItemQuest(DefineValue.TRAINING_TICKET_EX));
        _sharedSceneModel.SetHelpButtonAction(OnClickHelpButton);
        await _viewComponent.HideComponent(MainButtons);
        await _viewComponent.ShowComponent(QuestList);
    }

    void OnClickHelpButton() => ShowWebPage("ヘルプ", _webUrlModel.GetHelpUrl() + HelpPages.QueryOf(SceneHelpEnum.TYPE.ElementQuest));

    protected override void OnDestroyed()
    {
        _sharedSceneModel.SetHelpButtonAction(null);
        _sharedSceneModel.SetBackButtonAction(null, false);
    }
}
