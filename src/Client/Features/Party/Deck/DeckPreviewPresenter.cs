using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the deck as it is being edited with the links that it has, and saves it.</summary>
public sealed class DeckPreviewPresenter(EditSealListPresenter editSealListPresenter) : BasePresenter
{
    const int VERTICAL_COUNT = 5;
    const string NotEnoughMessage = "編成が０枚のため、シールセットに保存できません";

    static readonly ObjectTemplate _autoDeckSetDialog = ObjectTemplate.Of<AutoDeckSetDialogPresenter>();

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    [Inject]
    readonly AutoDeckSetDialogModel _autoDeckSetDialogModel;

    [Inject]
    readonly DeckLinks _deckLinks;

    readonly SimpleMessageDialogData _resetConfirmation = new()
    {
        TitleText = "確認",
        MessageText = "デッキを からに しますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "からにする",
        NoButtonLabel = "やめる",
    };
    DeckPreviewView _view = null!;
    IReadOnlyList<InDeckListItemPresenter> _slots = [];

    protected override void OnCreated()
    {
        _view = Get<DeckPreviewView>()!;
        Initialize().Forget();
    }

    async Task Initialize()
    {
        await Wait.Until(() => _deckEditDialogModel.IsInitialized, Gone);
        _slots = _view.CreateListItems(VERTICAL_COUNT);
        foreach (var slot in _slots)
        {
            slot.Initialize();
            slot.OnClickSealObservable.Subscribe(seal =>
            {
                if (seal is not null)
                    editSealListPresenter.OnClickSeal(seal);
            });
        }
        OnChangeDeck(_deckEditDialogModel.EditDeckSeals);
        _deckEditDialogModel.ChangeEditDeckCommand.Subscribe(OnChangeDeck).AddTo(this);
        _deckEditDialogModel
            .SelectedSealObservable.Subscribe(seal =>
            {
                foreach (var slot in _slots)
                    slot.UpdateSelectedImage(_deckEditDialogModel.ShowConfirm ? seal : null);
            })
            .AddTo(this);
        _view.ResetButtonObservable.Subscribe(_ => ShowSimpleDialog(_resetConfirmation, _deckEditDialogModel.Reset).Forget());
        _view.AutoButtonObservable.Subscribe(_ => OnClickAutoButton());
        _view.SaveButtonObservable.Subscribe(_ => OnClickSaveButton());
    }

    void OnChangeDeck(IReadOnlyList<SealDTO> seals)
    {
        foreach (var (index, slot) in _slots.Index())
            slot.UpdateContent(seals[index]);
        UpdateLinkSkill(seals);
    }

    void OnClickAutoButton()
    {
        _autoDeckSetDialogModel.Initialize();
        ShowDialog(new(), _autoDeckSetDialog, () => _deckEditDialogModel.AutoSelect(_autoDeckSetDialogModel).Forget());
    }

    void OnClickSaveButton()
    {
        if (_deckEditDialogModel.IsDeckSealNotEnough())
            Utility.ShowToast(NotEnoughMessage, Object.Id);
        else
            _deckEditDialogModel.SaveDeck().Forget();
    }

    void UpdateLinkSkill(IReadOnlyList<SealDTO> seals)
    {
        var links = _deckLinks.Of(seals);
        foreach (var (index, item) in _view.CreateLinkItems(links.Count).Index())
            item.Initialize(links[index].Link, links[index].Seals);
    }
}
