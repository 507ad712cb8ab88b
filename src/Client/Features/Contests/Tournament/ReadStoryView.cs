using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Tournament;

/// <summary>The way to the event's opening. After the event it is under a lock.</summary>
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
