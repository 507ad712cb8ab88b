/*
 * Builds a panel for each chapter of the chosen category and decides where the list comes to rest.
 * Initialize validates the code of the last victory, creates the panels, then either plays the
 * unlocking or scrolls to the chapter last played. A requested focus is applied last and so wins
 * over both. Panels are keyed by chapter code, and a side story is found through its parent's
 * code.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.MainQuestList;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>Lists the chapters of a category. Shows how the last battle unlocked some, or else starts at the last one played.</summary>
public sealed class ListUiPresenter : BasePresenter
{
    const float BlinkingTime = 1.2f;

    readonly ListUiView _view = new();
    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.Recollection);
    readonly OrderedDictionary<string, ChapterPanelPresenter> _panels = [];

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _sceneModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    public ListUiPresenter() => _view.With(_firstTipsPresenter).Object.Add(this);

    public async Task Initialize()
    {
        // This has to come before the panels are made, because each of them compares its release
        // quest with this code.
        if (!_questModel.IsClearedOnce(_sceneModel.ClearedQuestCode))
            _sceneModel.SetClearedQuestCode("");
        var category = _sceneModel.QuestCategoryMaster;
        SetListItem(_questMasterModel.GetQuestGroupMastersByCategoryCode(category?.Code));
        // An empty code means that there is no victory to show, so no lookup is made with it.
        QuestGroupMaster[] released =
            _sceneModel.ClearedQuestCode.Length == 0
                ? []
                : [.. _questMasterModel.GetQuestGroupMastersByReleaseCode(_sceneModel.ClearedQuestCode)];
        if (released.Length > 0)
            await ReleaseAnimation(released);
        else
            LastPlayedQuestFocus();
        // The jump buttons react only after the release animation has been awaited, so a jump
        // can't compete with its scrolling.
        _view.LeftJmpButtonObservable.Subscribe(_ => OnJumpScrollPos(isLeft: true)).AddTo(this);
        _view.RightJmpButtonObservable.Subscribe(_ => OnJumpScrollPos(isLeft: false)).AddTo(this);
        if (category?.Category == QuestEnum.CATEGORY.Recollection && !_firstTipsPresenter.IsTipsOpened())
            _firstTipsPresenter.ShowTips();
        if (_sceneModel.FocusQuestGroupMaster is { } focus)
        {
            // The request is used up here, so the next visit doesn't jump to the same group again.
            _sceneModel.SetFocusQuestGroupMaster(null);
            Focus(ChapterCode(focus));
        }
    }

    static string ChapterCode(QuestGroupMaster group) => group.ParentQuestGroupCode.Length == 0 ? group.Code : group.ParentQuestGroupCode;

    void SetListItem(IReadOnlyList<QuestGroupMaster> groups)
    {
        // Side stories are left out because their chapter's panel creates them. The order of
        // insertion is kept, and the jump buttons rely on it for the first and the last.
        foreach (var chapter in groups.Where(static group => group.ParentQuestGroupCode.Length == 0))
            (_panels[chapter.Code] = _view.CreateChapterItem()).Initialize(chapter);
    }

    /// <summary>Unlocks chapters first, then side stories. Skips those of other lists.</summary>
    async Task ReleaseAnimation(IEnumerable<QuestGroupMaster> released)
    {
        // True sorts after false, so the descending order puts chapters first. For side story A1,
        // chapter B and side story B1, the result is B, A1, B1, since equal keys keep their order.
        foreach (var group in released.OrderByDescending(static group => group.ParentQuestGroupCode.Length == 0))
        {
            if (!_panels.TryGetValue(ChapterCode(group), out var panel))
                continue;
            await _view.Blink(BlinkingTime);
            _view.FocusScroll(panel.Object);
            await panel.PlayReleaseAnimation(group.Code);
        }
        // Forgetting the victory keeps the same unlocking from playing again on the next visit.
        _sceneModel.SetClearedQuestCode("");
    }

    void LastPlayedQuestFocus()
    {
        if (_sceneModel.LastPlayedQuestCode.Length == 0)
            return;
        var quest = _questMasterModel.GetQuestMaster(_sceneModel.LastPlayedQuestCode);
        if (_questMasterModel.GetQuestGroupMaster(quest?.QuestGroupCode) is { } group)
            Focus(ChapterCode(group));
    }

    void Focus(string chapterCode)
    {
        // A chapter that isn't in this list leaves the scroll position as it is.
        if (_panels.TryGetValue(chapterCode, out var panel))
            _view.FocusScroll(panel.Object);
    }

    void OnJumpScrollPos(bool isLeft)
    {
        // First and Last would throw on an empty list.
        if (_panels.Count > 0)
            _view.FocusScroll((isLeft ? _panels.Values.First() : _panels.Values.Last()).Object);
    }
}
