using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lets a figure perform one motion. Ends even if there is no figure, so that the player is never stuck.</summary>
public sealed class SkipAnimationMainPresenter : BasePresenter
{
    readonly SkipAnimationMainView _view = new();

    [Inject]
    readonly SkipAnimationDialogModel _model;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    public SkipAnimationMainPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        _model.UnitCodeObservable.Subscribe(OnUnitCode).AddTo(this);
        _model.SetSdDataObservable.Subscribe(motion => StartAnimation(motion).Forget()).AddTo(this);
    }

    void OnUnitCode(string unitCode) =>
        StartAnimation(new() { AssetPath = unitCode.Length == 0 ? "" : _unitMasterModel.GetUnitMaster(unitCode)?.SDName ?? "" }).Forget();

    async Task StartAnimation(SkipAnimationDialogModel.MotionData motion)
    {
        try
        {
            if (motion.ChangeParentPos)
                _view.SetParentPos(motion.ParentPos);
            // Even without a figure, let the dialog open first.
            await (motion.AssetPath.Length > 0 ? _view.CreateSD(motion.AssetPath) : Wait.NextFrame(Gone));
            await _view.PlayMotion(motion.MotionName.Length > 0 ? motion.MotionName : SDMotionEnum.GetAttackName);
        }
        finally
        {
            if (!IsGone)
                OnEnd();
        }
    }

    void OnEnd()
    {
        _model.OnEnd();
        _view.SDDestroy();
    }
}
