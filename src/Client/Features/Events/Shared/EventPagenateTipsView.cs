using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An event's pages needn't be read to the end: they have a way out in the corner.</summary>
public sealed class EventPagenateTipsView : TipsDialogView
{
    readonly CustomButton _closeMark = Ui.CloseMark();

    public EventPagenateTipsView() => _pages.Put(_closeMark);

    public Observable<Unit> CloseObservable => onClick_CloseButton.Merge(_closeMark.Clicked);
}
