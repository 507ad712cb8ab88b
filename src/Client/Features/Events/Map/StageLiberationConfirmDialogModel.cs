using Mirel.Engine;
using Mirel.MVRP.Model;
using R3;

namespace Tarvo.Model;

/// <summary>Asks whether the next stage of an adventure is to be opened.</summary>
public sealed class StageLiberationConfirmDialogModel : DialogModel
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public int GetCurrentGem => _playerDataModel.Gem.TotalGem;
    public Observable<int> UpdateGemObservable => _playerDataModel.UpdateGemObservable.Select(static gem => gem.TotalGem);
}
