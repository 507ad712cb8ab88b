/*
 * Backs the dialog that confirms paying gems for the next stage: it names the presenter's template
 * as its prefab, and offers the player's gem total both as a current value and as a stream of
 * changes.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter.EventMap;

namespace Tarvo.Model;

/// <summary>Asks whether to unlock the next stage of an adventure.</summary>
public sealed class StageLiberationConfirmDialogModel : DialogModel
{
    [Inject]
    readonly PlayerDataModel _playerDataModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<StageLiberationConfirmDialogPresenter>();

    public int GetCurrentGem => _playerDataModel.Gem.TotalGem;
    public Observable<int> UpdateGemObservable => _playerDataModel.UpdateGemObservable.Select(static gem => gem.TotalGem);
}
