using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>
/// A short play between a skipped quest and its results. It ends with the motion; when nobody can move, at once, so that the player is
/// never held up.
/// </summary>
public sealed class SkipAnimationDialogPresenter : BaseDialogPresenter<SkipAnimationDialogView>
{
    [Inject]
    readonly SkipAnimationDialogModel _model;

    [Inject]
    readonly SkipResultDialogModel _skipResultDialogModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    public override void Initialize(DialogData? data)
    {
        _view.PlaySE(_model.PresetMotionData?.IsAreaLiberation == true);
        Play().Forget();
    }

    async Task Play()
    {
        try
        {
            var preset = _model.PresetMotionData;
            if (preset is { ChangeParentPos: true })
                _view.SetParentPos(preset.ParentPos);
            // Places that open without a figure of their own are opened by the player's favourite.
            var asset = preset is { AssetPath.Length: > 0 }
                ? preset.AssetPath
                : _unitMasterModel.GetUnitMaster(_profileModel.Profile.UnitCode)?.SDName;
            await _view.PlayMotion(asset ?? "", preset is { MotionName.Length: > 0 } ? preset.MotionName : SDMotionEnum.GetAttackName);
        }
        finally
        {
            if (!IsGone)
                OnEnd();
        }
    }

    void OnEnd()
    {
        var (isMotionOnly, skipped) = (_model.IsSHowMotionOnly, _model.SkippedQuestMaster);
        _model.ResetIsShowMotionOnlyFlag();
        _model.ResetMotionData();
        _model.ResetSkippedQuestMaster();
        if (!isMotionOnly)
        {
            if (_model is { IsAllOutBattle: true, ResultForAllOutBattle: { } score })
                _skipResultDialogModel.Initialize(score);
            else if (_model.Result is { } result)
                _skipResultDialogModel.Initialize(result);
            _skipResultDialogModel.SetSkippedQuestMaster(_model.IsAllOutBattle ? null : skipped);
            ShowModelDialog(_skipResultDialogModel);
        }
        Answer(ButtonMode.CLOSE);
    }
}
