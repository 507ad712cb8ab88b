using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.MainQuestList;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>A chapter, or a side story of one: what it holds for collectors, and the way to its map.</summary>
public sealed class ChapterPanelPresenter : BasePresenter
{
    /// <summary>Chapters of the story that don't say which seals they are known for show so many question marks.</summary>
    const int NotImplementedDisplaySealCount = 3;

    readonly ChapterPanelView _view;
    readonly BadgePresenter _badgePresenter = new(BadgeType.QuestList_Chapter);

    [Inject]
    readonly Model.MainQuestList.SceneModel _sceneModel;

    [Inject]
    readonly Model.MainQuest.SceneModel _mainQuestSceneModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    public ChapterPanelPresenter()
        : this(false) { }

    /// <param name="isNarrow">A side story, beside its chapter.</param>
    public ChapterPanelPresenter(bool isNarrow)
    {
        _view = new ChapterPanelView(isNarrow);
        _view.Object.Add(this);
        _view.BadgeParent.Put(_badgePresenter);
    }

    bool IsQuestLocked(QuestGroupMaster group) => group.ReleaseQuestCode.Length > 0 && !_questModel.IsCleared(group.ReleaseQuestCode);

    public void Initialize(QuestGroupMaster group)
    {
        var isLocked = IsQuestLocked(group);
        var opensNow = group.ReleaseQuestCode.Length > 0 && group.ReleaseQuestCode == _sceneModel.ClearedQuestCode;
        _view.Initialize(group, isLocked || opensNow, LockTitle(group));
        if (!isLocked)
            SetSeals(group);
        _view.MainButtonObservable.Subscribe(_ => OnMainButton(group)).AddTo(this);
        _view.LockButtonObservable.Subscribe(_ => OnLockButton(group)).AddTo(this);
        _badgePresenter.Initialize(group.Code);
    }

    string LockTitle(QuestGroupMaster group)
    {
        if (group.ReleaseQuestCode.Length == 0)
            return "";
        var before = _questMasterModel.GetQuestGroupMaster(_questMasterModel.GetQuestMaster(group.ReleaseQuestCode)?.QuestGroupCode);
        return $"{_questMasterModel.GetQuestCategoryMaster(before?.CategoryCode)?.Title}{before?.ChapterTitle}\nクリアで解放";
    }

    void SetSeals(QuestGroupMaster group)
    {
        var codes = group.PickupSealCodes ?? [];
        if (codes.Count > 0)
            foreach (var (icon, code) in _view.CreateSeals(codes.Count).Zip(codes))
                icon.SetDataIsImplemented(SealOf(code), isUnknown: false);
        else if (_questMasterModel.GetQuestCategoryMaster(group.CategoryCode)?.IsMainQuestCategory == true)
            foreach (var icon in _view.CreateSeals(NotImplementedDisplaySealCount))
                icon.SetDataIsImplemented(null, isUnknown: false);
        var (held, total) = SetSealPossessionStatus(_questMasterModel.GetQuestMastersByGroupCode(group.Code));
        _view.SetSealNumText(held, total);
    }

    /// <summary>The rows name the seal itself or the item that stands for it.</summary>
    SealMaster? SealOf(string code) =>
        _sealMasterModel.GetSealMaster(_itemMasterModel.ItemMasters.FirstOrDefault(item => item.Code == code)?.KindCode ?? code);

    /// <summary>Seals that the quests can bring: those that have dropped, or that the player has to the last step, count as held.</summary>
    public (int Held, int Total) SetSealPossessionStatus(IReadOnlyList<QuestMaster> questMasters)
    {
        var pickedUp = questMasters.SelectMany(quest => _questMasterModel.GetPickUpItemCodesByQuestCode(quest.Code)).ToHashSet();
        var seals = _itemMasterModel
            .GetMastersByKind(ItemMaster.ITEM_KIND.Seal)
            .Where(item => pickedUp.Contains(item.Code))
            .Select(static item => item.KindCode)
            .ToList();
        var dropped = questMasters.SelectMany(quest => _questModel.GetQuestByCode(quest.Code)?.DroppedSealCodes ?? []).ToHashSet();
        var held = seals.Count(code =>
            dropped.Contains(code) || (_sealModel.GetSealByCode(code) is { } owned && QuestDetailRewardIconPresenter.IsKnown(null, owned))
        );
        return (held, seals.Count);
    }

    void OnMainButton(QuestGroupMaster group)
    {
        _mainQuestSceneModel.SetMaster(group, isEventMap: false, openQuestGroup: false);
        LoadScene(SceneCodes.MainQuest, assetPaths: [group.MapAssetName + AssetSuffix.Template]);
    }

    void OnLockButton(QuestGroupMaster group) =>
        Utility.ShowToast(QuestTexts.OpensAfterWithCategory(_questMasterModel, group.ReleaseQuestCode), Object.Id);

    public async Task LockBreakAnimation()
    {
        _view.PlayLockBreakSE();
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        _view.SetContent(false);
    }
}
