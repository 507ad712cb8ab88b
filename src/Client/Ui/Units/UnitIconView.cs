using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A unit's portrait in the foil of its stars, as a cell of a list or on its own.</summary>
public class UnitIconView : BaseScrollItemView
{
    public const float Size = 138;

    const string Swell = "Swell";

    /// <summary>A selected unit grows for a moment, inside the icon, whose own scale is up to its owner.</summary>
    static readonly AnimatorGraph _states = AnimatorGraph.Of(
        new AnimatorState(Presenter.UnitIconPresenter.BUTTON_NORMAL_ANIMATION_STATE_NAME, new Clip("Rest", 0).Scale(Swell, (0, 1))),
        new AnimatorState(
            Presenter.UnitIconPresenter.BUTTON_SELECTED_ANIMATION_STATE_NAME,
            new Clip("Chosen", .2f).Scale(Swell, (0, 1), (.1f, 1.06f), (.2f, 1))
        )
    );

    readonly CustomButton _button;
    readonly Signal<UnitDTO?> _clickIcon = new();
    readonly Signal<(UnitDTO? Unit, bool IsDisabled)> _clickIconWithDisableFlag = new();
    readonly Signal<UnitDTO?> _holdIcon = new();
    CompositeDisposable? _disposable;
    CancellationTokenSource? _cts;
    UnitDTO? _currentUnit;
    UnitDTO? _selectUnit;
    string _assetName = "";

    public UnitIconView()
    {
        Frame.Place.Stretch();
        _button = Ui.Touchable(Frame, CustomButton.SE_TYPE.SELECT_CHARA);
        Frame.PictureImage.Enabled = true;
        this.With(ButtonAnimator).Put(Ui.Layer(Swell, Frame)).Sized(Size, Size);
    }

    /// <summary>For views that add more to it: the level, the stars, the element's sign.</summary>
    public IconFrame Frame { get; } = new();

    public Animator ButtonAnimator { get; } = new(_states) { Unscaled = true };

    /// <summary>Shows the calm icon rather than the battle face.</summary>
    public bool IsUnitIcon { get; init; } = true;

    /// <summary>Whether the element's sign is in the corner.</summary>
    public bool HasElementMark { get; set; } = true;

    public Observable<Unit> ButtonObservable => _button.Clicked;
    public Observable<bool> ButtonObservableWithDisableFlag => _button.OnClickAsObservableWithDisableFlag();
    public Observable<UnitDTO?> ClickIconObservable => _clickIcon;
    public Observable<(UnitDTO? Unit, bool IsDisabled)> ClickIconObservableWithDisableFlag => _clickIconWithDisableFlag;
    public Observable<UnitDTO?> HoldIconObservable => _holdIcon;

    /// <summary>Subscribes only once: a list fills its cells again during a click, which must still reach all subscribers.</summary>
    public void SetSubscribe() =>
        _disposable ??= [
            _button.Clicked.Subscribe(_ => OnClickButton()),
            _button.OnClickAsObservableWithDisableFlag().Subscribe(OnClickButtonWithDisableFlag),
            _button.HoldObservable.Skip(1).Subscribe(OnHoldIcon),
        ];

    void OnClickButton()
    {
        OnClickItem();
        _clickIcon.Send(_currentUnit);
    }

    void OnClickButtonWithDisableFlag(bool isDisabled) => _clickIconWithDisableFlag.Send((_currentUnit, isDisabled));

    void OnHoldIcon(bool isHeld)
    {
        if (isHeld)
            _holdIcon.Send(_currentUnit);
    }

    // --- content

    public void SetIcon(UnitDTO? unit)
    {
        _currentUnit = unit;
        if (unit is null)
            return;
        Show(unit, unit.Variation);
        UpdateSelectImage();
    }

    /// <summary>Sets the unit that is marked as selected when it is shown.</summary>
    public void SetSelectUnit(UnitDTO? unit)
    {
        _selectUnit = unit;
        UpdateSelectImage();
    }

    public void SetIconWithMaster(UnitMaster unitMaster, UnitEnum.VARIATION variation) => Show(unitMaster, unitMaster.Rarity, variation);

    /// <summary>Shows a unit as a cell of a list.</summary>
    public void UpdateItem(UnitDTO? unit, int index)
    {
        _currentUnit = unit;
        UpdateItem(index);
        SetSelectImage(IsSelected);
        if (unit is null)
            return;
        UpdateContent(unit);
        Show(unit, UnitEnum.VARIATION.ORIGINAL);
    }

    /// <summary>Called for each unit, for cells that show more than the portrait.</summary>
    protected virtual void UpdateContent(UnitDTO unit) { }

    void Show(UnitDTO unit, UnitEnum.VARIATION variation) => Show(unit.UnitMaster, unit.AttainmentCount, variation);

    void Show(UnitMaster master, int stars, UnitEnum.VARIATION variation)
    {
        Frame.Element = HasElementMark ? master.ElementType.ToArt() : Element.None;
        // One and two stars share the plainest foil, five have the best.
        Frame.Rarity = (Rarity)Math.Clamp(stars - 2, 0, 3);
        // Only the first form has a calm icon.
        SetImage(IsUnitIcon && variation == UnitEnum.VARIATION.ORIGINAL ? master.IconName : master.GetFaceName(variation));
    }

    void SetImage(string assetName)
    {
        if (assetName == _assetName)
            return;
        _assetName = assetName;
        SetImage(Frame.PictureImage, assetName, cancellation: Tasks.Renew(ref _cts, Gone).Token).Forget();
    }

    void UpdateSelectImage() =>
        SetSelectImage(
            _selectUnit is { } chosen
                && _currentUnit is { } shown
                && chosen.UnitMaster.Code == shown.UnitMaster.Code
                && chosen.Variation == shown.Variation
        );

    public void SetSelectImage(bool isSelect) => Frame.Chosen = isSelect;

    public void UpdateUnitIconColor(SKColorF color) => Frame.PictureImage.Color = color;

    public void ReleaseAllAsset()
    {
        _assetName = "";
        ReleaseAssets();
    }

    // --- button

    public void SetButtonActive(bool isActive) => Frame.TakesHits = _button.Enabled = isActive;

    public void SetButtonInteractable(bool isInteractable) => _button.Interactable = isInteractable;

    public void SetButtonDisable(bool isDisable) => _button.Disable = isDisable;

    public void SetObjectActive(bool isActive) => Object.Active = isActive;

    protected override void OnDestroyed()
    {
        _disposable?.Dispose();
        base.OnDestroyed();
    }
}
