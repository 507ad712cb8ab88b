using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The base of dialogs that show another player's party: its power, squads and seals.</summary>
public abstract class RankedPartyDialogPresenter : BaseDialogPresenter<ContentsRankingPartyDialogView, ContentsRankingPartyDialogData>
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    /// <param name="makeSquad">Called for each of the four places.</param>
    protected RankedPartyDialogPresenter(Func<PartyEnum.PARTY_INDEX, RankedSquadPresenter> makeSquad)
        : base(new ContentsRankingPartyDialogView([.. Enumerable.Range(0, 4).Select(index => makeSquad((PartyEnum.PARTY_INDEX)index))])) =>
        AnswerOn(_view.OutOfDialogCloseButtonObservable, ButtonMode.CLOSE);

    /// <param name="index">The index among the parties that the dialog was opened with.</param>
    protected void SetPartyData(int index)
    {
        var party = _data.RankingPartyDTOs.ElementAtOrDefault(index) ?? RankingPartyDTO.Dummy();
        _view.SetTotalPower(party.TotalPower);
        SetSquadData(party);
        SetSealsData(party);
    }

    /// <summary>Clears places without a squad, since they may still show another party's.</summary>
    void SetSquadData(RankingPartyDTO rankingPartyDTO)
    {
        foreach (var (index, squad) in _view.Squads.Index())
            squad.Initialize(rankingPartyDTO.Squads.FirstOrDefault(known => known.Index == index) ?? RankingSquadDTO.Dummy(index));
    }

    void SetSealsData(RankingPartyDTO rankingPartyDTO) =>
        _view.Deck.UpdateData(rankingPartyDTO.PartyDeckSeals.Select(SealOf).Where(static seal => seal is not null), true, true);

    SealDTO? SealOf(RankingPartyDeckSealDTO seal) =>
        _sealMasterModel.GetSealMaster(seal.SealCode) is { } master
            ? SealDTO.OtherPlayerData(master, seal.Level, seal.LimitBreakCount)
            : null;
}
