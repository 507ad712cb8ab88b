/*
 * Binds a recycled list cell to one chapter and drives its expansion. The list passes data to
 * UpdateItem, which loads the chapter's stages and redraws the view; SetPulledDown then opens or
 * closes the cell. The view signals once it has borrowed its buttons, and
 * InitializeDifficultyButton pairs them with the stages by index. The open chapter is also noted
 * in the shared scene model, so that a cell which receives other data can restore the expansion.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One chapter in the list. A tap expands its difficulties, or says how to unlock it.</summary>
public sealed class ChapterItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly EXBossQuestMapModels _models;

    readonly ChapterItemView _view = new();
    ChapterItemView.ChapterItemData? _data;
    /// <summary>
    /// Sorted by SortOrder; the stage at index i belongs to button i.
    /// </summary>
    IReadOnlyList<QuestStageMaster> _questStageMasters = [];

    public ChapterItemPresenter() => _view.Object.Add(this);

    public QuestGroupMaster? QuestGroupMaster => _data?.QuestGroupMaster;

    Model.EXBossQuest.SceneModel SceneModel => _models.EXBossQuestSceneModel;
    /// <summary>
    /// A chapter with an empty ReleaseQuestCode is open from the start, and a cell without data
    /// counts as locked.
    /// </summary>
    bool IsReleased => QuestGroupMaster is { ReleaseQuestCode: var code } && (code.Length == 0 || _models.IsCleared(code));
    /// <summary>
    /// Read afresh on each use, because the view swaps its buttons. It is empty while the cell is
    /// closed or still growing.
    /// </summary>
    DifficultyButtonPresenter[] Buttons => [.. _view.Difficulties.Select(static button => button.Get<DifficultyButtonPresenter>()!)];

    /// <param name="hideOthers">Collapses all chapters except the given one.</param>
    public void Initialize(InfiniteScroll infiniteScroll, Action<QuestGroupMaster> hideOthers)
    {
        _view.SetInfiniteScroll(infiniteScroll);
        _view.SetHideOthersCallback(hideOthers);
        _models.QuestModel.OnUpdateQuestCodeObservable.Skip(1).Subscribe(OnUpdateQuestCode).AddTo(this);
        _view.ChapterButtonObservable.Subscribe(_ => OnClick()).AddTo(this);
        _view.OnCreateDifficulties.Subscribe(_ => InitializeDifficultyButton()).AddTo(this);
    }

    public void UpdateItem(object itemData, int index)
    {
        // Compares references, and must come before the next line replaces _data. A new data
        // object for the same chapter counts as other.
        var isOther = itemData != _data;
        if ((_data = itemData as ChapterItemView.ChapterItemData) is not { QuestGroupMaster: var chapter } data)
            return;
        if (isOther)
            _questStageMasters =
            [
                .. _models
                    .QuestStageMasterModel.GetQuestStageMastersByQuestGroupCode(chapter.Code)
                    .OrderBy(static stage => stage.SortOrder),
            ];
        // All is true for an empty list, so a chapter without stages shows no attention mark.
        var isAllClear = _questStageMasters.All(SceneModel.IsQuestStageCleared);
        _view.UpdateItem(data, IsReleased, isAllClear, index).Forget();
        // A redraw with the same data must skip this, since it would give the buttons back and
        // restart the height animation.
        if (isOther)
            SetPulledDown(SceneModel.IsPullDowned && SceneModel.QuestGroupMaster == chapter);
        foreach (var button in Buttons)
            button.UpdateCompleteIcon();
    }

    /// <summary>Expands the chapter and scrolls to it, without animation.</summary>
    public void Show(int index)
    {
        SceneModel.IsPullDowned = true;
        SetPulledDown(true);
        _view.MoveAt(index);
    }

    public void Hide() => _view.Hide();

    public async Task ReleaseStage(QuestStageMaster nextStageMaster, int index)
    {
        if (QuestGroupMaster?.Code != nextStageMaster.QuestGroupCode)
            return;
        // This creates the buttons again: the stage whose box was opened is complete, and the next one still locked.
        Show(index);
        // MoveAt has finished the expansion inside Show, so the buttons exist here without waiting
        // for the animation.
        if (Array.Find(Buttons, button => button.QuestStageMaster == nextStageMaster) is { } next)
            await next.LockBreakAnimation();
    }

    void SetPulledDown(bool isDown)
    {
        if (isDown)
            _view.Show(QuestGroupMaster!, _questStageMasters);
        else
            _view.Hide();
    }

    void InitializeDifficultyButton()
    {
        foreach (var (index, button) in Buttons.Index())
            button.Initialize(_questStageMasters[index], index);
    }

    void OnUpdateQuestCode(string questCode)
    {
        if (
            _data is not null
            && _models.QuestModel.GetQuestByCode(questCode) is not null
            && _models.QuestMasterModel.GetQuestMaster(questCode)?.QuestGroupCode == _data.QuestGroupMaster.Code
        )
            UpdateItem(_data, _view.Index);
    }

    void OnClick()
    {
        if (QuestGroupMaster is not { } chapter)
            return;
        if (!IsReleased)
        {
            Utility.ShowToast(QuestTexts.OpensAfterWithCategory(_models.QuestMasterModel, chapter.ReleaseQuestCode), Object.Id);
            return;
        }
        SetPulledDown(!_view.IsPullDowned);
        // Otherwise a double click would open the chapter and close it again.
        Stage.Current.Input.RenewFront();
        SceneModel.SetSelectGroupCode(chapter.Code);
        // Use the view's state: changing tabs collapses cells without updating the model.
        SceneModel.IsPullDowned = _view.IsPullDowned;
    }
}
