/*
 * Keeps one road section closed or open and mirrors that state in its view. SetModels has to come
 * before Initialize, which looks up whether the quest is cleared. LockBreakAnimation later plays
 * the opening and clears IsLock.
 */
using Tarvo.Model;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>A section of road that stays closed until a quest is won. Chapters leave their roads open.</summary>
public sealed class MapRoadPresenter : BasePresenter
{
    readonly MapRoadView _view = new();
    MainQuestMapModels _mainQuestMapModels = null!;

    public MapRoadPresenter(string mapObjectName)
    {
        MapObjectName = mapObjectName;
        _view.Named(mapObjectName).Object.Add(this);
    }

    public string MapObjectName { get; }
    public bool IsLock { get; private set; }

    public void SetModels(MainQuestMapModels models) => _mainQuestMapModels = models;

    public void Initialize(QuestMaster questMaster, bool isRelease)
    {
        // With isRelease the lock shows even for a cleared quest, which leaves LockBreakAnimation
        // a lock to break.
        IsLock = isRelease || !_mainQuestMapModels.IsCleared(questMaster.Code);
        _view.Initialize(IsLock);
    }

    public async Task LockBreakAnimation()
    {
        _view.PlayLockBreakSE();
        await _view.LockAnimator.Run("RoadLockBreak", Gone);
        _view.SetLockIcon(false);
        IsLock = false;
    }
}
