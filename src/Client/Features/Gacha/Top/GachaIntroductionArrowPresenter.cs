/*
 * Shows the arrows only if the selected gacha has more than one featured unit, and moves the
 * pickup index in the scene model by one per click.
 */
using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Pages through the featured units, if there are several.</summary>
public sealed class GachaIntroductionArrowPresenter : BasePresenter
{
    [Inject]
    readonly GachaSceneModel _model;

    readonly GachaIntroductionArrowView _view = new();

    public GachaIntroductionArrowPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        _model
            .OnChangeCurrentGachaMaster.Subscribe(gacha =>
                _view.SetVisibleButtons(gacha is not null && _model.PickUpGachaItemMasters.Count > 1)
            )
            .WhileEnabled(this);
        // Only the shared index changes here. GachaIntroductionPresenter listens to it and swaps
        // the unit that is shown.
        _view.OnClickLeftButton.Subscribe(_ => _model.AddIndexCurrentPickupIndex(-1)).WhileEnabled(this);
        _view.OnClickRightButton.Subscribe(_ => _model.AddIndexCurrentPickupIndex(1)).WhileEnabled(this);
    }
}
