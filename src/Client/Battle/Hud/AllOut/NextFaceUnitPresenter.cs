using Mirel.Engine;
using R3;
using Tarvo.Model.Battle;

namespace Tarvo.Presenter.AllOutBattle;

/// <summary>Who takes the next face that gets free.</summary>
public sealed class NextFaceUnitPresenter : BasePresenter
{
    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    readonly UnitIconPresenter _unitIconPresenter = new();
    readonly SceneObject _body;

    public NextFaceUnitPresenter()
    {
        var tag = Ui.Text(Type.Tag with { Size = 20 }, "つぎ").Placed(static p => p.Pin(.5f, 1).At(0, 20).Sized(80, 28));
        _body = Ui.Layer("Next", _unitIconPresenter.Placed(static p => p.Stretch()), tag);
        Object.Put(_body);
    }

    protected override void OnStarted()
    {
        _unitIconPresenter.SetButtonActive(false);
        _unitIconPresenter.SetIsShowDetailDialog(false);
        _playerPartyModel.OnUpdateNextFaceUnitObservable.OnMainThread().Subscribe(_ => SetNextFaceUnit()).AddTo(this);
        SetNextFaceUnit();
    }

    void SetNextFaceUnit()
    {
        var next = _playerPartyModel.NextFaceUnit?.UnitMaster;
        _body.Active = next is not null;
        if (next is not null)
            _unitIconPresenter.SetIconWithMaster(next);
    }
}
