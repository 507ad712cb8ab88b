/*
 * Places a face, the shared status and a details button on the small card of a player's unit.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class PausePlayerUnitView : BasePauseUnitView
{
    public const float Width = 362;
    public const float Height = 126;

    readonly CustomButton _unitInfoButton = Ui.IconButton(Sign.Unit, Act.Quiet, 40);

    public PausePlayerUnitView(UnitFaceIconPresenter face)
        : base(displayIconNum: 4)
    {
        face.Place.Pin(0, .5f).At(6, 2);
        Frame.Put(face, Status.Spot(136, 10, Width - 152, 104), _unitInfoButton.Named("UnitInfo").Spot(Width - 50, 74, 40, 40));
        // The size is set on the view and not on Frame, so a position with a hidden frame stays as
        // wide as the others.
        this.Sized(Width, Height);
    }

    public Observable<Unit> OnClick_UnitInfoButton => _unitInfoButton.Clicked;
}
