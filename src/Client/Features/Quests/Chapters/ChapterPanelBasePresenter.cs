using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.MainQuestList;

namespace Tarvo.Presenter.MainQuestList;

/// <summary>The common parts of chapters and their side stories: the lock and the collectible seals.</summary>
public abstract class ChapterPanelBasePresenter : BasePresenter, IChapterPanel
{
    /// <summary>The number of question marks for story chapters without featured seals.</summary>
    const int NotImplementedDisplaySealCount = 3;

    readonly ChapterPanelBaseView _view;
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.QuestList_Chapter);

    [Inject]
    protected readonly QuestModel _questModel;

    [Inject]
    protected readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    protected ChapterPanelBasePresenter(ChapterPanelBaseView view)
    {
        _view = view;
        view.Object.Add(this);
        view.SetBadge(_badgePresenter);
    }

    public Observable<Unit> MainButtonObservable => _view.MainButtonObservable;
    public Observable<Unit> LockButtonObservable => _view.LockButtonObservable;

    /// <param name="isPlayAnimation">Whether it has just been unlocked. Its seals are then behind a lock that is about to break.</param>
    protected void SetContent(QuestGroupMaster group, bool isLock, bool isPlayAnimation)
    {
        _view.Initialize(group, isLock || isPlayAnimation, LockText(group));
        if (!isLock)
            SetSeals(group);
        _view.LockButtonDownObservable.Subscribe(_ => _view.PlayLockAnimation()).AddTo(this);
        _badgePresenter.Initialize(group.Code);
    }

    string LockText(QuestGroupMaster group)
    {
        if (group.ReleaseQuestCode.Length == 0)
            return "";
        var before = _questMasterModel.GetQuestGroupMaster(_questMasterModel.GetQuestMaster(group.ReleaseQuestCode)?.QuestGroupCode);
        return $"{_questMasterModel.GetQuestCategoryMaster(before?.CategoryCode)?.Title}{before?.ChapterTitle}\nクリアで解放";
    }

    void SetSeals(QuestGroupMaster group)
    {
        var isStory = _questMasterModel.GetQuestCategoryMaster(group.CategoryCode)?.IsMainQuestCategory == true;
        var seals = group.PickupSealCodes is { Count: > 0 } codes
            ? codes.Select(SealOf).ToArray()
            : new SealMaster?[isStory ? NotImplementedDisplaySealCount : 0];
        foreach (var (icon, seal) in _view.CreateSeals(seals.Length).Zip(seals))
        {
            icon.Initialize();
            icon.SetDataIsImplemented(seal, isUnknown: false);
        }
        var (held, total) = SetSealPossessionStatus(_questMasterModel.GetQuestMastersByGroupCode(group.Code));
        _view.SetSealNumText(held, total);
    }

    /// <summary>The code is that of the seal itself, or of the item that stands for it.</summary>
    SealMaster? SealOf(string code) =>
        _sealMasterModel.GetSealMaster(_itemMasterModel.ItemMasters.FirstOrDefault(item => item.Code == code)?.KindCode ?? code);

    /// <summary>Counts the featured seals of the quests. Those that have dropped, or have all their limit breaks, count as held.</summary>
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

    public async Task LockBreakAnimation()
    {
        _view.PlayLockBreakSE();
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        _view.SetContent(false);
    }
}
