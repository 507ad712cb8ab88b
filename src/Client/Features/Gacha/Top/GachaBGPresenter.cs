/*
 * Starts loading the distinct background names of the available gachas when it is created, and
 * follows the selection while it is enabled.
 */
using Tarvo.Model;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows the landscape of the chosen gacha.</summary>
public sealed class GachaBGPresenter : BasePresenter
{
    [Inject]
    readonly GachaSceneModel _model;

    readonly GachaBGView _view = new();

    public GachaBGPresenter() => _view.Object.Add(this);

    protected override void OnCreated() =>
        _view.FetchAhead(_model.GetAvailableGachaMasters().Select(static gacha => gacha.AssetName).Distinct().ToArray()).Forget();

    protected override void OnEnabled() =>
        _model
            .OnChangeCurrentGachaMaster.Subscribe(gacha =>
            {
                // Without a selection the view keeps what it shows, be it the last background or
                // the desk.
                if (gacha is not null)
                    _view.SetBG(gacha.AssetName);
            })
            .WhileEnabled(this);
}
