/*
 * Sets up the dialog for automatic formation and writes the player's choices to the models.
 * Initialize builds the element and seal type rows, sets the toggles, and only then subscribes to
 * them, since each toggle sends its current value at once and the handlers act on the items
 * already built. The rows handle the choice of an element or type, while this presenter handles
 * what is left out. The extra option goes to the save model as well as to the dialog's model.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks how to form the parties, and recommends elements that are strong against the quest's enemies.</summary>
public sealed class AutoFormationDialogPresenter : BaseDialogPresenter<AutoFormationDialogView>
{
    /// <summary>
    /// The number of choices in a full row; Chunk puts the remainder in a shorter last row.
    /// </summary>
    const int HorizontalItemCount = 7;

    [Inject]
    readonly AutoFormationDialogModel _dialogModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly AutoFormationSaveModel _autoFormationSaveModel;

    /// <summary>
    /// One group serves all element rows and another all seal type rows, so a choice in one row
    /// replaces a choice in another row of the same kind.
    /// </summary>
    readonly ToggleGroup _elementGroup = new();
    readonly ToggleGroup _sealKindGroup = new();
    readonly List<AutoFormationSelectItemPresenter> _elementItems = [];
    readonly List<AutoFormationSelectItemPresenter> _sealKindItems = [];

    public AutoFormationDialogPresenter()
    {
        Object.Put(new SceneObject("Groups").Put(_elementGroup, _sealKindGroup));
        AnswerOn(_view.OnCloseButtonObservable, ButtonMode.CLOSE);
        AnswerOn(_view.OnDecideButtonObservable, ButtonMode.DECIDE);
    }

    public override void Initialize(DialogData? data)
    {
        SetSelectElementItem();
        SetSelectKindItem();
        // Seals start as left out if the party already has some in its deck, so they are not
        // replaced unless the player unticks the box. Without a party the comparison gives false
        // and the box starts empty.
        _view.Initialize(_partyModel.Party?.IsDeckNullOrEmpty() == false, _autoFormationSaveModel.IsExtraOrganize());
        _view.UnitNoOrganizeChangeObservable.Subscribe(OnUnitOrganizeValueChange).AddTo(this);
        _view.SealNoOrganizeChangeObservable.Subscribe(OnSealOrganizeValueChange).AddTo(this);
        _view.ExtraToggleChangeObservable.Subscribe(OnExtraOrganizeValueChange).AddTo(this);
        // Comes last, after the subscriptions have passed the starting values of the toggles to
        // the model.
        _dialogModel.SetEndInitialize();
    }

    // --- what is left out

    void OnUnitOrganizeValueChange(bool isOn)
    {
        // The toggle means "leave out" and the model stores "include", so the value is inverted.
        _dialogModel.SetIsUnitOrganize(!isOn);
        // The choices have no use while units are left out, so they are locked but stay visible.
        _elementItems.ForEach(item => item.SetInteractable(!isOn));
    }

    void OnSealOrganizeValueChange(bool isOn)
    {
        _dialogModel.SetIsSealOrganize(!isOn);
        _sealKindItems.ForEach(item => item.SetInteractable(!isOn));
    }

    void OnExtraOrganizeValueChange(bool isOn)
    {
        // This value comes from the "no" toggle, hence the inversion here too.
        _autoFormationSaveModel.SetExtraOrganize(!isOn);
        _dialogModel.SetIsExtraOrganize(!isOn);
    }

    // --- choices

    /// <summary>Returns the choices row by row. "All" comes first, in its own row.</summary>
    static IEnumerable<UnitEnum.ELEMENT[]> GetSelectElementList() =>
        Enum.GetValues<UnitEnum.ELEMENT>()
            .Where(static element => element > UnitEnum.ELEMENT.None)
            .Chunk(HorizontalItemCount)
            .Prepend([UnitEnum.ELEMENT.All]);

    /// <summary>
    /// Sorted by enum value, seven to a row: nine kinds would make rows of seven and two.
    /// </summary>
    static IEnumerable<AutoFormationDialogModel.SELECT_SEAL_KIND[]> GetSelectSealKindList() =>
        Enum.GetValues<AutoFormationDialogModel.SELECT_SEAL_KIND>().Order().Chunk(HorizontalItemCount);

    void SetSelectElementItem()
    {
        // firstSelect is handed from row to row and stays true until one contains the selected
        // element. If the best element is in the second row, the first returns true, the second
        // selects it and returns false, and later rows select nothing.
        var (recommended, firstSelect) = (Recommended(), true);
        foreach (var elements in GetSelectElementList())
        {
            var row = _view.CreateElementItem();
            // During the tutorial the choice starts at all elements whatever is recommended, so
            // firstSelect is not needed there.
            if (_tutorialManager.IsFinishTutorial)
                firstSelect = row.InitializeForElement(_dialogModel, _elementGroup, elements, recommended, firstSelect);
            else
                row.InitializeForTutorialElement(_dialogModel, _elementGroup, elements, recommended);
            // Collected across rows so that OnUnitOrganizeValueChange can lock them all together.
            _elementItems.AddRange(row.SelectItemPresenters);
        }
    }

    /// <summary>Returns nothing for a quest with its own rules, which needs other advice.</summary>
    IReadOnlyList<UnitAttributeEffectivenessMaster> Recommended() =>
        _sceneModel.QuestRuleMasters.Count > 0
            ? []
            : _unitMasterModel.GetRecommendElement([
                .. _questEnemies.OwnOf(_sceneModel.QuestMaster).Select(static enemy => enemy.ElementType).Distinct(),
            ]);

    void SetSelectKindItem()
    {
        foreach (var kinds in GetSelectSealKindList())
        {
            var row = _view.CreateSealTypeItem();
            // No selection state is passed between these rows, because the starting choice is
            // fixed: Balance, in whichever row holds it.
            row.InitializeForSealKind(_sealKindGroup, kinds);
            _sealKindItems.AddRange(row.SelectItemPresenters);
        }
    }
}
