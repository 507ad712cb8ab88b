using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The same message, with a mascot that looks sorry.</summary>
public sealed class ErrorSimpleMessageDialogView : SimpleMessageDialogView
{
    public ErrorSimpleMessageDialogView()
    {
        var sorry = Ui.Figure(Cast.Pukuri with { Feels = Mood.Panic }, 150);
        sorry.Place.Pin(0, 1).At(160, -14);
        sorry.Place.Pivot = new(.5f, 0);
        _dialogRectTransform.Put(sorry);
    }
}
