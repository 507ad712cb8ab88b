/*
 * Builds the background and decorations of a card and runs their editing. InitializeDecorations
 * makes one widget for each used slot of a profile; the edit button switches the widgets to edit
 * mode and opens the picker, whose choices arrive in OnSelectProfileDecorationItem. Adding,
 * selecting and deleting change _decorationPresenters first and then call SelectFront, which
 * brings indexes, layers and selection in line with the list. Finishing sends the slots through
 * the profile model, while cancelling or a failed save rebuilds everything from the profile.
 */
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

// The decorations on the card. Editing changes copies: the profile changes only once the server has accepted the card.
partial class ProfileDialogPresenter
{
    const float NewDecorationX = -300;
    const float DefaultRotation = 6;

    static readonly ObjectTemplate _decorationPrefab = ObjectTemplate.Of<DecorationPresenter>();
    static readonly ObjectTemplate _pickerPrefab = ObjectTemplate.Of<ProfileDecorationItemListDialogPresenter>();

    [Inject]
    readonly ProfileDecorationItemListDialogModel _pickerModel;

    /// <summary>From back to front; the index is the position in this list. While the card is edited, the last one is selected.</summary>
    readonly List<DecorationPresenter> _decorationPresenters = [];
    /// <summary>
    /// The background last asked for, even if it was only picked and isn't saved yet. It is null if
    /// the profile has none, and saving then sends the profile's own code.
    /// </summary>
    ProfileBackgroundMaster? _backgroundMaster;

    /// <summary>
    /// Initialize calls this for the player's own card only, so another player's card and a
    /// screenshot's copy don't react to the picker.
    /// </summary>
    void SubscribeEditing()
    {
        _view.EditButtonObservable.Subscribe(_ => OnClickProfileDecorationEditButton()).AddTo(this);
        _view.EditEndButtonObservable.Subscribe(_ => OnClickProfileDecorationEndEditButton().Forget()).AddTo(this);
        // The back key in the picker cancels the whole editing, just like the button.
        _view
            .EditCancelButtonObservable.Merge(_pickerModel.OnBackKeyObservable)
            .Subscribe(_ => OnClickProfileDecorationEditCancelButton())
            .AddTo(this);
        _view.AllDeleteButtonObservable.Subscribe(_ => OnClickProfileDecorationAllDeleteButton()).AddTo(this);
        _pickerModel.OnSelectProfileDecorationItemObservable.Subscribe(OnSelectProfileDecorationItem).AddTo(this);
    }

    /// <summary>
    /// Slots with Kind 0 are empty and get skipped. AddDecoration numbers the rest anew: if only
    /// slots 0 and 2 are used, their copies get the indexes 0 and 1.
    /// </summary>
    void InitializeDecorations(ProfileDTO profile)
    {
        SetBackground(profile.ProfileBackgroundMaster);
        DestroyDecorations();
        foreach (var slot in profile.ProfileDecorations.Where(static slot => slot.Kind > 0).Take(DefineValue.DECORATION_MAX_COUNT))
            AddDecoration(new ProfileDecorationDTO(slot), isEdit: false);
    }

    /// <summary>
    /// The master is remembered before its pictures have loaded, so saving at once already sends
    /// the new code.
    /// </summary>
    void SetBackground(ProfileBackgroundMaster? master) => _view.Card.UpdateBackgroundImages(_backgroundMaster = master).Forget();

    void AddDecoration(ProfileDecorationDTO decoration, bool isEdit)
    {
        // The count before the widget is added is its index: with three widgets in the list, the
        // fourth gets 3 and lies at the front.
        decoration.UpdateIndex(_decorationPresenters.Count);
        var widget = _decorationPrefab.Copy<DecorationPresenter>(_view.Card.LayerOf(isSelected: isEdit));
        // On a screenshot's copy _isMyProfile stays false, so its widgets get no selection signal
        // either.
        widget.Initialize(
            decoration,
            isEdit,
            _view.Card.MoveArea,
            _isMyProfile ? _profileDialogModel.ChangeSelectedDecorationObservable : null
        );
        // Both subscriptions belong to the widget and end with it, not with the dialog.
        widget.SelectDecorationObservable.Subscribe(_ => OnSelectedDecoration(widget)).AddTo(widget);
        widget.DeleteButtonObservable.Subscribe(_ => OnClickDeleteButton(widget)).AddTo(widget);
        _decorationPresenters.Add(widget);
    }

    void DestroyDecorations()
    {
        _decorationPresenters.ForEach(static widget => widget.Object.Destroy());
        _decorationPresenters.Clear();
    }

    // --- editing

