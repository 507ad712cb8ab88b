/*
 * Pages through the parties that the dialog was opened with. Both arrows and the first display go
 * through TurnTo, which keeps the index in range, has the base class show that party and then
 * updates the arrows.
 */
namespace Tarvo.Presenter;

/// <summary>The parties that another player used, one at a time.</summary>
public sealed class ContentsRankingPartyDialogPresenter()
    : RankedPartyDialogPresenter(static index => new RankingPartySquadPresenter(index))
{
    int _currentIndex;
    int _maxIndex;

    protected override void Initialize(ContentsRankingPartyDialogData data)
    {
        // Three parties give 2. An empty list gives 0, so TurnTo(0) still runs and the base class
        // shows a dummy party.
        _maxIndex = Math.Max(0, data.RankingPartyDTOs.Count - 1);
        _view.Deck.Initialize();
        _view.RightButtonClickObservable.Subscribe(_ => TurnTo(_currentIndex + 1)).AddTo(this);
        _view.LeftButtonClickObservable.Subscribe(_ => TurnTo(_currentIndex - 1)).AddTo(this);
        TurnTo(0);
    }

    void TurnTo(int index)
    {
        SetPartyData(_currentIndex = Math.Clamp(index, 0, _maxIndex));
        _view.SetCanUseSideButton(_currentIndex, _maxIndex);
    }
}
