/*
 * Draws one row of the deck list and turns its button clicks into the deck that the row shows.
 * CreateSeals adds the seal frames, and UpdateItem then runs whenever the row gets other data. It
 * keeps the deck in _currentDeck, which the click observables read, and switches between two
 * looks: the party's current deck with a save button, or a saved deck with its name and the
 * buttons to rename, delete, edit and use it.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A saved deck, or the party's current one, which can be saved.</summary>
public sealed class DeckListItemView : BaseScrollItemView
{
    public const float Width = 1400;
    public const float Height = 176;
    const int SEAL_MAX_AMOUNT = 5;
    const float DeckFrameSize = 116;
    const float DeckFramePitch = 132;

    static readonly ObjectTemplate _deckSealFramePrefab = ObjectTemplate.Of<InDeckFramePresenter>();

    /// <summary>A row's deck, with the seals that the player still has.</summary>
    public sealed record ViewData(PartyDeckPresetDTO Deck, IReadOnlyList<SealDTO?> PartySeals, bool CanApply);

    /// <summary>
    /// Markup is off so that a name typed by the player is shown as plain text.
    /// </summary>
    readonly Label _nameText = Ui.Text(Type.Heading with { Markup = false }, align: TextAlign.MiddleLeft);
    readonly Label _currentDeckNameObject = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, "現在のデッキ", TextAlign.MiddleLeft);
    readonly SceneObject _sealParent = new("Seals");
    readonly CustomButton _sealSetNameEditButton = Ui.Quiet("名前", size: 24);
    readonly CustomButton _deleteButton = Ui.Quiet("消す", size: 24);
    readonly CustomButton _commandButton = Ui.Quiet("編集", size: 26);
    readonly CustomButton _applyButton = Ui.Secondary("使う", size: 30);
    readonly CustomButton _saveButton = Ui.Gold("保存", size: 30);
    /// <summary>
    /// Replaced by UpdateItem; the empty deck only keeps the field from being null until then.
    /// </summary>
    PartyDeckPresetDTO _currentDeck = new();

    public DeckListItemView()
    {
        _saveButton.NotInteractableSETypeValue = CustomButton.SE_TYPE.CANCEL;
        // Use and save share one spot, which works because UpdateItem never shows both at once.
        var card = Ui.Card(
            _nameText.Spot(30, 22, 290, 48),
            _currentDeckNameObject.Spot(30, 0, 290, Height),
            _sealSetNameEditButton.Spot(30, 100, 124, 54),
            _deleteButton.Spot(180, 100, 124, 54),
            _sealParent.Spot(350, 30, DeckFramePitch * SEAL_MAX_AMOUNT, DeckFrameSize),
            _commandButton.Spot(1022, 48, 136, 80),
            _applyButton.Spot(1186, 38, 184, 100),
            _saveButton.Spot(1186, 38, 184, 100)
        );
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
    }

    /// <summary>
    /// The lambdas read _currentDeck at the click, not at the subscription, so one subscription
    /// stays right while the row is reused for other decks.
    /// </summary>
    public Observable<(string Name, PartyDeckPresetDTO Deck)> NameEditObservable =>
        _sealSetNameEditButton.Clicked.Select(_ => (_nameText.Text, _currentDeck));
    public Observable<PartyDeckPresetDTO> ApplyButtonObservable => _applyButton.Clicked.Select(_ => _currentDeck);
    public Observable<PartyDeckPresetDTO> CommandButtonObservable => _commandButton.Clicked.Select(_ => _currentDeck);
    public Observable<PartyDeckPresetDTO> DeleteButtonObservable => _deleteButton.Clicked.Select(_ => _currentDeck);
    public Observable<Unit> SaveButtonObservable => _saveButton.Clicked;
    public Observable<Unit> SaveButtonWhenNotInteractableObservable => _saveButton.OnPointerClickWhenNotInteractableObservable();

    /// <summary>
    /// Frames start every 132 units, at 0, 132, 264, 396 and 528, which leaves gaps of 16 between
    /// frames 116 wide.
    /// </summary>
    public IReadOnlyList<InDeckFramePresenter> CreateSeals() =>
        [
            .. Enumerable
                .Range(0, SEAL_MAX_AMOUNT)
                .Select(place =>
                    vInstantiate(_deckSealFramePrefab, _sealParent)
                        .Spot(place * DeckFramePitch, 0, DeckFrameSize, DeckFrameSize)
                        .Get<InDeckFramePresenter>()!
                ),
        ];

    public void UpdateItem(ViewData data, int index)
    {
        UpdateItem(index);
        _currentDeck = data.Deck;
        // An Id of -1 marks the party's current deck, which gets the fixed caption in place of a
        // name.
        var isCurrent = data.Deck.Id == -1;
        (_nameText.Text, _currentDeckNameObject.Object.Active) = (isCurrent ? "" : data.Deck.Name ?? "", isCurrent);
        _sealSetNameEditButton.Object.Active = _deleteButton.Object.Active = _commandButton.Object.Active = !isCurrent;
        _applyButton.Object.Active = !isCurrent && data.CanApply;
        _saveButton.Object.Active = isCurrent;
        // One slot with a seal is enough to save. This looks at the deck's slot IDs, not at
        // data.PartySeals, whose entries can be null. A click while the button is disabled arrives
        // through SaveButtonWhenNotInteractableObservable instead.
        _saveButton.Interactable = data.Deck.PartySeals.Exists(static slot => slot.SealID != 0);
    }
}
