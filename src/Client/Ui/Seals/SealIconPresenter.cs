/*
 * Holds what one seal icon shows and decides what a tap or a hold does. The SetData methods pass
 * the content to SealIconView and remember it through Keep, either as one of the player's seals or
 * as master data. Taps and holds come back from the view and lead to ShowDetailDialog, which hands
 * the remembered seal to SealDetailDialogModel, or to a note if the seal isn't implemented.
 * Initialize and the Set methods for the details change only the flags that steer this.
 */
using Mirel.MVRP;
using Mirel.MVRP.Model;
using SkiaSharp;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The icon of a seal, whether the player has it or not. Depending on the set-up, a tap or a hold opens the details.</summary>
public sealed class SealIconPresenter : BasePresenter
{
    /// <summary>
    /// Links the note added in the constructor with its lookup in ShowNotImplementedDialog, so both
    /// must use the same key.
    /// </summary>
    const string NotImplementedDialogKey = "NOT_IMPLEMENT";

    [Inject]
    readonly SealDetailDialogModel _sealDetailDialogModel;

    readonly SealIconView _view = new();
    readonly ReactiveProperty<SealDTO?> _currentSeal = new(null);
    SealMaster? _currentSealMaster;
    /// <summary>
    /// Of these, _isNotImplemented follows the content and is written only by SetDataIsImplemented;
    /// the others are set-up.
    /// </summary>
    bool _isHoldToShowDetail,
        _isShowDetailMaster,
        _isShowLinkEffectButton,
        _isNotImplemented;
    /// <summary>
    /// An icon that is never initialized still opens the details on a tap.
    /// </summary>
    bool _isShowDetailDialog = true;

    public SealIconPresenter()
    {
        _view.Object.Add(this);
        _simpleMessageDialogDataList.Add(
            new SimpleMessageDialogData
            {
                DataUniqueName = NotImplementedDialogKey,
                TitleText = "シール",
                MessageText = "このシールはまだ島に届いていません。",
                Buttons = ButtonMode.OK,
            }
        );
        onClick_Icon.Subscribe(OnClick);
        // The seal sent with a hold is dropped; OnHold relies on the remembered one.
        onHold_Icon.Subscribe(_ => OnHold());
    }

    public SealIconView View => _view;

    /// <summary>Sends the seal that is shown, at each tap; null for one from the master data.</summary>
    public Observable<SealDTO?> onClick_Icon => _view.onClick_Icon;
    public Observable<SealDTO?> onClick_Icon_withDisable => _view.onClick_Icon_WithDisable;
    public Observable<SealDTO?> onHold_Icon => _view.onHold_Icon;
    public Observable<SealDTO?> CurrentSealObservable => _currentSeal;
    public SealDTO? CurrentSeal => _currentSeal.Value;

    // --- behaviour

    public void Initialize(
        bool isHoldToShowDetail = false,
        bool isShowDetailDialog = true,
        bool isBlocksRaycasts = true,
        bool isShowLinkEffectButton = true,
        bool isCreateReflectionMask = false,
        bool enableButton = true
    )
    {
        // Sets the flags for the details back as well, so SetIsShowDetailDialog and
        // SetIsHoldToShowDetail only last if they are called after this.
        _view.Initialize(isBlocksRaycasts, isCreateReflectionMask);
        (_isHoldToShowDetail, _isShowDetailDialog, _isShowDetailMaster) = (isHoldToShowDetail, isShowDetailDialog, false);
        _isShowLinkEffectButton = isShowLinkEffectButton;
        SetEnableButton(enableButton);
    }

    /// <param name="isShowDetailMaster">Whether the details include the highest level, even for one of the player's seals.</param>
    public void SetIsShowDetailDialog(bool isShowDetailDialog, bool isShowDetailMaster = false) =>
        (_isShowDetailDialog, _isShowDetailMaster) = (isShowDetailDialog, isShowDetailMaster);

    public void SetIsHoldToShowDetail(bool isOn) => _isHoldToShowDetail = isOn;

    public void SetEnableButton(bool isOn) => _view.SetEnableButton(isOn);

    public void SetSelectButtonDisable(bool disable) => _view.SetSelectButtonDisable(disable);

    public void SetObjectActive(bool isActive) => _view.SetObjectActive(isActive);

    // --- content

    /// <summary>Doesn't update the view if it already shows this record.</summary>
    public void SetData(SealDTO? sealDTO, bool isDispLimitBreak, bool isDispLevel, bool isUseSelectButton)
    {
        // Must be compared before Keep replaces the current seal. The display flags aren't part of
        // the comparison: the same seal with isDispLevel changed from false to true isn't drawn
        // again. Use ForceSetData for that.
        if (sealDTO != CurrentSeal)
            _view.SetData(sealDTO, isDispLimitBreak, isDispLevel, isUseSelectButton).Forget();
        Keep(sealDTO, null);
    }

