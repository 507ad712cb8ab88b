using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The frame of a seal while a deck is put together: it tells whether the seal is in it. Holding the seal tells more.</summary>
public sealed class DeckEditSealListItemFramePresenter : BasePresenter, ISealListItemFrame
{
    readonly DeckEditSealListItemFrameView _view = new();
    readonly Signal<SealDTO> _clickSelectedSealSubject = new();
    readonly SerialDisposable _disposable = new();

    DeckEditDialogModel _deckEditDialogModel = null!;
    SealIconPresenter _sealIconPresenter = null!;
    ReflectionMaskPresenter _reflectionMaskPresenter = null!;
    SealDTO? _currentSeal;
    SealDTO? _selectedSeal;

    public DeckEditSealListItemFramePresenter() => _view.Object.Add(this);

    public SceneObject SealIconParent => _view.SealIconParent;

    /// <summary>The seal was tapped while it was the picked one, even if it looks locked.</summary>
    public Observable<SealDTO> ClickSelectedSealObservable => _clickSelectedSealSubject;

    public void InitializeAfterChild()
    {
        _sealIconPresenter = SealIconParent.GetInChildren<SealIconPresenter>(inactive: true)!;
        _sealIconPresenter.Initialize(isHoldToShowDetail: true);
        _view.SetGrayOutImages();
        _reflectionMaskPresenter = _view.CreateReflectionMask().Get<ReflectionMaskPresenter>()!;
    }

    public void Initialize(DeckEditDialogModel model)
    {
        _deckEditDialogModel = model;
        model.SelectedSealObservable.Subscribe(OnChangeSelectedSeal).AddTo(this);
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
        SetSelectSubscribe();
        UpdateContent();
    }

    /// <summary>Listens from the next tap on, so the tap that picked the seal doesn't count twice.</summary>
    void SetSelectSubscribe() =>
        _disposable.Disposable =
            _currentSeal is { } seal && seal == _selectedSeal
                ? _sealIconPresenter.onClick_Icon_withDisable.Subscribe(_ => _clickSelectedSealSubject.Send(seal))
                : null;

    void UpdateContent()
    {
        if (_currentSeal is not { } seal)
            return;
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
