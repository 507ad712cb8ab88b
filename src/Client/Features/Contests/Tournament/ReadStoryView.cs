/*
 * Keeps one button with two independent settings: it is visible only if a story exists, and usable
 * only while the event is open. Taps on the locked button come out as their own stream, so that
 * the owner can answer them.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Tournament;

/// <summary>The button for the event's opening story, locked after the event.</summary>
public sealed class ReadStoryView : BaseView
{
    readonly CustomButton _button = Ui.Quiet("ストーリー", Sign.Book);

    public ReadStoryView() => this.Put(_button.Placed(static p => p.Stretch()));

    public Observable<Unit> OnClickButtonAsObservable => _button.Clicked;
    public Observable<Unit> OnClickLockButtonAsObservable => _button.OnPointerClickWhenNotInteractableObservable();

    public void Initialize(bool isOpen, bool existStory)
    {
        _button.Object.Active = existStory;
        _button.Lock(!isOpen);
    }
}