    /// <summary>
    /// Draws even if the seal is the current one, for when only the flags have changed.
    /// </summary>
    public void ForceSetData(SealDTO? sealDTO, bool isDispLimitBreak, bool isDispLevel, bool isUseSelectButton)
    {
        _view.SetData(sealDTO, isDispLimitBreak, isDispLevel, isUseSelectButton).Forget();
        Keep(sealDTO, null);
    }

    public void SetData(SealMaster? sealMaster, bool isUnknown) => SetDataAsync(sealMaster, isUnknown).Forget();

    /// <summary>Completes when the pictures have loaded.</summary>
    public Task SetDataAsync(SealMaster? sealMaster, bool isUnknown)
    {
        // Remembered before the pictures load, so a tap in the meantime already opens the details
        // of the new seal.
        Keep(null, sealMaster);
        return _view.SetData(sealMaster, isUnknown);
    }

    /// <summary>Null for a seal that isn't in the game yet, which shows a question mark.</summary>
    public void SetDataIsImplemented(SealMaster? sealMaster, bool isUnknown)
    {
        _isNotImplemented = sealMaster is null;
        _view.SetNotImplemented(_isNotImplemented);
        // Without a master, the content remembered earlier stays, but taps and holds check
        // _isNotImplemented first and show the note.
        if (!_isNotImplemented)
            SetData(sealMaster, isUnknown);
    }

    public void HideSealIcon()
    {
        // Forgetting the seal also lets a later SetData with the same one draw it again.
        Keep(null, null);
        _view.HideSealIcon();
    }

    /// <summary>
    /// At most one of the two is set by the callers here. The master is assigned first, because
    /// setting the reactive value notifies subscribers, who should find both up to date.
    /// </summary>
    void Keep(SealDTO? seal, SealMaster? master) => (_currentSealMaster, _currentSeal.Value) = (master, seal);

    public void SetAmount(int num) => _view.SetSealAmount(num);

    public void SetAmountColor(SKColorF color) => _view.SetSealAmountColor(color);

    public void StartAnimation() => _view.StartAnimation();

    // --- details

    void OnClick(SealDTO? seal)
    {
        // In hold mode a tap does nothing here, not even for a seal that isn't implemented.
        // Subscribers of onClick_Icon still get it.
        if (_isHoldToShowDetail)
            return;
        if (_isNotImplemented)
            ShowNotImplementedDialog();
        else
            ShowDetailDialog(seal);
    }

    void OnHold()
    {
        // The note appears on a hold in either mode, while the details need hold mode.
        if (_isNotImplemented)
            ShowNotImplementedDialog();
        else if (_isHoldToShowDetail)
            ShowDetailDialog(null);
    }

    public void OnClickDetailButton(SealDTO? selectedSeal) => ShowDetailDialog(selectedSeal);

    public void ShowDetailDialog(SealDTO? selectedSeal)
    {
        // The tapped seal wins; null, as from a hold, falls back to the current one. If that is
        // null too, the icon shows master data and only master is left.
        var seal = selectedSeal ?? CurrentSeal;
        var master = CurrentSeal?.SealMaster ?? _currentSealMaster;
        if (!_isShowDetailDialog || (seal is null && master is null))
            return;
        // Assigning either property clears the other in the model, so it can't keep a seal from an
        // earlier icon. Going through SealMaster also makes the dialog offer the highest level,
        // which is how _isShowDetailMaster works for a seal the player has.
        if (seal is null || _isShowDetailMaster)
            _sealDetailDialogModel.SealMaster = master;
        else
            _sealDetailDialogModel.Seal = seal;
        _sealDetailDialogModel.DialogPrefab = SharedDialogs.SealDetail;
        // Set at each opening, because the dialog puts it back to true once it has read it.
        _sealDetailDialogModel.IsShowLinkEffectButton = _isShowLinkEffectButton;
        ShowModelDialog(_sealDetailDialogModel);
    }

    public void ShowNotImplementedDialog() => ShowSimpleDialog(GetSimpleMessageDialogData(NotImplementedDialogKey)!).Forget();

    /// <summary>Shows a short note about the seal, such as why it can't be selected.</summary>
    public void ShowToast(int buttonID, string description) =>
        StaticToastManager.ShowToast(
            StaticToastManager.ToastType.SingleTextInformation,
            [
                new ToastModel
                {
                    Title = "Seal",
                    Description = description,
                    CallObjectID = buttonID,
                },
            ]
        );
}
