/*
 * Shows a link's name and description with a small deck of the seals that make it. The constructor
 * hands the deck presenter to the view for placement, and Initialize fills both.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A link of the deck, with the seals that make it.</summary>
public sealed class LinkEffectListItemPresenter : BasePresenter
{
    readonly DeckPresenter _deckPresenter = new(new DeckView(76, 10) { HasPlaces = false }) { IsShowDetailMaster = false };
    readonly LinkEffectListItemView _view;

    public LinkEffectListItemPresenter()
    {
        _view = new LinkEffectListItemView(_deckPresenter);
        _view.Object.Add(this);
    }

    public void Initialize(PassiveAbilityMaster passiveAbilityMaster, IReadOnlyList<SealDTO> sourceSeals)
    {
        // The deck is set up before it receives seals.
        _deckPresenter.Initialize();
        _deckPresenter.UpdateData(sourceSeals, false, false);
        _view.Initialize(passiveAbilityMaster);
    }
}
