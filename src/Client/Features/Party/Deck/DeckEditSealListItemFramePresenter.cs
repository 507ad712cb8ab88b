/*
 * Keeps the marks on one seal of the editor's list up to date. Two streams meet here: the seal
 * that this frame shows at the moment, and the seal that is selected in the editor. When they are
 * the same, a further tap is sent on to EditSealListPresenter, which changes the deck or opens the
 * details. InitializeAfterChild has to run before Initialize, since it finds the icon that
 * Initialize subscribes to.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A seal's frame in the deck editor, which shows whether it is in the deck. Holding the seal opens its details.</summary>
public sealed class DeckEditSealListItemFramePresenter : BasePresenter, ISealListItemFrame
{
    readonly DeckEditSealListItemFrameView _view = new();
    readonly Signal<SealDTO> _clickSelectedSealSubject = new();
    /// <summary>
    /// Holds at most one tap subscription: assigning a new one, or null, disposes the one before.
    /// </summary>
    readonly SerialDisposable _disposable = new();

    DeckEditDialogModel _deckEditDialogModel = null!;
    SealIconPresenter _sealIconPresenter = null!;
    ReflectionMaskPresenter _reflectionMaskPresenter = null!;
    SealDTO? _currentSeal;
    SealDTO? _selectedSeal;

    public DeckEditSealListItemFramePresenter() => _view.Object.Add(this);

    public SceneObject SealIconParent => _view.SealIconParent;

    /// <summary>Sent when the player taps the seal that is already selected, even if it looks locked.</summary>
    public Observable<SealDTO> ClickSelectedSealObservable => _clickSelectedSealSubject;

    /// <summary>
    /// Needs the icon to be in SealIconParent already, because the icon, its images and the mask's
    /// place are looked up there.
    /// </summary>
    public void InitializeAfterChild()
    {
        _sealIconPresenter = SealIconParent.GetInChildren<SealIconPresenter>(inactive: true)!;
        _sealIconPresenter.Initialize(isHoldToShowDetail: true);
        _view.SetGrayOutImages();
        _reflectionMaskPresenter = _view.CreateReflectionMask().Get<ReflectionMaskPresenter>()!;
    }

    public void Initialize(DeckEditDialogModel model)
    {
        // Set before the subscriptions, as UpdateContent reads the model as soon as a seal
        // arrives.
        _deckEditDialogModel = model;
        model.SelectedSealObservable.Subscribe(OnChangeSelectedSeal).AddTo(this);
        // A change to the deck can alter the mark of a seal that wasn't tapped, so the frame
        // checks again on each change.
        model.ChangeEditDeckCommand.Subscribe(_ => UpdateContent()).AddTo(this);
        _sealIconPresenter.CurrentSealObservable.Subscribe(OnChangeCurrentSeal).AddTo(this);
    }

    void OnChangeSelectedSeal(SealDTO? seal)
    {
        _selectedSeal = seal;
        SetSelectSubscribe();
    }

    void OnChangeCurrentSeal(SealDTO? seal)
    {
        _currentSeal = seal;
        _view.SetSeal(seal);
        // The frame may now show another seal, so the old tap subscription, which holds the former
        // seal, has to be replaced.
        SetSelectSubscribe();
        UpdateContent();
    }

    /// <summary>Subscribes from the next tap on, so that the tap that selected the seal doesn't count twice.</summary>
    void SetSelectSubscribe() =>
        _disposable.Disposable =
            _currentSeal is { } seal && seal == _selectedSeal
                ? _sealIconPresenter.onClick_Icon_withDisable.Subscribe(_ => _clickSelectedSealSubject.Send(seal))
                : null;

    void UpdateContent()
    {
        if (_currentSeal is not { } seal)
            return;
        // A used seal is grayed and its select button disabled. This is checked before InDeck, so
        // if both are true, the note for a used seal wins.
        var isUsed = _deckEditDialogModel.IsUsed(seal);
        _reflectionMaskPresenter.StartAnimation();
        _view.UpdateGrayOut(isUsed);
        _sealIconPresenter.SetSelectButtonDisable(isUsed);
        if (isUsed)
            _view.ShowAttentionText(PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.UnAvailable);
        else if (_deckEditDialogModel.InDeck(seal))
            _view.ShowAttentionText(PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.Organized);
        else
            _view.HideAttentionText();
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
