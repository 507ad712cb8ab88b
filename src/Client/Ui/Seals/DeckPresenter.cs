/*
 * Fills a DeckView with seal icons and keeps its empty places in step. Initialize must come first,
 * because it creates the icons that UpdateData fills. Both UpdateData overloads end in the one
 * that takes seals, which also starts the light sweep.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The seals of a party, from the left without gaps. A tap opens the details of one.</summary>
public sealed class DeckPresenter : BasePresenter
{
    [Inject]
    readonly SealModel _sealModel;

    readonly DeckView _view;
    List<SealIconPresenter> _sealPresenters = [];

    public DeckPresenter()
        : this(new DeckView()) { }

    public DeckPresenter(DeckView view)
    {
        _view = view;
        view.Object.Add(this);
    }

    /// <summary>Whether the details show the seal at its lowest and highest level, rather than the player's own.</summary>
    public bool IsShowDetailMaster { get; init; } = true;

    public void Initialize()
    {
        _sealPresenters = [.. _view.CreateThumbnailSeals().Select(static seal => seal.GetInChildren<SealIconPresenter>(inactive: true)!)];
        foreach (var seal in _sealPresenters)
        {
            seal.Initialize(isCreateReflectionMask: true);
            // Has to follow the icon's Initialize, which sets the master flag back to false.
            seal.SetIsShowDetailDialog(true, IsShowDetailMaster);
        }
    }

    /// <summary>
    /// Slots without a seal are dropped before the lookup, which closes the gaps: IDs 7, 0, 9 fill
    /// places 0 and 1. A null party empties the deck.
    /// </summary>
    public void UpdateData(PartyDTO? partyDTO, bool isDispLimitBreak, bool isDispLevel) =>
        UpdateData(
            (partyDTO?.PartySeals ?? []).Where(static slot => slot.SealID > 0).Select(slot => _sealModel.GetSealById(slot.SealID)),
            isDispLimitBreak,
            isDispLevel
        );

    public void UpdateData(IEnumerable<SealDTO?> seals, bool isDispLimitBreak, bool isDispLevel)
    {
        var shown = seals.ToArray();
        for (var i = 0; i < _sealPresenters.Count; i++)
        {
            // Seals beyond the last icon are ignored. An icon without a seal keeps its old data,
            // but is hidden below.
            if (i < shown.Length)
                _sealPresenters[i].SetData(shown[i], isDispLimitBreak, isDispLevel, true);
            _view.SetSealObj(i < shown.Length, i);
        }
        StartSealAnimation();
    }

    public void StartSealAnimation() => _sealPresenters.ForEach(static seal => seal.StartAnimation());
}
