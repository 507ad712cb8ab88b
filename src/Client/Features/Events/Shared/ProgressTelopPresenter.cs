using Mirel.Engine;
using R3;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.EventMap;

namespace Tarvo.Presenter.EventMap;

/// <summary>Names, on an event's curtain, the stage of an adventure that the player is about to see.</summary>
public sealed class ProgressTelopPresenter : Component
{
    readonly ProgressTelopView _view = new();

    public ProgressTelopPresenter(EventTransitionAnimator curtain)
    {
        _view.Object.Add(this);
        curtain.StartAnimationObservable.Subscribe(data =>
            Initialize(
                data is EventMapModels { EventMapSceneModel: { IsAdventure: true } adventure }
                    ? $"{adventure.EventMaster?.Name}\n{adventure.CurrentAdventureQuestGroupMaster?.Title}"
                    : ""
            )
        );
    }

    public void Initialize(string telop) => _view.SetTelop(telop);
}
