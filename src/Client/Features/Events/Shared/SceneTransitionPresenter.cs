/*
 * Waits for the curtain's animator to start, then writes the event's name and the stage's title on
 * two lines. The text comes with the start signal, so the curtain can be built before the map's
 * data is known.
 */
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.EventMap;

/// <summary>Shows the title of the adventure's stage on an event's curtain.</summary>
public sealed class SceneTransitionPresenter : Component
{
    readonly ProgressTelopPresenter _progressTelopPresenter = new();

    public SceneTransitionPresenter(EventTransitionAnimator eventTransitionAnimator)
    {
        _progressTelopPresenter.Object.Add(this);
        eventTransitionAnimator.StartAnimationObservable.Subscribe(OnStartAnimation);
    }

    void OnStartAnimation(object? data)
    {
        // Other data leaves the caption as it is, while a map without an adventure clears it.
        if (data is EventMapModels { EventMapSceneModel: var map })
            _progressTelopPresenter.Initialize(
                map.IsAdventure ? $"{map.EventMaster?.Name}\n{map.CurrentAdventureQuestGroupMaster?.Title}" : ""
            );
    }
}
