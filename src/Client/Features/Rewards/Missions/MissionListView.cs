/*
 * Shows missions in a recycling scroll list, with one of two notes in its place when there are
 * none. Fill prepares the cells and lets the presenter subscribe to them, and SetMissions supplies
 * the data and switches the notes and the claim-all button.
 */
using Tarvo.Core.Component;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

public sealed class MissionListView : BaseView
{
    static readonly ObjectTemplate _cellPrefab = ObjectTemplate.Of<MissionListItemPresenter>();

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(20);
    readonly EmptyNote _nonMissionObj = Ui.Empty("いまできるミッションはありません。");
    readonly EmptyNote _nonSealMissionObject = Ui.Empty("シールミッションは\n最後まで終わりました。おめでとう！");

    public MissionListView()
    {
        Place.Stretch();
        _infiniteScroll.InTray(14).Place.Stretch();
        _infiniteScroll.ScrollItemOffset = new(0, 16);
        this.Put(_infiniteScroll, _nonMissionObj, _nonSealMissionObject.Hidden());
        AllCompleteButton.Hidden();
    }

    /// <summary>The dialog puts it among its own buttons.</summary>
    public CustomButton AllCompleteButton { get; } = Ui.Gold("まとめて受け取る");
    public Observable<Unit> AllCompleteButtonObservable => AllCompleteButton.Clicked;

    public void Fill(Action<MissionListItemPresenter> setUp) => _infiniteScroll.Fill(_cellPrefab, item =>
        {
            // The cell knows its scroll list before the caller's setup runs.
            var cell = item.Get<MissionListItemPresenter>()!;
            cell.SetInfiniteScroll(_infiniteScroll);
            setUp(cell);
        });

    public void SetMissions(IReadOnlyList<MissionDTO> missions, bool isSeal)
    {
        // The button is visible for a list with missions, but can be pressed only if one is
        // cleared. Both notes need an empty list, and isSeal picks between them, so they never
        // show together.
        AllCompleteButton.Object.Active = missions.Count > 0;
        AllCompleteButton.Interactable = missions.Any(static mission => mission.Cleared);
        _nonMissionObj.Object.Active = missions.Count == 0 && !isSeal;
        _nonSealMissionObject.Object.Active = missions.Count == 0 && isSeal;
        _infiniteScroll.UpdateItemData(missions);
    }
}
