/*
 * Drives one difficulty cell: it joins the quest's master data with the player's clear record,
 * hands the result to the view, and follows the shared selection in SceneModel. Initialize is the
 * path for a live cell, filling it and then subscribing to selection changes and to taps on a
 * disabled button. UpdateItem only fills the cell. Taps on an enabled cell leave through
 * OnClickObservable, and the owner decides what they do.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.AllOutBattleChallenge;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.AllOutBattleChallenge;

namespace Tarvo.Presenter.AllOutBattleChallenge;

/// <summary>One difficulty, locked until the player has won the previous one.</summary>
public sealed class QuestCellItemPresenter : BasePresenter, IScrollItem
{
    const string CELL_SELECT_ANIMATION_NAME = "Select";
    const string CELL_UNSELECT_ANIMATION_NAME = "UnSelect";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly QuestCellItemView _view = new();
    readonly AnimatorPresenter _animatorPresenter;
    /// <summary>
    /// SetData replaces this row. Clicks and selection changes read the field when they happen, so
    /// they use the row set last.
    /// </summary>
    AllOutBattleQuestMaster _allOutBattleQuestMaster = new();
    string _prevAnimationStateName = "";

    public QuestCellItemPresenter()
    {
        _view.Object.Add(this);
        _animatorPresenter = new(_view.Animator);
    }

    public Observable<AllOutBattleQuestMaster> OnClickObservable => _view.OnClickObservable.Select(_ => _allOutBattleQuestMaster);

    public void Initialize(QuestMaster questMaster, bool isOpen)
    {
        // Fill the cell first: the selection handler compares codes against the row that SetData
        // stores.
        SetData(questMaster, isOpen);
        // An empty code means that nothing is selected. It is filtered out, so clearing the
        // selection leaves the cell's look unchanged.
        _sceneModel.OnSelectAllOutBattleQuestMaster.Where(static code => code.Length > 0).Subscribe(OnSelectQuestMaster).AddTo(this);
        // The button is disabled when the battle is closed or the quest is locked. If isOpen is
        // true, the lock must be the cause, so the toast names the quest to clear first.
        _view
            .OnClickWhenNotInteractableObservable.Subscribe(_ =>
                Utility.ShowToast(isOpen ? ReleaseConditionOf(questMaster) : ExpiredNoticeView.Message, Object.Id)
            )
            .AddTo(this);
    }

    /// <summary>Difficulties in a scroll list are for display only.</summary>
    public void UpdateItem(object itemData, int index)
    {
        if (itemData is QuestMaster questMaster)
            SetData(questMaster, isOpen: false);
    }

    void SetData(QuestMaster questMaster, bool isOpen)
    {
        // First throws if no row has this quest code, so every quest shown needs a row in the
        // scene model.
        _allOutBattleQuestMaster = _sceneModel.AllOutBattleQuestMasters.First(row => row.QuestCode == questMaster.Code);
        // A quest without a release code has no predecessor and is never locked.
        var isLock = questMaster.ReleaseQuestCode.Length > 0 && !IsCleared(questMaster.ReleaseQuestCode);
        _view.SetData(questMaster, _allOutBattleQuestMaster, IsCleared(questMaster.Code), isLock, isOpen);
    }

    bool IsCleared(string questCode) => _questModel.GetQuestByCode(questCode) is { TotalClearCount: > 0 };

    string ReleaseConditionOf(QuestMaster quest)
    {
        var before = _questMasterModel.GetQuestMaster(quest.ReleaseQuestCode);
        return $"{_questMasterModel.GetQuestGroupMaster(before?.QuestGroupCode)?.Title}/{before?.Title}をクリアで解放";
    }

    void OnSelectQuestMaster(string code)
    {
        var isSelected = code == _allOutBattleQuestMaster.Code;
        PlayAnimation(isSelected ? CELL_SELECT_ANIMATION_NAME : CELL_UNSELECT_ANIMATION_NAME);
        _view.SetActiveSelectedObject(isSelected);
    }

    void PlayAnimation(string stateName)
    {
        if (stateName == _prevAnimationStateName)
            return;
        _prevAnimationStateName = stateName;
        // A clip interrupted at 0.4 hands over at 0.4 instead of restarting. At 1 or more it has
        // finished, so the next one starts from 0.
        var time = _animatorPresenter.NormalizedTime;
        _animatorPresenter.StopPrevClipAndPlayAnimation(stateName, normalizedTime: time < 1 ? time : 0);
    }
}
