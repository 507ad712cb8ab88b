/*
 * Binds one tab to a GachaTabMaster and reports its selection to GachaSceneModel, from which the
 * gacha list learns of the change.
 */
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>A tab, which shows its gachas when it is selected.</summary>
public sealed class GachaTypeTabItemPresenter : BasePresenter
{
    [Inject]
    readonly GachaSceneModel _sceneModel;

    readonly GachaTypeTabItemView _view = new();
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Gacha_TypeTabButton);
    GachaTabMaster? _tabMaster;

    public GachaTypeTabItemPresenter() => _view.Marked(_badgePresenter).Object.Add(this);

    public void Initialize(GachaTabMaster tabMaster, ToggleGroup toggleGroup, bool isOn)
    {
        _tabMaster = tabMaster;
        _view.Initialize(tabMaster.Name, toggleGroup, isOn);
        // This must follow the view's Initialize, which replaces the toggle. An earlier
        // subscription would listen to the old one.
        _view.OnToggleValueChangeObservable.Subscribe(OnValueChange).AddTo(this);
        _badgePresenter.Initialize(tabMaster.Code);
    }

    void OnValueChange(bool isOn)
    {
        // A toggle also reports being switched off, which must not select its tab.
        if (isOn && _tabMaster is { } tab)
            _sceneModel.SetGachaTabCode(tab.Code);
    }
}
