/*
 * Reads the hand once, when the presenter starts, and makes a row for each seal; seals drawn later
 * don't appear.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the seals in the hand, in order.</summary>
public sealed class PauseSealsPresenter : BasePresenter
{
    [Inject]
    readonly SealPoolModel _sealPoolModel;

    readonly PauseSealsView _pauseSealsView = new();

    public PauseSealsPresenter() => _pauseSealsView.Object.Add(this);

    protected override void OnStarted() => CreateSeal(_sealPoolModel.Hand);

    void CreateSeal(IReadOnlyList<BattleSealDTO> seals)
    {
        // An empty hand makes no rows, so the page keeps its note.
        foreach (var seal in seals)
            _pauseSealsView.CreateListItem().SetBatleSealDTO(seal);
    }
}
