/*
 * Fills a list dialog with the missions that share a group with the chosen one, each turned into a
 * row record with its bonus.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>Lists all missions of one group of the album.</summary>
public sealed class MissionsDialogPresenter : BaseDialogPresenter<ListDialogView, CollectionBonusMissionDialogData>
{
    static readonly ObjectTemplate _baseItem = ObjectTemplate.Of<MissionsDialogListItemPresenter>();

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public MissionsDialogPresenter()
        : this(new ListDialogView("コレクションのミッション")) { }

    /// <summary>
    /// The view needs a title, so it is created first and handed on; this also makes its close
    /// button available here.
    /// </summary>
    MissionsDialogPresenter(ListDialogView view)
        : base(view) => AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(CollectionBonusMissionDialogData data)
    {
        // Without data or a mission master there is no group to look for, and the list stays
        // unfilled.
        if (data is not { CollectionMission.MissionMaster: { } chosen })
            return;
        _view.SetRows(
            _baseItem,
            MissionsDialogListItemView.Height,
            [
                .. _missionModel
                    .Missions.Where(mission => mission.MissionMaster?.GroupCode == chosen.GroupCode)
                    .OrderBy(static mission => mission.Completed)
                    .ThenBy(static mission => mission.MissionMaster!.SortOrder)
                    .Select(mission => new MissionsDialogListItemView.MissionsDialogListItemData(
                        mission.MissionMaster!.Name,
                        mission.Completed,
                        MissionListItemPresenter.BonusOf(_itemMasterModel, mission)
                    )),
            ]
        );
    }
}
