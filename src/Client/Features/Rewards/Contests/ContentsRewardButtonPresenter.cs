using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Presenter;

/// <summary>Makes a button claim point rewards and list all rewards: those of the event, or else of the damage challenge.</summary>
public sealed class ContentsRewardButtonPresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Inject]
    readonly ContentsRankingMasterModel _contentsRankingMasterModel;

    readonly ContestDialogsPresenter _dialogs = new();
    readonly ContentsPointMaster.KIND _contentsPointKind;
    readonly ContentsRankingMaster.KIND _contentsRankingKind;
    ContentsPointMaster? _point;
    ContentsRankingMaster? _ranking;

    /// <param name="pointKind">Ignores points and rankings of other kinds.</param>
    public ContentsRewardButtonPresenter(CustomButton button, ContentsPointMaster.KIND pointKind, ContentsRankingMaster.KIND rankingKind)
    {
        (_contentsPointKind, _contentsRankingKind) = (pointKind, rankingKind);
        button.With(_dialogs).With(this);
        button.Clicked.Subscribe(_ => _dialogs.TakeAndShowRewards(_point, _ranking, 0).Forget());
    }

    /// <summary>Chooses the content only once, so that the button stays with it even if it ends meanwhile.</summary>
    protected override void OnStarted()
    {
        var contents = _eventSceneModel.EventMaster is not null
            ? _eventSceneModel.GetEventContentsMasters.ToLookup(static row => row.Kind, static row => row.KindCode)
            : RegularContents().ToLookup(static row => row.Kind, static row => row.KindCode);
        _point = contents[(int)EventContentsMaster.KIND.ContentsPoint]
            .Select(_contentsPointMasterModel.GetContentsPointMaster)
            .FirstOrDefault(row => row?.Kind == (int)_contentsPointKind);
        _ranking = contents[(int)EventContentsMaster.KIND.Ranking]
            .Select(_contentsRankingMasterModel.GetContentsRankingMaster)
            .FirstOrDefault(row => row?.Kind == (int)_contentsRankingKind);
    }

    IReadOnlyList<RegularContentsMaster> RegularContents() =>
        _regularMasterModel.GetOpenRegularMasterForDamageRanking() is { } regular
            ? _regularMasterModel.GetRegularContentsMastersByRegularCode(regular.Code) ?? []
            : [];
}
