/*
 * Connects one recycled cell to the quest it currently shows. UpdateItem runs when the list
 * assigns a quest and fills in the whole cell; UpdateTryLimit refreshes just the parts that depend
 * on progress. Lock, tries and stars are worked out from the quest model on each read, so no copy
 * of them can grow stale here.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.ElementQuestList;
using ButtonType = Tarvo.View.ElementQuestList.ElementQuestItemView.ButtonType;

namespace Tarvo.Presenter.ElementQuestList;

/// <summary>A cell of the list of material quests.</summary>
public sealed class ElementQuestItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestPrices _questPrices;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    readonly ElementQuestItemView _view = new();

    public ElementQuestItemPresenter() => _view.Object.Add(this);

    public QuestMaster? QuestMaster { get; private set; }

    /// <summary>Null before the first try.</summary>
    public QuestDTO? Quest => _questModel.GetQuestByCode(QuestMaster?.Code ?? "");

    /// <summary>Whether the previous quest has been won, if there is one.</summary>
    public bool IsReleased =>
        QuestMaster is { } quest && (quest.ReleaseQuestCode.Length == 0 || _questModel.IsCleared(quest.ReleaseQuestCode));

    /// <summary>
    /// Without a limit TriesLeft gives null, and null == 0 is false, so such a quest is never used
    /// up.
    /// </summary>
    public bool IsUsedUp => QuestMaster?.TriesLeft(Quest) == 0;

    public Observable<ElementQuestItemPresenter> QuestButtonObservable => _view.QuestButtonObservable.Select(_ => this);

    public void UpdateItem(object itemData, int index)
    {
        if (itemData is not QuestMaster quest)
            return;
        // This has to be set before UpdateTryLimit, which reads the quest from here.
        QuestMaster = quest;
        var price = _questPrices.Of(quest);
        // A price without an item also falls to EX, with an empty icon name.
        _view.UpdateItem(
            index,
            price.Item?.Code == DefineValue.TRAINING_TICKET_NORMAL ? ButtonType.NORMAL : ButtonType.EX,
            quest.Title,
            price.Amount,
            quest.RecommendedPower,
            quest.ElementQuestIconName,
            price.Item?.AlphaAssetName ?? ""
        );
        UpdateTryLimit();
    }

    /// <summary>Called after every answer of the server.</summary>
    public void UpdateTryLimit()
    {
        // An answer can arrive while the cell has no quest yet.
        if (QuestMaster is not { } quest)
            return;
        var missions = _questMasterModel.GetMissionMastersByGroupCode(quest.MissionGroupCode) ?? [];
        // A locked quest is blocked and shows the lock; a used-up one is blocked without it.
        // Before the first try Quest is null, and null == true is false, so the stars are all
        // unearned.
        _view.UpdateTryLimit(
            !IsReleased,
            !IsReleased || IsUsedUp,
            quest.TriesLeft(Quest) is { } left ? $"あと{left}回" : "",
            [.. missions.Select(mission => Quest?.CompleteMissionCodes.Contains(mission.Code) == true)]
        );
    }
}
