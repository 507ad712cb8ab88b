/*
 * Shows a given number, or for the player's own power the model's total, written at once and after
 * each status update. Initialize drops the earlier subscription first, so a reused presenter never
 * follows two.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A player's total power. The player's own follows every change.</summary>
public sealed class TotalPowerPresenter : BasePresenter
{
    [Inject]
    readonly UnitModel _unitModel;

    readonly TotalPowerView _view = new();
    IDisposable? _changes;

    public TotalPowerPresenter() => _view.Object.Add(this);

    public void Initialize(int totalPower, bool isMy)
    {
        _changes?.Dispose();
        _changes = isMy ? _unitModel.UpdateStatusObservable.Subscribe(_ => ShowOwn()).AddTo(this) : null;
        if (isMy)
            ShowOwn();
        else
            _view.SetTotalPower(totalPower);
    }

    void ShowOwn() => _view.SetTotalPower(_unitModel.GetTotalPower());
}
