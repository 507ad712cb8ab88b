/*
 * Sets the end date and the purchase click once, then redraws the button whenever the pass's
 * server data changes.
 */
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>Shows when the pass ends, and leads to its paid course.</summary>
public sealed class FooterPresenter : BattlePassPresenter
{
    readonly FooterView _view = new();

    public FooterPresenter() => _view.Object.Add(this);

    public void Initialize()
    {
        // Without a master or an end date, the label stays hidden.
        if (_sceneModel.BattlePassMaster is { EndAt.Length: > 0 } master)
            _view.SetRemainingTime(master.EndAtDateTime);
        var courseName = _sceneModel.BattlePassCourseMasters.FirstOrDefault(static course => course.IsPaid)?.Name ?? "有料コース";
        _view.OnPurchaseButtonClicked.Subscribe(_ => PurchasePaidPass());
        // Prepend draws the button at once instead of at the first change. AddTo ends the
        // subscription to the shared model together with this component.
        _battlePassModel
            .ServerChangedObservable.Prepend(Unit.Default)
            .Subscribe(_ =>
                _view.SetPurchaseButton(courseName, _sceneModel.HasPaidCourse, _battlePassModel.IsPaid(_sceneModel.BattlePassCode))
            )
            .AddTo(this);
    }
}
