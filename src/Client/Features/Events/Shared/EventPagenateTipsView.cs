using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An event's pages needn't be read to the end: they have a way out in the corner.</summary>
public sealed class EventPagenateTipsView : TipsDialogView
{
    readonly CustomButton _closeMark = Ui.IconButton(Sign.Close, Act.Quiet, 72).Named("CloseMark");

    public EventPagenateTipsView()
    {
        _closeMark.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _pages.Put(_closeMark.Placed(static p => p.Pin(1, 1).At(16, 16)));
    }

    public Observable<Unit> CloseObservable => onClick_CloseButton.Merge(_closeMark.Clicked);
}
