/*
 * Fills one chapter's card, adds a card for each open side story, and wires the taps of them all.
 * Initialize has to run before PlayReleaseAnimation, since it records which panels the last
 * victory unlocked; a code without a record gives a task that is already complete. A tap on an
 * unlocked card hands its group to the main quest scene, and a tap on a lock explains the
 * condition in a toast.
 */
using Mirel.MVRP;
using Tarvo.Shared;
using Tarvo.View.MainQuestList;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>A chapter with its side stories, which leads to their maps.</summary>
public sealed class ChapterPanelPresenter : ChapterPanelBasePresenter
{
    readonly ChapterPanelView _view;

    /// <summary>The panels that the last victory has unlocked, by the codes of their groups.</summary>
    readonly Dictionary<string, IChapterPanel> _releaseChapterItemDic = [];

    [Inject]
    readonly Model.MainQuestList.SceneModel _sceneModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    public ChapterPanelPresenter()
        : this(new ChapterPanelView()) { }

    ChapterPanelPresenter(ChapterPanelView view)
        : base(view) => _view = view;

    public void Initialize(QuestGroupMaster mainGroupMaster)
    {
        SetContent(mainGroupMaster, IsQuestLocked(mainGroupMaster), OpensNow(mainGroupMaster));
        Bind(this, mainGroupMaster);
        SetAnotherQuest(mainGroupMaster);
    }

    void SetAnotherQuest(QuestGroupMaster chapter)
    {
        // A side story that isn't open gets no card, and so no entry for the release animation
        // either.
        foreach (var side in _questMasterModel.GetQuestGroupMastersByParentCode(chapter.Code).Where(static group => group.IsOpen))
        {
            var panel = _view.CreateAnotherQuest();
            panel.Initialize(side, IsQuestLocked(side), OpensNow(side));
            Bind(panel, side);
        }
    }

    bool IsQuestLocked(QuestGroupMaster group) => !_questModel.IsReleasedBy(group.ReleaseQuestCode);

    /// <summary>
    /// The length check keeps a group without a condition from matching when there was no victory,
    /// because both codes are then empty and would be equal.
    /// </summary>
    bool OpensNow(QuestGroupMaster group) => group.ReleaseQuestCode.Length > 0 && group.ReleaseQuestCode == _sceneModel.ClearedQuestCode;

    void Bind(ChapterPanelBasePresenter panel, QuestGroupMaster group)
    {
        if (OpensNow(group))
            _releaseChapterItemDic[group.Code] = panel;
        // Side story panels are bound here too, so their subscriptions end with the chapter's
        // presenter.
        panel.MainButtonObservable.Subscribe(_ => OnMainButton(group)).AddTo(this);
        panel.LockButtonObservable.Subscribe(_ => OnLockButton(group)).AddTo(this);
    }

    /// <param name="groupCode">The chapter itself, or one of its side stories.</param>
    public Task PlayReleaseAnimation(string groupCode) =>
        _releaseChapterItemDic.GetValueOrDefault(groupCode)?.LockBreakAnimation() ?? Task.CompletedTask;

    void OnMainButton(QuestGroupMaster group)
    {
        // The group has to be in the model before the scene that reads it is loaded.
        _mainQuestSceneModel.SetMaster(group, isEventMap: false, openQuestGroup: false);
        LoadScene(SceneCodes.MainQuest, assetPaths: [group.MapAssetName + AssetSuffix.Template]);
    }

    void OnLockButton(QuestGroupMaster group) =>
        Utility.ShowToast(QuestTexts.OpensAfterWithCategory(_questMasterModel, group.ReleaseQuestCode), Object.Id);
}
