/*
 * Puts a single button on a stretched area and passes its clicks on as a stream, so the reaction
 * stays with the presenter.
 */
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A minimal view: one button.</summary>
public sealed class ServerSampleView : BaseView
{
    readonly CustomButton _sampleButton = Ui.Primary("ログイン");

    public ServerSampleView()
    {
        Place.Stretch();
        this.Put(_sampleButton);
    }

    public Observable<Unit> OnClickStartButton => _sampleButton.Clicked;
}
