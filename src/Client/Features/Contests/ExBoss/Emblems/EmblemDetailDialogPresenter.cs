/*
 * Fills the emblem dialog with the emblems whose RequiredPoint exceeds the player's points. The
 * first of them is shown as the next one, which relies on EmblemMasters being in rising order of
 * points.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the player's emblem, the progress towards the next one, and all that are still to come.</summary>
public sealed class EmblemDetailDialogPresenter : BaseDialogPresenter<EmblemDetailDialogView, EmblemDialogData>
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    protected override void Initialize(EmblemDialogData data)
    {
        // Numbers the emblems before filtering, so rows keep their place in the whole list: with
        // two of five reached, they read 3, 4 and 5.
        var ahead = _sceneModel.EmblemMasters.Index().Where(emblem => emblem.Item.RequiredPoint > data.CurrentPoint).ToList();
        // The maximum is the number of quests in the target chapters.
        var maxPoint = _sceneModel
            .TargetGroupMasterDic.Values.SelectMany(static chapters => chapters)
            .Sum(chapter => _questMasterModel.GetQuestMastersByGroupCode(chapter.Code).Count);
        _view.SetData(data, ahead is [var next, ..] ? next.Item : null, maxPoint);
        if (data.CurrentCode.Length == 0)
            _view.SetNullEmblem();
        foreach (var ((index, emblem), row) in ahead.Zip(_view.CreateEmblemListContents(ahead.Count)))
            row.Initialize(index + 1, emblem);
        AnswerOn(_view.OnCloseButtonObservable, ButtonMode.CLOSE);
    }
}
