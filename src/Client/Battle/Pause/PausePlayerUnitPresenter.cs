/*
 * Fills one position of a party from a unit in the battle and the player's own record of it, found
 * by unit code. The card shows the battle state through Show, while the face and the button open
 * the details of the owned unit.
 */
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>A position in a party. Its face and its button open the unit's details.</summary>
public sealed class PausePlayerUnitPresenter : BasePauseUnitPresenter
{
    [Inject]
    readonly DetailDialogModel _unitDetailDialogModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly UnitFaceIconPresenter _unitFaceIconPresenter = new();
    readonly PausePlayerUnitView _pausePlayerUnitView;

    public PausePlayerUnitPresenter() => (_pausePlayerUnitView = new(_unitFaceIconPresenter)).Object.Add(this);

    public void Initialize(PlayerUnitModel? unit)
    {
        // Only the frame is hidden, so the view still takes up its space in the grid.
        _pausePlayerUnitView.Frame.Object.Active = unit is not null;
        if (unit is null)
            return;
        Show(_pausePlayerUnitView, unit);
        var owned = _unitModel.GetUnitByCode(unit.BattlePlayerUnitDTO.UnitCode);
        _unitFaceIconPresenter.Initialize(unit.IsAlive, owned);
        // Without an owned unit the face disappears but the button stays, and a click on it ends
        // in the error message of OpenDetail.
        _unitFaceIconPresenter.Object.Active = owned is not null;
        _unitFaceIconPresenter.OnClickAsObservable.Subscribe(OpenDetail).AddTo(this);
        _pausePlayerUnitView.OnClick_UnitInfoButton.Subscribe(_ => OpenDetail(owned)).AddTo(this);
    }

    void OpenDetail(UnitDTO? owned)
    {
        if (owned is null)
        {
            ShowSimpleMessage("error", "no unit data");
            return;
        }
        _unitDetailDialogModel.Unit = owned;
        ShowModelDialog(_unitDetailDialogModel);
    }
}
