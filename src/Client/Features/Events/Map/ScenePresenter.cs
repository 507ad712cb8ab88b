/*
 * Sets up the event's screen around its map and tidies up when it goes. ModelInitialize sets the
 * back button and the header's title, AfterShowTransition opens the tips on a first visit, and
 * OnDestroyed takes the back action away again.
 */
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>The screen of an event: the stage of an adventure, a chapter's map, or a picture with signs.</summary>
public sealed class ScenePresenter() : MainQuest.ScenePresenter(new UIPresenter(new UIView())), IViewComponentAfterShowTransition
{
    [Inject]
    readonly EventMapModels _eventMapModels;

    Model.EventMap.SceneModel EventMapSceneModel => _eventMapModels.EventMapSceneModel;

    protected override void ModelInitialize()
    {
        _eventMapModels.EndSceneOnBack();
        _eventMapModels.SharedSceneModel.ShowHeader(
            true,
            EventMapSceneModel.IsAdventure ? EventMapSceneModel.GetAdventureSceneTitle() : _eventMapModels.ShownGroup?.Title ?? ""
        );
        UIPresenter.Initialize().Forget();
    }

    public Task AfterShowTransition()
    {
        // The visit is recorded only now, after the transition, because PreTransitionEvent reads
        // the same record to decide whether to play the logo animation.
        if (EventMapSceneModel.EventMaster is { } shown && !_eventMapModels.EventOpenSaveModel.IsEventContains(shown.Code))
        {
            ShowTipsDialog();
            _eventMapModels.EventOpenSaveModel.AddEventCode(shown.Code);
        }
        return Task.CompletedTask;
    }

    public void ShowTipsDialog() => ShowDialog(new(), EventPagenateTipsPresenter.Template);

    /// <summary>
    /// The action is held by a model shared between scenes, so it would otherwise still lead to
    /// this event's end from the next screen.
    /// </summary>
    protected override void OnDestroyed() => _eventMapModels.SharedSceneModel.SetBackButtonAction(null, false);
}
