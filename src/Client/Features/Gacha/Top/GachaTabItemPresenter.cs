/*
 * Connects a recycled list cell to the selected gacha in GachaSceneModel. The list calls
 * UpdateItem with new data, a tap passes that gacha to the model, and the model's change event
 * makes the cell compare itself with the selection again.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>One gacha in the list. A tap selects it.</summary>
public sealed class GachaTabItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly GachaSceneModel _model;

    readonly GachaTabItemView _view = new();
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Gacha_TabButton);
    GachaMaster? _currentItemMaster;

    public GachaTabItemPresenter()
    {
        _view.Marked(_badgePresenter).Object.Add(this);
        // Keep the badge inside the cell, since the list is clipped at its edge.
        _badgePresenter.Object.Parent!.Place.At(2, -22);
    }

    protected override void OnEnabled()
    {
        // The subscriptions last only while the cell is enabled, and OnEnabled makes them anew.
        _model.OnChangeCurrentGachaMaster.Subscribe(_ => SetIsSelected()).WhileEnabled(this);
        _view.OnClickButton.Subscribe(_ => OnClickButton()).WhileEnabled(this);
    }

    void OnClickButton()
    {
        if (_currentItemMaster is { } gacha)
            _model.SelectCurrentGachaMaster(gacha);
    }

    public void UpdateItem(object itemData, int index)
    {
        // Other data leaves this null, so that taps do nothing and the cell can't count as
        // selected.
        _currentItemMaster = itemData as GachaMaster;
        if (_currentItemMaster is not { } gacha)
            return;
        _badgePresenter.Initialize(gacha.Code);
        _view.UpdateItem(gacha, index);
        // A reused cell has a new gacha although the selection hasn't changed, so no event would
        // refresh its frame.
        SetIsSelected();
    }

    void SetIsSelected() =>
        _view.SetIsSelected(_currentItemMaster is { } gacha && _model.CurrentGachaMaster is { } current && current.Code == gacha.Code);
}
