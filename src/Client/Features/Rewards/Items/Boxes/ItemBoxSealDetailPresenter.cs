/*
 * Follows the selection in ItemBoxDialogModel and shows its panel only for a seal. The seal and
 * the player's copy of it are read from the model, not from the value sent, so the model must have
 * them ready when it announces a selection.
 */
using Tarvo.Model.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Shows the details of a box's selected content if that is a seal, with the limit breaks of the player's own.</summary>
public sealed class ItemBoxSealDetailPresenter : BasePresenter
{
    [Inject]
    readonly ItemBoxDialogModel _model;
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly ItemBoxSealDetailView _view;

    public ItemBoxSealDetailPresenter()
    {
        _view = new(_sealIconPresenter.Shown(SealIconView.Size, ItemBoxContentView.IconSize));
        _view.Object.Add(this);
    }

    public void Initialize()
    {
        _model.SelectItemObservable.Subscribe(_ => OnSelect()).AddTo(this);
        // Reads the model at the time of the click, so one subscription serves every selection.
        _view.DetailButtonObservable.Subscribe(_ => _sealIconPresenter.OnClickDetailButton(_model.CurrentSelectedSealDTO));
    }

    void OnSelect()
    {
        Object.Active = _model.CurrentSelectedSealMaster is not null;
        if (_model.CurrentSelectedSealMaster is not { } seal)
            return;
        _sealIconPresenter.Initialize(enableButton: false);
        // A seal that the player lacks has no DTO, and is drawn from its master data.
        if (_model.CurrentSelectedSealDTO is { } owned)
            _sealIconPresenter.ForceSetData(owned, isDispLimitBreak: true, isDispLevel: false, isUseSelectButton: false);
        else
            _sealIconPresenter.SetData(seal, isUnknown: false);
        _view.SetSeal(seal);
    }
}
