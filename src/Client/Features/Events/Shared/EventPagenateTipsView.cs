using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The tips of an event. A close button in the corner skips the remaining pages.</summary>
public sealed class EventPagenateTipsView : TipsDialogView
{
    readonly CustomButton _closeMark = Ui.CloseMark();

    public EventPagenateTipsView() => _pages.Put(_closeMark);

    public Observable<Unit> CloseObservable => onClick_CloseButton.Merge(_closeMark.Clicked);
}
