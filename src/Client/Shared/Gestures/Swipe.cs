/*
 * Turns the first touch into left and right swipe signals. OnFrame passes the touch's phase to
 * BeginTouch, FollowingTouch or ResetSwipe, then JudgementSwipe checks the distance and time
 * gathered so far. A swipe is therefore sent while the finger is still moving, not when it lifts.
 * Touch input is held only while the component is enabled.
 */
namespace Tarvo.Core.Component;

/// <summary>Detects quick swipes of the first finger to the left or right.</summary>
public class Swipe : Mirel.Engine.Component
{
    readonly Signal _leftSwipe = new(),
        _rightSwipe = new();
    IDisposable? _touches;
    bool _isTouchNow;
    float _touchPosX,
        _diff,
        _elapsedTime;

    /// <summary>The minimum distance, in screen units.</summary>
    public float Threshold { get; set; } = 150;

    /// <summary>The maximum duration, in seconds.</summary>
    public float ValidTime { get; set; } = 0.8f;

    public AudioClip? SwipeSe { get; set; }

    public Observable<Unit> LeftSwipeObservable => _leftSwipe;
    public Observable<Unit> RightSwipeObservable => _rightSwipe;

    protected override void OnEnabled() => _touches = Stage.Current.Input.UseTouches();

    protected override void OnDisabled()
    {
        _touches?.Dispose();
        ResetSwipe();
    }

    protected override void OnFrame()
    {
        if (Stage.Current.Input.Touches is [var touch, ..])
            switch (touch.Phase)
            {
                case TouchPhase.Began:
                    BeginTouch(touch.Position.X);
                    break;
                case TouchPhase.Moved:
                    FollowingTouch(touch.Position.X);
                    break;
                default:
                    ResetSwipe();
                    break;
            }
        JudgementSwipe();
    }

    public void BeginTouch(float posX) => (_isTouchNow, _touchPosX) = (true, posX);

    public void FollowingTouch(float currentPosX)
    {
        if (!_isTouchNow)
            return;
        // Positive when the finger moves left: from 500 to 340 gives 160, which passes the default
        // threshold of 150 and counts as a left swipe.
        _diff = _touchPosX - currentPosX;
        _elapsedTime += Time.Delta;
    }

    public void JudgementSwipe()
    {
        if (_elapsedTime <= ValidTime && Math.Abs(_diff) >= Threshold)
        {
            var swipe = _diff < 0 ? _rightSwipe : _leftSwipe;
            // Resetting clears _isTouchNow, so the rest of the same movement is ignored until the
            // next BeginTouch and can't send a second swipe.
            ResetSwipe();
            swipe.Send();
        }
        else if (_elapsedTime > ValidTime)
            ResetSwipe();
    }

    public void ResetSwipe() => (_isTouchNow, _diff, _elapsedTime) = (false, 0, 0);
}
