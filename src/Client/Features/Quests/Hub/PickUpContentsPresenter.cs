using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.QuestList;
using PICK_UP_KIND = Tarvo.Data.Enum.Shared.QuestEnum.PICK_UP_KIND;

namespace Tarvo.Presenter.QuestList;

/// <summary>Shows what the server features at the moment, and leads there.</summary>
public sealed class PickUpContentsPresenter(PickUpContentsView view) : BasePresenter
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly Model.MainQuestList.SceneModel _mainQuestListSceneModel;

    public void Initialize()
    {
        view.Clear();
        foreach (var pickUp in _questMasterModel.GetQuestPickUpMastersWithInPeriod().OrderBy(static row => row.Order))
            Add(pickUp);
        view.CheckButtonCount();
    }

    void Add(QuestPickUpMaster pickUp)
    {
        switch (pickUp.Kind)
        {
            case PICK_UP_KIND.Event:
                AddEvent(pickUp);
                break;
            case PICK_UP_KIND.Regular when _regularMasterModel.GetRegularMaster(pickUp.Code) is { } regular:
                Show(pickUp, regular.Name, "", () => GoToRegular(regular));
                break;
            case PICK_UP_KIND.Category when _questMasterModel.GetQuestCategoryMaster(pickUp.KindCode) is { } category:
                Show(pickUp, category.Title, category.GetRemainTimeText(ServerTime.Now), () => GoToCategory(category));
                break;
            default:
                if (_questMasterModel.GetQuestGroupMaster(pickUp.KindCode) is { } group)
                    Show(pickUp, group.Title, group.GetRemainTimeText(ServerTime.Now), () => GoToGroup(group));
                break;
        }
    }

    void Show(QuestPickUpMaster pickUp, string name, string remainTime, Action go)
    {
        if (view.CreateButton() is not { } button)
            return;
        button.Initialize(pickUp.AssetName, name, pickUp.NonRemainTime || remainTime.Length == 0 ? "" : "あと " + remainTime);
        button.PickUpButtonObservable.Subscribe(_ => go()).AddTo(button);
    }

    bool IsCleared(string questCode) => questCode.Length == 0 || _questModel.GetQuestByCode(questCode) is { TotalClearCount: > 0 };

    void ShowLock(string questCode) => Utility.ShowToast(QuestTexts.OpensAfterWithCategory(_questMasterModel, questCode), Object.Id);

    void GoToGroup(QuestGroupMaster group)
    {
        var releaseCode = _questMasterModel.GetQuestMastersByGroupCode(group.Code) is [var first, ..] ? first.ReleaseQuestCode : "";
        if (!IsCleared(releaseCode))
        {
            ShowLock(releaseCode);
            return;
        }
        _mainQuestSceneModel.SetMaster(group, isEventMap: false, openQuestGroup: false);
        LoadScene(SceneCodes.MainQuest, assetPaths: [group.MapAssetName + AssetSuffix.Template]);
    }

    void GoToCategory(QuestCategoryMaster category)
    {
        if (!IsCleared(category.ReleaseQuestCode))
        {
            ShowLock(category.ReleaseQuestCode);
            return;
        }
        _mainQuestListSceneModel.SetMaster(category, category.QuestGroupListBGName, null);
        LoadScene(SceneCodes.MainQuestList);
    }

    void GoToRegular(RegularMaster regular)
    {
        if (regular.Kind == RegularMaster.KIND.AllOutBattle)
            LoadScene(SceneCodes.AllOutBattleChallenge);
    }

    // --- events

    void AddEvent(QuestPickUpMaster pickUp)
    {
        // An event without open days has neither a name nor a way in.
        if (
            !_eventMasterModel.GetNowOpenEventSectionMasters().Any(section => section.EventCode == pickUp.KindCode)
            || _eventMasterModel.GetEventMaster(pickUp.KindCode) is not { } fair
        )
            return;
        var last = (_eventMasterModel.GetEventSectionMastersByEventCode(fair.Code) ?? [])
            .Where(static section => section.Kind == (int)EventSectionMaster.KIND.Challenge)
            .MaxBy(static section => section.EndAt);
        Show(pickUp, fair.Name, last is null || last.EndAtDateTime < ServerTime.Now ? "" : last.GetRemainTimeText(ServerTime.Now), () =>
            GoToEvent(fair)
        );
    }

    void GoToEvent(EventMaster fair) =>
        LoadScene(
            fair.Kind switch
            {
                EventMaster.EVENT_TYPE.allOutBattle => SceneCodes.AllOutBattleChallenge,
                EventMaster.EVENT_TYPE.tournament => SceneCodes.Tournament,
                EventMaster.EVENT_TYPE.damage => SceneCodes.DamageRanking,
                _ => SceneCodes.EventMap,
            },
            sceneValue: fair.Code
        );
}
