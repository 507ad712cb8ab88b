/*
 * Prepares the list of picks and the two bonus counters while the panel is hidden, then lets the
 * model's state drive it. From ShowResult on the panel is visible; the first later state removes
 * the button and its hint and slides the panel aside. The button merely sets the next state, and
 * the change of layout follows from the notification.
 */
using Tarvo.Model;
using Tarvo.View.Gacha;
using StateEnum = Tarvo.Model.GachaResultSceneModel.StateEnum;

namespace Tarvo.Presenter.Gacha;

/// <summary>Lists the picks and the bonus items. From here, the player goes on to the sum of everything.</summary>
public sealed class GachaResult_04ShowResultPresenter : BasePresenter
{
    [Inject]
    readonly GachaResultSceneModel _model;

    readonly GachaResult_04ShowResultView _view = new();

    public GachaResult_04ShowResultPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _view.SetVisible(false);
        foreach (var pick in _model.GachaResultPicks)
            _view.CreateRewardItem().Initialize(pick.RewardItem);
        _view.SetDravelsAmount(Extra(ItemMaster.ITEM_KIND.Stamina));
        _view.SetStarsAmount(Extra(ItemMaster.ITEM_KIND.SealReinforceCurrency));
        _view.OnClickNextButton.Subscribe(_ => OnClickNextButton()).WhileEnabled(this);
        _model
            .StateObservable.Where(static state => state >= StateEnum.ShowResult)
            .Subscribe(_ => _view.SetVisible(true))
            .WhileEnabled(this);
        // Take(1) keeps later states from sliding the panel again. Like the line above, this
        // depends on the order of StateEnum.
        _model.StateObservable.Where(static state => state > StateEnum.ShowResult).Take(1).Subscribe(_ => MakeRoom()).WhileEnabled(this);
    }

    /// <summary>
    /// Gives null if the draw brought no item of this kind, which hides the counter.
    /// </summary>
    ItemDTO? Extra(ItemMaster.ITEM_KIND kind) => _model.GachaResultExtendItems.FirstOrDefault(item => item.ItemMaster.Kind == kind);

    /// <summary>Also called without a tap on the button, after the presentation has failed.</summary>
    void MakeRoom()
    {
        _view.SetVisibleClickText(false);
        _view.SetEnableNextButton(false);
        _view.StepAside();
    }

    void OnClickNextButton() => _model.SetState(StateEnum.ShowAllItems);
}
