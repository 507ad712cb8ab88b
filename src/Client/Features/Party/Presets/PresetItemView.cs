/*
 * Builds a fixed-size row for one formation and exposes its clicks as observables, without
 * touching a model. Initialize fills the texts and decides which buttons are visible. Icons are
 * added one at a time through CreateUnitIcon. Neither of these removes old icons, so
 * ClearUnitIcons has to run before a row is filled again.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A saved formation, or the current one, which can be saved.</summary>
public sealed class PresetItemView : BaseView
{
    public const float Width = 1400;
    public const float Height = 196;

    static readonly ObjectTemplate _unitIcon = ObjectTemplate.Of<UnitIconParentPresenter>();

    readonly Label _nameText = Ui.Text(Type.Heading with { Markup = false }, align: TextAlign.MiddleLeft);
    readonly Label _powerText = Ui.Text(Type.Small, align: TextAlign.MiddleLeft);
    readonly CustomButton _nameSetButton = Ui.Quiet("名前", size: 24);
    readonly CustomButton _destroyButton = Ui.Quiet("消す", size: 24);
    readonly CustomButton _detailButton = Ui.Quiet("くわしく", size: 24);
    readonly CustomButton _selectButton = Ui.Secondary("使う", size: 30);
    readonly CustomButton _saveButton = Ui.Gold("保存", size: 30);
    readonly HorizontalGroup _iconRoot = Ui.Row().Named("Units");

    public PresetItemView()
    {
        (_iconRoot.Spacing, _iconRoot.Align) = (14, LayoutAlign.MiddleLeft);
        // A press on the disabled save button still gets an answer: the CANCEL sound type set
        // here, and a click through SaveButtonWhenNotInteractableObservable.
        _saveButton.NotInteractableSETypeValue = CustomButton.SE_TYPE.CANCEL;
        // The select and save buttons share one rectangle. That works because Initialize never
        // leaves both of them active.
        var card = Ui.Card(
            _nameText.Spot(30, 26, 300, 44),
            _powerText.Spot(30, 72, 300, 36),
            _nameSetButton.Spot(30, 122, 124, 54),
            _destroyButton.Spot(180, 122, 124, 54),
            _iconRoot.Spot(350, 26, 640, 150),
            _detailButton.Spot(1002, 58, 156, 80),
            _selectButton.Spot(1186, 48, 184, 100),
            _saveButton.Spot(1186, 48, 184, 100)
        );
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    public Observable<Unit> NameSetButtonObservable => _nameSetButton.Clicked;
    public Observable<Unit> DestroyButtonObservable => _destroyButton.Clicked;
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;
    public Observable<Unit> SelectButtonObservable => _selectButton.Clicked;
    public Observable<Unit> SaveButtonObservable => _saveButton.Clicked;
    public Observable<Unit> SaveButtonWhenNotInteractableObservable => _saveButton.OnPointerClickWhenNotInteractableObservable();

    public void Initialize(string name, int totalPower, bool isCurrentParty)
    {
        SetName(name);
        _powerText.Text = $"戦力 {totalPower}";
        // The current party can be saved, while a saved one can be renamed, deleted or used. The
        // detail button is not switched, so it stays in both cases.
        _saveButton.Object.Active = isCurrentParty;
        _nameSetButton.Object.Active = _destroyButton.Object.Active = _selectButton.Object.Active = !isCurrentParty;
    }

    public void SetName(string name) => _nameText.Text = name;

    public void ClearUnitIcons() => _iconRoot.Object.DestroyAllChildren();

    /// <summary>
    /// The new icon is parented to the row, which places it after the earlier ones. It is still
    /// blank, so the caller has to run Initialize on the returned presenter.
    /// </summary>
    public UnitIconParentPresenter CreateUnitIcon() => vInstantiate(_unitIcon, _iconRoot).Get<UnitIconParentPresenter>()!;

    public void SetSaveButtonInteractable(bool on) => _saveButton.Interactable = on;
}
