/*
 * Joins a unit's portrait with what taps, holds and the list's selection do to it. The content
 * setters keep either a unit or a master, which ShowDetail later hands to the shared dialog model.
 * Filling a list cell moves the details from the tap to the hold. A fill or a new selection only
 * notes the wanted animation state; OnAfterFrame plays it and then sets the selected mark.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The icon of a unit, whether the player has it or not. On its own, a tap opens the details. In a list, a tap selects the unit and a hold
/// opens the details.
/// </summary>
public class UnitIconPresenter : BasePresenter, IScrollItem
{
    public const string BUTTON_NORMAL_ANIMATION_STATE_NAME = "Normal";
    public const string BUTTON_SELECTED_ANIMATION_STATE_NAME = "Selected";

    [Inject]
    readonly DetailDialogModel _detailDialogModel;

    readonly UnitIconView _view;
    readonly Animator _buttonAnimator;
    Action<UnitDTO?>? _holdCallback;
    UnitDTO? _selectUnit;
    UnitDTO? _unitDTO;
    UnitMaster? _unitMaster;
    bool _isHoldToShowDetail;
    bool _isShowDetailDialog = true;
    /// <summary>
    /// Empty until OnAfterFrame has applied a first state.
    /// </summary>
    string _currentStateName = "";
    /// <summary>
    /// The state waiting for OnAfterFrame, or empty if none is.
    /// </summary>
    string _nextStateName = "";

    public UnitIconPresenter()
        : this(new UnitIconView()) { }

    protected UnitIconPresenter(UnitIconView view)
    {
        (_view, _buttonAnimator) = (view, view.ButtonAnimator);
        view.Object.Add(this);
        view.SetSubscribe();
        ClickIconObservable.Subscribe(_ => OnClick());
        HoldIconObservable.Subscribe(OnHold);
    }

    public UnitIconView View => _view;
    public Observable<UnitDTO?> ClickIconObservable => _view.ClickIconObservable;
    public Observable<(UnitDTO? Unit, bool IsDisabled)> ClickIconObservableWithDisableFlag => _view.ClickIconObservableWithDisableFlag;
    public Observable<UnitDTO?> HoldIconObservable => _view.HoldIconObservable;

    /// <summary>
    /// Back to the behaviour outside a list; a hold action that was set stays.
    /// </summary>
    protected void Initialize() => (_isHoldToShowDetail, _isShowDetailDialog) = (false, true);

    void OnClick()
    {
        if (!_isHoldToShowDetail)
            ShowDetail();
    }

    void OnHold(UnitDTO? unit)
    {
        // A hold action takes the place of the details, whatever the hold flag says.
        if (_holdCallback is { } action)
            action(unit);
        else if (_isHoldToShowDetail)
            ShowDetail();
    }

    void ShowDetail()
    {
        // An empty list cell has neither a unit nor a master, so it opens nothing.
        if (!_isShowDetailDialog || (_unitDTO is null && _unitMaster is null))
            return;
        // The setters fill one of the two and clear the other, so at most one is present here.
        if (_unitDTO is not null)
            _detailDialogModel.Unit = _unitDTO;
        else
            _detailDialogModel.UnitMaster = _unitMaster;
        _detailDialogModel.DialogPrefab = SharedDialogs.UnitDetail;
        ShowModelDialog(_detailDialogModel);
    }

    // --- content

    public virtual void SetIcon(UnitDTO? unit)
    {
        (_unitMaster, _unitDTO) = (null, unit);
        _view.SetIcon(unit);
    }

    public void SetIconWithMaster(UnitMaster unitMaster, UnitEnum.VARIATION variation = UnitEnum.VARIATION.ORIGINAL)
    {
        (_unitMaster, _unitDTO) = (unitMaster, null);
        _view.SetIconWithMaster(unitMaster, variation);
    }

    public void SetSelectUnit(UnitDTO? unit)
    {
        (_unitMaster, _unitDTO) = (null, unit);
        _view.SetSelectUnit(unit);
    }

    /// <summary>
    /// Item data that isn't a UnitDTO becomes null and gives an empty cell.
    /// </summary>
    public void UpdateItem(object itemData, int index) => UpdateItem(itemData as UnitDTO, index);

    /// <summary>Shows a unit as a cell of a list.</summary>
    protected virtual void UpdateItem(UnitDTO? unit, int index)
    {
        (_unitMaster, _unitDTO, _isHoldToShowDetail) = (null, unit, true);
        _view.UpdateItem(unit, index);
        UpdateSelectAnimation();
    }

    // --- selection

    /// <summary>Makes the icon follow the list's selection.</summary>
    public void SetChangeUnitObservable(Observable<UnitDTO?> chosen) =>
        chosen
            .Subscribe(unit =>
            {
                // Kept for later fills as well: UpdateItem compares the cell's new unit with it.
                _selectUnit = unit;
                UpdateSelectAnimation();
            })
            .AddTo(this);

    void UpdateSelectAnimation()
    {
        OnUpdateSelectAnimation(_unitDTO);
        // Compared by master code, so two copies of a unit with different ids both count as
        // chosen. Without a selection or a unit the cell is normal.
        var isChosen = _selectUnit is not null && _unitDTO is not null && _selectUnit.UnitMaster.Code == _unitDTO.UnitMaster.Code;
        _nextStateName = isChosen ? BUTTON_SELECTED_ANIMATION_STATE_NAME : BUTTON_NORMAL_ANIMATION_STATE_NAME;
    }

    /// <summary>
    /// Runs on each fill and each change of selection, before the new state is worked out; the unit
    /// is null for an empty cell.
    /// </summary>
    protected virtual void OnUpdateSelectAnimation(UnitDTO? unit) { }

    /// <summary>Once per frame, so that a cell that is filled several times is animated only once.</summary>
    protected override void OnAfterFrame()
    {
        if (_nextStateName.Length == 0)
            return;
        // A cell that is filled again in the same state doesn't repeat its animation. If the state
        // changes several times before this call, only the last one counts.
        if (_nextStateName != _currentStateName)
            _buttonAnimator.Play(_nextStateName);
        (_currentStateName, _nextStateName) = (_nextStateName, "");
        // Needed even if the state is unchanged, because the view's UpdateItem has set the mark
        // from its own IsSelected.
        _view.SetSelectImage(_currentStateName == BUTTON_SELECTED_ANIMATION_STATE_NAME);
    }

    protected override void OnEnabled()
    {
        // Before the first state is applied there is nothing to play again.
        if (_currentStateName.Length > 0)
            _buttonAnimator.Play(_currentStateName);
    }

    // --- behaviour

    public void SetIsShowDetailDialog(bool isShow) => _isShowDetailDialog = isShow;

    /// <summary>
    /// UpdateItem sets this to true again, so for a list cell a call with false has to follow each
    /// fill.
    /// </summary>
    public void SetIsHoldToShowDetail(bool isHold) => _isHoldToShowDetail = isHold;

    public void SetHoldAction(Action<UnitDTO?> action) => _holdCallback = action;

    public void SetInfiniteScroll(InfiniteScroll infiniteScroll) => _view.SetInfiniteScroll(infiniteScroll);

    public void SetButtonActive(bool isActive) => _view.SetButtonActive(isActive);

    public void SetButtonInteractable(bool isInteractable) => _view.SetButtonInteractable(isInteractable);

    public void SetButtonDisable(bool isDisable) => _view.SetButtonDisable(isDisable);

    public void SetObjectActive(bool isActive) => _view.SetObjectActive(isActive);

    public void ReleaseAllAsset() => _view.ReleaseAllAsset();

    /// <summary>
    /// Matches only a master from SetIconWithMaster, as the other setters clear it; null then
    /// equals null.
    /// </summary>
    public bool EqualUnitByMaster(UnitMaster? master) => master?.Code == _unitMaster?.Code;

    /// <summary>
    /// Compares the unit's own id, which tells copies of one master apart, unlike the selection.
    /// </summary>
    public bool EqualUnitByDTO(UnitDTO? unit) => unit?.Id == _unitDTO?.Id;
}
