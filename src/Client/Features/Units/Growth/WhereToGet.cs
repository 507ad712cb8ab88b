using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.UnitList;

namespace Tarvo.Presenter;

/// <summary>Prepares the dialog that shows where to get a material.</summary>
public sealed class WhereToGet
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    /// <summary>Sends the enhancements first, since the dialog may lead to another screen. The spinner stays until it can open.</summary>
    /// <returns>The dialog to show; null if the server refused the enhancements, or the screen has gone.</returns>
    public async Task<ReverseLookupDialogModel?> Prepare(Cost cost, CancellationToken gone)
    {
        using var hold = ScreenHolds.Current.Loading(gone);
        if (!await _sceneModel.TrySendEnhancement())
            return null;
        await _reverseLookupDialogModel.Initialize(cost.Item, cost.Amount);
        return gone.IsCancellationRequested ? null : _reverseLookupDialogModel;
    }
}
