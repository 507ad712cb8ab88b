/*
 * Pages through the parties of a ranked player. Initialize shows the first one, the arrows move
 * _currentIndex through Turn, and both redraw the whole view through SetPartyData.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The parties that another player used, one at a time.</summary>
public sealed class ContentsRankingPartyDialogPresenter
    : BaseDialogPresenter<ContentsRankingPartyDialogView, ContentsRankingPartyDialogData>
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    int _currentIndex;

    public ContentsRankingPartyDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _view.RightButtonClickObservable.Subscribe(_ => Turn(1));
        _view.LeftButtonClickObservable.Subscribe(_ => Turn(-1));
    }

    /// <summary>
    /// An empty list gives 0 rather than -1, which Math.Clamp would reject as a maximum below its
    /// minimum.
    /// </summary>
    int MaxIndex => Math.Max(0, _data.RankingPartyDTOs.Count - 1);

    protected override void Initialize(ContentsRankingPartyDialogData data)
    {
        _view.Deck.Initialize();
        // Reads _data and not the argument, so the base class must have set that field by now.
        SetPartyData();
    }

    void Turn(int pages)
    {
        _currentIndex = Math.Clamp(_currentIndex + pages, 0, MaxIndex);
        SetPartyData();
    }

    void SetPartyData()
    {
        var party = _data.RankingPartyDTOs.ElementAtOrDefault(_currentIndex) ?? RankingPartyDTO.Dummy();
        _view.SetTotalPower(party.TotalPower);
        // Squads are matched by their Index, not by their order in the list, and a missing one is
        // overwritten with a dummy so that nothing of the previous party stays.
        foreach (var (index, squad) in _view.Squads.Index())
            squad.Initialize(party.Squads.FirstOrDefault(known => known.Index == index) ?? RankingSquadDTO.Dummy(index));
        _view.Deck.UpdateData(party.PartyDeckSeals.Select(SealOf).Where(static seal => seal is not null), true, true);
        _view.SetCanUseSideButton(_currentIndex, MaxIndex);
    }

    /// <summary>
    /// A seal code unknown to the master data gives null, which SetPartyData filters out.
    /// </summary>
    SealDTO? SealOf(RankingPartyDeckSealDTO seal) =>
        _sealMasterModel.GetSealMaster(seal.SealCode) is { } master
            ? SealDTO.OtherPlayerData(master, seal.Level, seal.LimitBreakCount)
            : null;
}
