/*
 * Creates an icon for each entry of the model's summary, then shows the panel when the state is
 * ShowButtons. On ShowAllItems it moves the model on to ShowButtons itself, so that state is a
 * mere passage.
 */
using Tarvo.Model;
using Tarvo.View.Gacha;
using StateEnum = Tarvo.Model.GachaResultSceneModel.StateEnum;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows everything that the draw has brought, with equal items added up.</summary>
public sealed class GachaResult_05ShowAllItemsPresenter : BasePresenter
{
    [Inject]
    readonly GachaResultSceneModel _model;

    readonly GachaResult_05ShowAllItemsView _view = new();

    public GachaResult_05ShowAllItemsPresenter() => _view.Object.Add(this);

    protected override void OnEnabled()
    {
        foreach (var entry in _model.GetPicksSummary())
            if (entry.ItemMaster is { } item)
                _view.CreateItem().Initialize(item.AssetName, entry.Quantity, raycastTarget: false);
            else if (entry.SealMaster is { } seal)
                _view
                    .CreateSeal()
                    .SetData(SealDTO.ForDummy(seal, null, null), isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
            else if (entry.UnitMaster is { } unit)
                _view.CreateUnit().SetIconWithMaster(unit);
        _model.StateObservable.Subscribe(OnChangeState).WhileEnabled(this);
    }

    void OnChangeState(StateEnum state)
    {
        if (state == StateEnum.ShowAllItems)
            _model.SetState(StateEnum.ShowButtons);
        // Reads the model, not the argument: after the step above, the argument still says
        // ShowAllItems while the model is already at ShowButtons.
        _view.SetVisible(_model.State == StateEnum.ShowButtons);
    }
}
