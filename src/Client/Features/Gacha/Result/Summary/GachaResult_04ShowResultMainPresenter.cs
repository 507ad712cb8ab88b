/*
 * Fills a grid with a card per pick while it is still hidden, then follows the model's state. Once
 * the state reaches ShowResult the grid appears, and the presenter itself moves the model on to
 * ShowButtons. The notification of that second state is what may open the dialog about exchanged
 * rewards.
 */
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Gacha;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows all results of the draw, side by side.</summary>
public sealed class GachaResult_04ShowResultMainPresenter : BasePresenter
{
    static readonly ObjectTemplate _exchangeRewardDialogPrefab = ObjectTemplate.Of<ExchangeRewardDialogPresenter>();

    [Inject]
    readonly GachaResultSceneModel _model;

    readonly GachaResult_04ShowResultMainView _view = new();

    public GachaResult_04ShowResultMainPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        // The cards are created before the subscription, so they exist when a state makes them
        // visible.
        _view.SetVisible(false);
        foreach (var (index, pick) in _model.GachaResultPicks.Index())
            _view.CreateRewardItem(index, _model.GachaResultPicks.Count).Initialize(pick.RewardItem);
        _model.StateObservable.Subscribe(OnChangeState).WhileEnabled(this);
    }

    /// <summary>
    /// Relies on the order of StateEnum: states before ShowResult are ignored.
    /// </summary>
    void OnChangeState(StateEnum state)
    {
        if (state < StateEnum.ShowResult)
            return;
        _view.SetVisible(true);
        if (state != StateEnum.ShowButtons)
        {
            _model.SetState(StateEnum.ShowButtons);
            return;
        }
        // The dialog needs exactly one pick marked as a point exchange and no other dialog on
        // screen; with none or two marked picks it stays closed.
        if (_dialogManager.IsShowAnyDialog() || _model.GachaResultPicks.Count(static pick => pick.RewardItem.MainIcon.IsPointExchange) != 1)
            return;
        ShowExchangeRewardDialog([
            .. _model.GachaResultPicks.Select(static pick => pick.RewardItem).Where(static item => item.MainIcon.ExchangeItems.Count > 0),
        ]);
    }

    /// <summary>Shows the items that the player gets instead of an exchanged reward of which they had enough.</summary>
    void ShowExchangeRewardDialog(IReadOnlyList<RewardItem2DTO> rewardItems)
    {
        if (rewardItems.Count > 0)
            ShowDialog(new ExchangeRewardDialogData { ExchangeRewardItems = rewardItems }, _exchangeRewardDialogPrefab);
    }
}
