using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One place of a deck. In the list of decks, it only shows its seal. In the editor, it reports taps on a selected seal.</summary>
public sealed class InDeckFramePresenter : BasePresenter
{
    readonly InDeckFrameView _view;
    readonly Signal<SealDTO> _onSelectedSubject = new();
    readonly SerialDisposable _disposable = new();

    DeckEditDialogModel? _deckEditDialogModel;
    ReflectionMaskPresenter? _reflectionMaskPresenter;
    SealDTO? _currentDeckSeal;
    SealDTO? _selectedSeal;

    public InDeckFramePresenter()
    {
        _view = new InDeckFrameView(SealIcon);
        _view.Object.Add(this);
    }

    public SealIconPresenter SealIcon { get; } = new();

    /// <summary>Sent when the player taps the seal that is already selected.</summary>
    public Observable<SealDTO> SelectedObservable => _onSelectedSubject;

    bool IsDeckEdit => _deckEditDialogModel is not null;

    /// <summary>A tap opens the seal's details.</summary>
    public void InitializeForDeckList()
    {
        Initialize();
        SealIcon.Initialize();
    }

    /// <summary>The editor handles taps, so holding the seal opens its details.</summary>
    public void Initialize(DeckEditDialogModel model)
    {
        _deckEditDialogModel = model;
        Initialize();
        SealIcon.Initialize(isHoldToShowDetail: true);
        model.SelectedSealObservable.Subscribe(OnChangeSelectedSeal).AddTo(this);
    }

    void Initialize() => _reflectionMaskPresenter = _view.CreateReflectionMask().Get<ReflectionMaskPresenter>();

    public void UpdateData(SealDTO? seal)
    {
        _currentDeckSeal = seal;
        SealIcon.SetData(seal, false, false, true);
        if (seal is null)
            _view.ShowNotOrganized(IsDeckEdit);
        else
        {
            _view.ShowSeal();
            _reflectionMaskPresenter?.StartAnimation();
        }
        UpdateSelectedImage();
    }

    void OnChangeSelectedSeal(SealDTO? seal)
    {
        _selectedSeal = seal;
        UpdateSelectedImage();
    }

    void UpdateSelectedImage()
    {
        if (_deckEditDialogModel is not { } model)
            return;
        var isPicked = _currentDeckSeal is not null && _currentDeckSeal.Id == _selectedSeal?.Id;
        OnClickSelected(isPicked);
        _view.UpdateSelected(isPicked && model.ShowConfirm);
    }

    /// <summary>Subscribes from the next tap on, so that the tap that selected the seal doesn't count twice.</summary>
    void OnClickSelected(bool isSelect) =>
        _disposable.Disposable = isSelect ? SealIcon.onClick_Icon.Subscribe(_ => _onSelectedSubject.Send(_currentDeckSeal!)) : null;

    protected override void OnDestroyed() => _disposable.Dispose();
}
