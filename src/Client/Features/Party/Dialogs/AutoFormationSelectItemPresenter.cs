/*
 * Turns one toggle into the choice of either an element or a kind of seals. The Initialize
 * overload that is called decides which, then Show fills the view and subscribes to its toggle.
 * When the toggle goes on, OnTabValueChanged writes the stored value to a model: an element goes
 * to the auto formation model, a kind to the deck's model if one was set, and otherwise to the
 * auto formation model too.
 */
using Tarvo.Data.Container;
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>An element or a type of seals to prefer. Stores the selected one in the dialog's model.</summary>
public sealed class AutoFormationSelectItemPresenter : BasePresenter
{
    [Inject]
    readonly AutoFormationDialogModel _autoFormationDialogModel;

    [Inject]
    readonly SealShareAssets _sealShareAssets;

    readonly AutoFormationSelectItemView _view = new();
    AutoDeckSetDialogModel? _autoDeckSetDialogModel;
    UnitEnum.ELEMENT _element;
    AutoFormationDialogModel.SELECT_SEAL_KIND _kind;
    /// <summary>
    /// Tells which of _element and _kind counts. The other one keeps its default value and must not
    /// be read.
    /// </summary>
    bool isElement;

    public AutoFormationSelectItemPresenter() => _view.Object.Add(this);

    public void Initialize(UnitEnum.ELEMENT element, bool isOn, RecommendType recommendType, ToggleGroup group)
    {
        (_element, isElement) = (element, true);
        var label = element.GetValue<string>("LABEL") ?? "";
        // The tutorial finds the toggle by this name.
        Object.Name = element + "Toggle";
        this.With(new TutorialObject(TutorialEnum.STATE.PARTY_EDIT));
        Show(element == UnitEnum.ELEMENT.All ? label + "属性" : label, isOn, recommendType, group);
        if (element != UnitEnum.ELEMENT.All)
            _view.SetSign(Ui.Mark(element.ToArt()));
    }

    public void Initialize(AutoFormationDialogModel.SELECT_SEAL_KIND kind, bool isOn, ToggleGroup group)
    {
        (_kind, isElement) = (kind, false);
        // Balance has a fixed label. The other kinds are cast to SealEnum.KIND for theirs, so both
        // enums must use the same numbers for the same kinds.
        var label =
            kind == AutoFormationDialogModel.SELECT_SEAL_KIND.Balance ? "バランス" : ((SealEnum.KIND)kind).GetValue<string>("NOTIFY_LABEL");
        Show(label ?? "", isOn, RecommendType.NONE, group);
        if (kind != AutoFormationDialogModel.SELECT_SEAL_KIND.Balance)
            _view.SetSign(new Image(_sealShareAssets.GetTypeIconSprite((int)kind)) { TakesHits = false });
    }

    void Show(string label, bool isOn, RecommendType recommendType, ToggleGroup group)
    {
        _view.Initialize(label, isOn, recommendType, group);
        SetInteractable(true);
        // Drops the first value, so that only later changes reach a model. Each call adds a
        // subscription, so initialize an item only once.
        _view.ToggleChangedObservable.Skip(1).Subscribe(OnTabValueChanged).AddTo(this);
    }

    /// <summary>Call it if the choice is only for one deck.</summary>
    public void SetAutoDeckSetDialogModel(AutoDeckSetDialogModel model) => _autoDeckSetDialogModel = model;

    void OnTabValueChanged(bool isOn)
    {
        // Going off stores nothing: the item that goes on writes its own value over the old one.
        if (!isOn)
            return;
        if (isElement)
            _autoFormationDialogModel.SetSelectElement(_element);
        else if (_autoDeckSetDialogModel is { } deck)
            deck.SetSealKind((int)_kind);
        else
            _autoFormationDialogModel.SetSelectKind(_kind);
    }

    public void SetInteractable(bool on) => _view.SetInteractable(on);
}
