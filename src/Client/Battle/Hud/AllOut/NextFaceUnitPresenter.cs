/*
 * Keeps a portrait in step with the party's next unit, and hides it when nobody is waiting. The
 * icon's object is handed to the view, which frames it, while this presenter goes on the view's
 * object.
 */
using Tarvo.Model.Battle;
using Tarvo.View.AllOutBattle;

namespace Tarvo.Presenter.AllOutBattle;

/// <summary>Shows the unit that gets the next free face.</summary>
public sealed class NextFaceUnitPresenter : BasePresenter
{
    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly NextFaceUnitView _view;

    public NextFaceUnitPresenter()
    {
        _view = new(_unitIconPresenter.Object);
        _view.Object.Add(this);
    }

    protected override void OnStarted()
    {
        // The portrait is only for display, so its button and its detail dialog are turned off.
        _unitIconPresenter.SetButtonActive(false);
        _unitIconPresenter.SetIsShowDetailDialog(false);
        _playerPartyModel.OnUpdateNextFaceUnitObservable.OnMainThread().Subscribe(_ => SetNextFaceUnit()).AddTo(this);
        // Draws the present state once, without waiting for the first update.
        SetNextFaceUnit();
    }

    void SetNextFaceUnit()
    {
        var next = _playerPartyModel.NextFaceUnit?.UnitMaster;
        _view.SetActive(next is not null);
        if (next is not null)
            _unitIconPresenter.SetIconWithMaster(next);
    }
}
