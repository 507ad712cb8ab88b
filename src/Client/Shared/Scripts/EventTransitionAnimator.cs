/*
 * Hands the stored object to subscribers, then plays the first clip found and waits for its end;
 * SetDataObject has to come before StartAnimation.
 */
using Mirel.MVRP;

namespace Tarvo.Shared;

/// <summary>Plays its object's clip once during a screen change, then destroys the object.</summary>
public sealed class EventTransitionAnimator : TransitionAnimator
{
    readonly Signal<object?> _startAnimationCommand = new();
    object? _dataObject;

    public Observable<object?> StartAnimationObservable => _startAnimationCommand;

    public override void SetDataObject(object? objectData) => _dataObject = objectData;

    public override async Task StartAnimation()
    {
        try
        {
            _startAnimationCommand.Send(_dataObject);
            if (Object.GetInChildren<ClipPlayer>() is { } animation)
            {
                animation.Play();
                await Wait.While(() => animation.IsPlaying, Gone);
            }
        }
        finally
        {
            // Reached at once without a clip, and also if a subscriber or the wait throws.
            Object.Destroy();
        }
    }
}
