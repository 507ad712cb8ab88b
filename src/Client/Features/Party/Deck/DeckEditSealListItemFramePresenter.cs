using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The frame of a seal while a deck is put together: it tells whether the seal is in it. Holding the seal tells more.</summary>
public sealed class DeckEditSealListItemFramePresenter : BasePresenter, ISealListItemFrame
{
    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    readonly DeckEditSealListItemFrameView _view = new();
    SealIconPresenter? _sealIconPresenter;
    SealDTO? _currentSeal;

    public DeckEditSealListItemFramePresenter() => _view.Object.Add(this);

    public SceneObject SealIconParent => _view.SealIconParent;

    public void InitializeAfterChild()
    {
        _sealIconPresenter = _view.Object.GetInChildren<SealIconPresenter>(inactive: true);
        if (_sealIconPresenter is null)
            return;
        _sealIconPresenter.Initialize(isHoldToShowDetail: true, isCreateReflectionMask: true);
        _sealIconPresenter.CurrentSealObservable.Subscribe(OnChangeCurrentSeal).AddTo(this);
        _deckEditDialogModel.ChangeEditDeckCommand.Subscribe(_ => UpdateContent()).AddTo(this);
    }

    void OnChangeCurrentSeal(SealDTO? seal)
    {
        _currentSeal = seal;
        _view.SetSeal(seal);
        UpdateContent();
    }

    void UpdateContent()
    {
        if (_currentSeal is not { } seal)
            return;
        var isUsed = _deckEditDialogModel.IsUsed(seal);

        _view.UpdateGrayOut(isUsed);
        _sealIconPresenter!.StartAnimation();
        _sealIconPresenter.SetSelectButtonDisable(isUsed);
        _view.ShowAttentionText(
            isUsed ? PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.UnAvailable
            : _deckEditDialogModel.InDeck(seal) ? PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.Organized
            : PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.None
        );
    }
}