    void OnClickProfileDecorationEditButton()
    {
        _decorationPresenters.ForEach(static widget => widget.SetIsEditMode(true));
        SelectFront();
        _view.UpdateProfileEditMode(true);
        ShowDialog(new(), _pickerPrefab);
    }

    /// <summary>Selects the front decoration, and updates indexes, layers and the picker's count.</summary>
    void SelectFront()
    {
        // Null when the list is empty; the signal below then says that nothing is selected.
        var front = _decorationPresenters.LastOrDefault();
        foreach (var (index, widget) in _decorationPresenters.Index())
        {
            // Removing or moving a widget shifts the ones after it, so all indexes are written
            // again.
            widget.UpdateIndex(index);
            widget.Object.SetParent(_view.Card.LayerOf(isSelected: widget == front));
        }
        _profileDialogModel.OnNextSelectedDecorationSubject(front?.CurrentDecoration);
        // This is the index of the front decoration, not the number of them: three decorations
        // give 2, none gives -1.
        _pickerModel.SetCurrentDecorationCount(_decorationPresenters.Count - 1);
    }

    /// <summary>
    /// A background replaces the current one and doesn't count towards the maximum, so it can still
    /// be changed on a full card.
    /// </summary>
    void OnSelectProfileDecorationItem(ProfileDecorationData picked)
    {
        if (picked.DecorationItemData is ProfileBackgroundMaster background)
            SetBackground(background);
        else if (_decorationPresenters.Count >= DefineValue.DECORATION_MAX_COUNT)
            Utility.ShowToast($"飾れるのは{DefineValue.DECORATION_MAX_COUNT}個までです", Object.Id, displayTime: 1);
        else if (picked.ItemMaster is { } item)
        {
            var scale = _pickerModel.GetDecorationScaleData(item.Kind);
            var decoration = new ProfileDecorationDTO
            {
                Kind = (int)item.Kind,
                KindCode = item.KindCode,
                XPos = NewDecorationX,
                Rotate = DefaultRotation,
                Scale = scale?.Scale ?? 1,
            };
            decoration.SetMaster(item, picked.DecorationItemData as Data.Json.Record, picked.UnitVariation, scale);
            // The widget is made in edit mode, because the edit button switched only those that
            // existed then.
            AddDecoration(decoration, isEdit: true);
            SelectFront();
            // A double click would add a second one, hidden exactly behind it.
            Stage.Current.Input.RenewFront();
        }
    }

    /// <summary>Brings the selected decoration to the front.</summary>
    void OnSelectedDecoration(DecorationPresenter widget)
    {
        // The order decides what is in front: selecting A in A, B, C gives B, C, A.
        _decorationPresenters.Remove(widget);
        _decorationPresenters.Add(widget);
        SelectFront();
    }

    void OnClickDeleteButton(DecorationPresenter widget)
    {
        // The widget has to leave the list before SelectFront, which would otherwise give a
        // destroyed one a new parent.
        _decorationPresenters.Remove(widget);
        widget.Object.Destroy();
        SelectFront();
    }

    void OnClickProfileDecorationAllDeleteButton()
    {
        // The background stays, and the profile still holds the decorations, so cancelling brings
        // them back.
        DestroyDecorations();
        SelectFront();
    }

    async Task OnClickProfileDecorationEndEditButton()
    {
        foreach (var widget in _decorationPresenters)
        {
            widget.ForceGuideFrameInactive();
            widget.SetIsEditMode(false);
            widget.Object.SetParent(_view.Card.LayerOf(isSelected: false));
        }
        // The request gets copies of what the widgets hold now. It is filled up to the maximum:
        // after two decorations, blank slots follow from index 2 on.
        var slots = _decorationPresenters.ConvertAll(static widget => new ProfileDecorationDTO(widget.CurrentDecoration));
        while (slots.Count < DefineValue.DECORATION_MAX_COUNT)
            slots.Add(new ProfileDecorationDTO(slots.Count));
        // The editing bar closes before the server answers; a failure afterwards rebuilds the
        // card.
        EndEdit();
        var background = _backgroundMaster?.Code ?? _profileModel.Profile.ProfileBackgroundCode;
        // A card that wasn't saved mustn't look as if it were.
        if (!await _profileModel.UpdateDecorations(background, slots) && !IsGone)
            InitializeDecorations(_profileModel.Profile);
    }

    void OnClickProfileDecorationEditCancelButton()
    {
        // The new widgets start outside edit mode, so the old ones needn't be switched back first.
        InitializeDecorations(_profileModel.Profile);
        EndEdit();
    }

    void EndEdit()
    {
        _view.UpdateProfileEditMode(false);
        _pickerModel.OnNextEndEditSubject();
    }
}
