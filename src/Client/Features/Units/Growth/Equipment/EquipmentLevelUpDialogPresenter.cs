/*
 * Connects the level in the model with the view. The buttons change only the model's level, and
 * each change comes back through LevelObservable to Show, which redraws the stats and the cost.
 * The chosen level stays in the model for whoever opened the dialog.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks to which level to raise a piece of equipment. The answer is in the model.</summary>
public sealed class EquipmentLevelUpDialogPresenter : BaseDialogPresenter<EquipmentLevelUpDialogView>
{
    [Inject]
    readonly EquipmentLevelUpDialogModel _model;

    [Inject]
    readonly ItemModel _itemModel;

    public override void Initialize(DialogData? data)
    {
        // Must come before the subscription below: that calls Show at once with the current level,
        // and the view compares it with the lowest level set here.
        _view.Initialize(_model.EquipmentDTO.EquipmentMaster, _model.Level);
        _model.LevelObservable.Subscribe(Show).AddTo(this);
        // No limits are checked here or in the model; the view disables the arrows at both ends.
        _view.LeftArrowButtonObservable.Subscribe(_ => _model.Level--);
        _view.RightArrowButtonObservable.Subscribe(_ => _model.Level++);
        _view.MaxButtonObservable.Subscribe(_ => _model.Level = _model.MaxLevel);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.CancelButtonObservable, ButtonMode.CANCEL);
        AnswerOn(_view.DecideButtonObservable, ButtonMode.DECIDE);
    }

    void Show(int level)
    {
        _view.UpdateContent(
            level,
            _model.MaxLevel,
            [.. _model.Costs.Select(cost => new Cost(_itemModel.GetItemByCode(cost.ItemCode)!, cost.Amount))]
        );
        foreach (var (type, item) in Enum.GetValues<StatusType.TYPE>().Zip(_view.StatusItems))
        {
            // The item takes a base value and the gain on it: a base of 100 and 130 at the chosen
            // level give a gain of 30.
            var now = _model.EquipmentDTO.GetDisplayStatus(type, -1);
            item.SetStatus(type, now, _model.EquipmentDTO.GetDisplayStatus(type, level) - now, 0, isDetail: false, isEquipment: true);
        }
    }
}
