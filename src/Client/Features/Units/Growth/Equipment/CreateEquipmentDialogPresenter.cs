/*
 * Fills the dialog with the stats and materials from its data, and maps each of the three buttons
 * to its own answer. It makes nothing itself: the opener acts on the answer.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks whether to make a piece of equipment.</summary>
public sealed class CreateEquipmentDialogPresenter : BaseDialogPresenter<CreateEquipmentDialogView, CreateEquipmentDialogData>
{
    [Inject]
    readonly ItemModel _itemModel;

    protected override void Initialize(CreateEquipmentDialogData data)
    {
        _view.Initialize(data.Dto.EquipmentMaster);
        // Zip pairs by position, which works because the view built its items from the same list
        // of types. Level + 1 shows the stats of the made piece: 0 gives those of level 1.
        foreach (var (type, item) in StatusType.GetTypesWithoutMP().Zip(_view.StatusItems))
            item.SetStatus(type, data.Dto, null, isDetail: false, data.Dto.Level + 1);
        foreach (var row in data.RequiredItemDtoDic.Values)
            _view.CreateRawMaterialItem().Initialize(row, _itemModel.GetItemByCode(row.ItemCode)!);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.NoButtonObservable, ButtonMode.NO);
        AnswerOn(_view.DecideButtonObservable, ButtonMode.DECIDE);
    }
}
