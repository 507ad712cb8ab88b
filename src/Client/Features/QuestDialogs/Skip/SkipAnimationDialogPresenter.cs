/*
 * Plays one motion, then opens the results if there are to be any, and closes. Initialize sends a
 * preset motion or the profile's unit through the model to Main, which plays it and reports the
 * end through EndCommand. The caller has to store the result or the preset in the model before the
 * dialog opens.
 */
using Mirel.MVRP.Data;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A short animation before the results of a skipped quest, or for an area that opens. It closes after the motion.</summary>
public sealed class SkipAnimationDialogPresenter : BaseDialogPresenter<SkipAnimationDialogView>
{
    [Inject]
    readonly SkipAnimationDialogModel _model;

    [Inject]
    readonly SkipResultDialogModel _skipResultDialogModel;

    [Inject]
    readonly ProfileModel _profileModel;

    public override void Initialize(DialogData? data)
    {
        // A preset's own background comes first, then that of the skipped quest. With neither, the
        // meadow is shown.
        var place = _model.PresetMotionData is { BgAssetName.Length: > 0 } there
            ? there.BgAssetName
            : _model.SkippedQuestMaster?.BgAssetName;
        _view.SetLand(place is null ? Land.Meadow : new Land(place));
        _view.PlaySE(_model.PresetMotionData?.IsAreaLiberation == true);
        // Main has to subscribe before the motion is sent below, because the model's signals don't
        // repeat old values.
        _view.Main.Initialize();
        _model.EndCommand.Take(1).Subscribe(_ => OnEnd()).AddTo(this);
        if (_model.PresetMotionData is { } preset)
            _model.SetMotionData(preset);
        else
            _model.SetUnitCode(_profileModel.Profile.UnitCode);
    }

    void OnEnd()
    {
        // Read before the resets, which clear both. The resets keep this run's preset and quest
        // out of the next one.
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
            // The skipped quest is passed on only for an ordinary quest; an all-out battle clears
            // it in the results.
            _skipResultDialogModel.SetSkippedQuestMaster(_model.IsAllOutBattle ? null : skipped);
            ShowModelDialog(_skipResultDialogModel);
        }
        Answer(ButtonMode.CLOSE);
    }
}
