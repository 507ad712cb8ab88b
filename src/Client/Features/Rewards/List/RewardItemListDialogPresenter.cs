/*
 * Fills the dialog of received rewards and answers CLOSE when it is dismissed. Initialize adds the
 * rewards up in a RewardSummary, creates rows for its entries, gives them the campaign colours and
 * only then hands over the data, because a row reads the colours while it is filled. WaitButton
 * passes the answer on, after asking for a quest release check where one is due.
 */
using Mirel.MVRP;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lists all rewards that were received at once.</summary>
public sealed class RewardItemListDialogPresenter : BaseDialogPresenter<RewardItemListDialogView, RewardItemListDialogData>
{
    const int _horizontalCount = 7;

    /// <summary>This dialog, and the reward presentation that it belongs to.</summary>
    const int LastDialogs = 2;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    public RewardItemListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(RewardItemListDialogData rewards)
    {
        var summary = new RewardSummary(rewards, _itemMasterModel);
        // With a message the grid is at most 2.6 rows high, otherwise 3; the rest is reached by
        // scrolling.
        var mostRows = rewards.MessageText.Length > 0 ? 2.6f : 3;
        foreach (var row in _view.Grid.CreateRows(summary.Entries.Count, _horizontalCount, mostRows))
            row.SetNumTextColorDic(summary.NumTextColorDic);
        // Must follow CreateRows, because the view derives the panel's width from the size that
        // the grid gets there.
        _view.Initialize(rewards.TitleText, rewards.MessageText);
        _view.Grid.UpdateItemData(RewardListItemPresenter.Rows(summary.Entries, _horizontalCount));
    }

    public override async Task<ButtonMode> WaitButton()
    {
        var button = await base.WaitButton();
        // The check is sent only on the two map scenes, and only if at most two dialogs are open.
        // With a third one it is left out.
        if (
            GetActiveSceneCode() is nameof(SceneCodes.EventMap) or nameof(SceneCodes.MainQuest)
            && _dialogManager.AllDisplayDialogs.Count <= LastDialogs
        )
            _mainQuestSceneModel.OnQuestReleaseCheckCommand.Send();
        return button;
    }
}
