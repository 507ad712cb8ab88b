/*
 * Fills the quest group dialog for the group code in its dialog model and keeps the cells current.
 * Initialize picks and sorts the quests, sizes the view, sets up the cells and then hands them the
 * quest codes. Later server changes and stamina updates only redraw the cells, so the order stays
 * as it was at opening.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists the quests of a group, starting with those that can still be played.</summary>
public sealed class QuestGroupDialogPresenter : BaseDialogPresenter<QuestGroupDialogView>
{
    [Inject]
    readonly QuestGroupDialogModel _dialogModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly StoryMasterModel _storyMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    IReadOnlyList<QuestMaster> _questMasters = [];

    public QuestGroupDialogPresenter() => AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        var now = ServerTime.Now;
        // False sorts before true, so quests with tries left come first, and SortOrder decides
        // within each half. In an adventure event, only quests with a story condition are kept.
        _questMasters =
        [
            .. _questMasterModel
                .GetQuestMastersByGroupCode(_dialogModel.QuestGroupCode)
                .Where(quest => quest.IsListed(now))
                .Where(quest => !_dialogModel.IsAdventureEvent || _storyMasterModel.GetConditionMasterByKindCode(quest.Code).Count > 0)
                .OrderBy(IsLimited)
                .ThenBy(static quest => quest.SortOrder),
        ];
        // One quest with a picture is enough for the wide layout.
        var hasThumbnail = _questMasters.Any(static quest => quest.ThumbnailAssetName.Length > 0);
        _view.Initialize(
            _questMasterModel.GetQuestGroupMaster(_dialogModel.QuestGroupCode)?.Title ?? "",
            hasThumbnail,
            _questMasters.Count
        );
        // At least one quest exists here, so the index is valid. The first quest may have no
        // picture itself; the view then switches the image off.
        if (hasThumbnail)
            UpdateThumbnail(_questMasters[0]);
        _view.CreateItems(cell =>
        {
            cell.SetEventCode(_dialogModel.EventCode);
            cell.Initialize(hasThumbnail ? UpdateThumbnail : null);
        });
        _view.UpdateItems(_questMasters.Select(static quest => quest.Code));
        // An empty list must not get this far, as FocusIndex would return 0 - 1 = -1 for it.
        if (!_dialogModel.IsAdventureEvent && _questMasters.Count > 0)
            _view.MoveScroll(FocusIndex());
        // After a skip, the items are updated before the number of tries.
        _itemModel
            .ServerChangedObservable.Merge(_questModel.ServerChangedObservable)
            .Merge(_questModel.PlayerData.UpdateStaminaObservable.Skip(1).AsUnitObservable())
            .Subscribe(_ => _view.Redraw())
            .AddTo(this);
    }

    void UpdateThumbnail(QuestMaster questMaster) => _view.SetThumbnail(questMaster.ThumbnailAssetName).Forget();

    /// <summary>Whether all tries are used up.</summary>
    public bool IsLimited(QuestMaster questMaster) => questMaster.TriesLeft(_questModel.GetQuestByCode(questMaster.Code)) == 0;

    /// <summary>Returns the quest to scroll to: a daily one that is left, else the last one won, or the end if nothing is left.</summary>
    int FocusIndex()
    {
        var quests = _questMasters.Index().ToArray();
        if (quests.All(quest => IsLimited(quest.Item)))
            return quests.Length - 1;
        var daily = Array.FindIndex(quests, quest => quest.Item.TryLimitKind == QuestEnum.LIMIT_KIND.Daily && !IsLimited(quest.Item));
        // Say quests 0 and 1 are won, 2 is new, 3 is used up and none is daily: the result is 1.
        // If no playable quest has been won, the search gives -1, which becomes 0.
        return daily >= 0
            ? daily
            : Math.Max(0, Array.FindLastIndex(quests, quest => _questModel.IsCleared(quest.Item.Code) && !IsLimited(quest.Item)));
    }
}
