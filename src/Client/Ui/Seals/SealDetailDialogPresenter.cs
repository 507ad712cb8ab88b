/*
 * Connects the seal chosen in SealDetailDialogModel with the dialog's view. The model must be set
 * before the dialog opens, since Initialize reads it to create the icon, set up the toggle and the
 * link button, and show the seal. Afterwards the toggle swaps between the model's two seals
 * through OnChangedSeal, and the buttons open further dialogs for the one now shown.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The details of a seal. One that isn't the player's can also be shown at its highest level.</summary>
public sealed class SealDetailDialogPresenter : BaseDialogPresenter<SealDetailDialogView>
{
    [Inject]
    readonly SealDetailDialogModel _sealDetailDialogModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    [Inject]
    readonly LinkEffectListDialogModel _linkEffectListDialogModel;

    SealIconPresenter _sealIconPresenter = null!;
    SealDTO? _seal;

    public SealDetailDialogPresenter() => AnswerOn(_view.OnClickedCloseButton, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        _view.OnClickedDetailButton.Subscribe(_ => OnClickedDetailButton());
        _view.OnClickedLinkButton.Subscribe(_ => OnClickLinkButton());
        _view.OnMaxStatusToggleChanged.Subscribe(isOn =>
        {
            OnChangedSeal(isOn ? _sealDetailDialogModel.MaxSeal : _sealDetailDialogModel.Seal);
            ShowAnimation();
        });
        _sealIconPresenter = _view.createSealIcon().Get<SealIconPresenter>()!;
        // Without this, a tap on the icon inside the details would open the details again.
        _sealIconPresenter.Initialize(isShowDetailDialog: false);
        _view.ShowMaxStatusToggle(_sealDetailDialogModel.IsDummy);
        _view.EnableLinkButton(_sealDetailDialogModel.IsShowLinkEffectButton);
        // The setting is only for this time.
        _sealDetailDialogModel.IsShowLinkEffectButton = true;
        // Comes last, because it needs the icon presenter created above.
        OnChangedSeal(_sealDetailDialogModel.Seal);
    }

    void OnChangedSeal(SealDTO? seal)
    {
        _seal = seal;
        if (seal is null)
            return;
        _view.SetSealDTO(seal);
        // The icon is drawn without limit breaks and level, since the view shows both beside it in
        // larger form.
        _sealIconPresenter.SetData(seal, false, false, false);
    }

    void OnClickedDetailButton()
    {
        // A seal without abilities, or no seal, makes the button do nothing.
        if (_seal is { SealAbilityMasters.Count: > 0 } seal)
            ShowModelDialog(_abilityDetailDialogModel.ForSealAbility(seal));
    }

    void OnClickLinkButton()
    {
        _linkEffectListDialogModel.Initialize(_seal);
        ShowDialog(new(), SharedDialogs.LinkEffectList);
    }
}
