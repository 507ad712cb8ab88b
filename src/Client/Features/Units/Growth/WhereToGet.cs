using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>Gets the dialog ready that tells where a material can be had.</summary>
public sealed class WhereToGet
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    /// <summary>The dialog may lead to another screen, so what has grown is sent first. The spinner stays until it can open.</summary>
    /// <returns>The dialog to show; null when the server refused the growth.</returns>
    public async Task<ReverseLookupDialogModel?> Prepare(Cost cost, CancellationToken gone)
    {
        using var hold = ScreenHolds.Current.Loading(gone);
        if (!await _sceneModel.TrySendEnhancement())
            return null;
        await _reverseLookupDialogModel.Initialize(cost.Item, cost.Amount);
        return gone.IsCancellationRequested ? null : _reverseLookupDialogModel;
    }
}
