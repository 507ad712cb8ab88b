/*
 * Shows the chapters of one category at a time in a recycled list. Initialize creates the cells
 * and tabs, subscribes to the scene model, and then opens a category through ChangeCategory, which
 * is also where a tab's toggle leads. _chapters and _selectedCategoryCode change together there,
 * and the indexes given to the list are positions in _chapters. When the model reports a stage to
 * unlock, ReleaseStage brings its chapter into view and lets the cell play the animation.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists the EX bosses' chapters in tabs, and shows how a stage is unlocked after the previous one's box was opened.</summary>
public sealed class ChapterListPresenter : BasePresenter
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly ChapterListView _view = new();
    /// <summary>
    /// Holds cells, not chapters: the chapter of a cell changes as the list reuses it.
    /// </summary>
    readonly List<ChapterItemPresenter> _chapterItemPresenters = [];
    readonly Dictionary<string, EXBossQuestCategoryTabPresenter> _categoryTabPresenters = [];
    List<QuestGroupMaster> _chapters = [];
    string _selectedCategoryCode = "";

    public ChapterListPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Is -1 while the selected chapter is not in the open category.
    /// </summary>
    int SelectedIndex => _chapters.FindIndex(chapter => chapter.Code == _sceneModel.SelectGroupCode);
    ChapterItemPresenter? SelectedCell =>
        _chapterItemPresenters.Find(cell => cell.Object.Active && cell.QuestGroupMaster == _sceneModel.QuestGroupMaster);

    public void Initialize()
    {
        _view.CreateListItems(cell =>
        {
            _chapterItemPresenters.Add(cell);
            cell.Initialize(_view.GetInfiniteScroll(), HideOthers);
        });
        // Without a selected chapter the first category opens. If there is no category either, no
        // tabs or subscriptions are made.
        if ((_sceneModel.QuestGroupMaster?.CategoryCode ?? _sceneModel.TargetGroupMasterDic.Keys.FirstOrDefault()) is not { } selected)
            return;
        foreach (var (index, code) in _sceneModel.TargetGroupMasterDic.Keys.Index())
        {
            var tab = _categoryTabPresenters[code] = _view.CreateCategoryToggle();
            tab.Initialize(_questMasterModel.GetQuestCategoryMaster(code)!, code == selected, index, _view.CategoryToggleGroup);
            // Switching tabs also turns the old one off, and only the one turned on should change
            // the list.
            tab.OnToggleObservable.Where(static change => change.IsOn)
                .Subscribe(change => ChangeCategory(change.Category.Code))
                .AddTo(this);
        }
        _sceneModel.SelectGroupCommand.Subscribe(_ => UpdateItemData(null, SelectedIndex)).AddTo(this);
        _sceneModel.ReleaseStageCommand.Subscribe(stage => ReleaseStage(stage).Forget()).AddTo(this);
        // Opens the category explicitly, since its tab was switched on before the subscription
        // above existed.
        ChangeCategory(selected);
        if (SelectedIndex is >= 0 and var shown)
        {
            // Scroll first: SelectedCell finds the chapter only once an active cell shows it.
            _view.MoveAt(shown);
            SelectedCell?.Show(shown);
            UpdateItemData(null, shown);
        }
    }

    /// <summary>Always calls FinishReleaseStage: the scene model waits for it, and taps are blocked until then.</summary>
    async Task ReleaseStage(QuestStageMaster? nextStageMaster)
    {
        if (nextStageMaster is null)
            return;
        // Lasts until the method ends, so it is released after the finally block has called
        // FinishReleaseStage.
        using var hold = HoldScreen();
        try
        {
            if (_questMasterModel.GetQuestGroupMaster(nextStageMaster.QuestGroupCode) is { } chapter)
                ChangeCategory(chapter.CategoryCode);
            if (SelectedIndex is not (>= 0 and var index))
                return;
            UpdateItemData(null, index);
            _view.MoveAt(index);
            if (SelectedCell is { } cell)
                await cell.ReleaseStage(nextStageMaster, index);
            UpdateItemData(null, index);
        }
        finally
        {
            _sceneModel.FinishReleaseStage();
        }
    }

    void ChangeCategory(string code)
    {
        // Select below can raise the toggle's event and lead back here; the code is already stored
        // by then, so the second call ends at this check.
        if (code == _selectedCategoryCode || !_sceneModel.TargetGroupMasterDic.TryGetValue(code, out var chapters))
            return;
        (_selectedCategoryCode, _chapters) = (code, [.. chapters.OrderBy(static chapter => chapter.SortOrder)]);
        _categoryTabPresenters.GetValueOrDefault(code)?.Select();
        UpdateItemData([.. _chapters.Select(static chapter => new ChapterItemView.ChapterItemData(chapter))], 0);
        // Null differs from every chapter, so each cell that has one is collapsed.
        HideOthers(null);
    }

    void UpdateItemData(ChapterItemView.ChapterItemData[]? data, int selectIndex)
    {
        _view.UpdateItemData(data, Math.Max(0, selectIndex));
        foreach (var tab in _categoryTabPresenters.Values)
            tab.UpdateBadge();
    }

    void HideOthers(QuestGroupMaster? chapter)
    {
        foreach (var cell in _chapterItemPresenters.Where(cell => cell.QuestGroupMaster != chapter))
            cell.Hide();
    }
}
