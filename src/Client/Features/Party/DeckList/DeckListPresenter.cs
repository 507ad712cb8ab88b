using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The player's saved decks below the party's own: to save, to name, to edit, to use and to throw away.</summary>
public sealed class DeckListPresenter : BasePresenter
{
    const int NameCharacterLimit = 10;
    const string DeckName = "[デッキ名]";
    const string LimitDeckCountToastMessage = "デッキが いっぱいです";
    const string RegistDeckToastMessage = "いまの デッキを 保存しました";

    static readonly ObjectTemplate _deckEditDialogPrefab = ObjectTemplate.Of<DeckEditDialogPresenter>();

    [Inject]
    readonly DeckListDialogModel _model;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly DeckModel _deckModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly DeckEditDialogModel _deckEditDialogModel;

    [Inject]
    readonly InputDialogModel _inputDialogModel;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    readonly DeckListView _view = new();
    readonly bool _canApply;
    readonly SimpleMessageDialogData _deleteConfirmation = new()
    {
        TitleText = "確認",
        OriginMessage = $"「{DeckName}」を けしますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "けす",
        NoButtonLabel = "やめる",
    };
    readonly SimpleMessageDialogData _applyConfirmation = new()
    {
        TitleText = "確認",
        OriginMessage = $"パーティの デッキを\n「{DeckName}」に かえますか？",
        Buttons = ButtonMode.BUNDLE_YES_NO,
        YesButtonLabel = "かえる",
        NoButtonLabel = "やめる",
    };

    /// <param name="canApply">The list is shown for the party of a quest, which can take a deck.</param>
    public DeckListPresenter(bool canApply)
    {
        _canApply = canApply;
        _view.Object.Add(this);
    }

    int Limit => _applicationConfigModel.Config.MaxSealDeckPresetCount;

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.NextFrame(Gone);
        _model.UpdateContentCommand.Subscribe(_ => UpdateData()).AddTo(this);
        _partyModel.OnChangeDeckObservable.Skip(1).Subscribe(_ => UpdateData()).AddTo(this);
        _view.CreateListItems(SetUpItem);
        ComeBack();
    }

    /// <summary>Shows the decks anew, at the place that was left for the editor.</summary>
    void ComeBack()
    {
        UpdateData();
        if (_model.IsMoveLastPos)
            _view.MovePos(_model.GetLastScrollPos());
    }

    void SetUpItem(DeckListItemPresenter item)
    {
        item.Initialize();
        item.NameEditObservable.Subscribe(OnClickEditName);
        item.ApplyButtonObservable.Subscribe(deck => Ask(_applyConfirmation, deck, Apply));
        item.CommandButtonObservable.Subscribe(Edit);
        item.DeleteButtonObservable.Subscribe(deck => Ask(_deleteConfirmation, deck, () => _model.DeleteDeck(deck.Id)));
        item.SaveButtonObservable.Subscribe(_ => Register().Forget());
    }

    /// <summary>The party's deck comes first, when there is a party.</summary>
    void UpdateData()
    {
        List<DeckListItemView.ViewData> rows = [];
        if (_partyModel.Party is { } party)
        {
            var current = new PartyDeckPresetDTO(party.PartySeals);
            current.SetCurrentDeckData();
            rows.Add(Row(current, party.PartySeals.Select(slot => _sealModel.GetSealById(slot.SealID))));
        }
        rows.AddRange(
            _deckModel.DeckPresets.Select(deck =>
                Row(deck, _deckModel.DeckSealsDic.TryGetValue(deck.Id, out var seals) ? seals.Values : [])
            )
        );
        _view.UpdateItemData(rows);
        _view.SetRecordNum(_deckModel.DeckPresets.Count, Limit);
    }

    DeckListItemView.ViewData Row(PartyDeckPresetDTO deck, IEnumerable<SealDTO?> seals) => new(deck, [.. seals], _canApply);

    // --- what can be done with a deck

    async Task Register()
    {
        if (_deckModel.DeckPresets.Count >= Limit)
        {
            Utility.ShowToast(LimitDeckCountToastMessage, Object.Id);
            return;
        }
        await _model.CreateDeck(_partyModel.Party!.PartySeals);
        Utility.ShowToast(RegistDeckToastMessage, Object.Id);
    }

    void OnClickEditName(PartyDeckPresetDTO deck)
    {
        _inputDialogModel.Initialize(NameCharacterLimit, deck.Name);
        ShowModelDialog(_inputDialogModel, () => Rename(deck).Forget());
    }

    async Task Rename(PartyDeckPresetDTO deck)
    {
        if (string.IsNullOrEmpty(_inputDialogModel.InputCharacter))
            return;
        _view.SavePos();
        await _model.UpdateDeckName(deck.Id, _inputDialogModel.InputCharacter);
        _view.MoveLastPos();
    }

    void Edit(PartyDeckPresetDTO deck)
    {
        _model.SetLastScrollPos(_view.SavePos());
        _deckEditDialogModel.AddHistoryDeckList();
        _deckEditDialogModel.SetOriginalDeck(deck);
        ShowDialog(new(), _deckEditDialogPrefab, callBack: ComeBack);
    }

    void Ask(SimpleMessageDialogData question, PartyDeckPresetDTO deck, Func<PartyDeckPresetDTO, Task> action) =>
        Ask(question, deck, () => action(deck));

    void Ask(SimpleMessageDialogData question, PartyDeckPresetDTO deck, Func<Task> action)
    {
        question.MessageText = question.OriginMessage.Replace(DeckName, deck.Name ?? "", StringComparison.Ordinal);
        ShowSimpleDialog(question, () => action().Forget()).Forget();
    }

    Task Apply(PartyDeckPresetDTO deck)
    {
        var quest = _sceneModel.QuestMaster!;
        var seals = deck.PartySeals.DeepCopy();
        if (quest.IsAllOutBattle)
            _partyModel.ExcludeUsedSeals(seals);

        return _model.SetDeckForParty(quest, seals);
    }
}
