/*
 * Fills the detail dialog with the preset's name and one card per squad. The close button answers
 * with CLOSE.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a saved formation, the ace first.</summary>
public sealed class PresetDetailDialogPresenter : BaseDialogPresenter<PresetDetailDialogView, PartyPresetDetailDialogData>
{
    /// <summary>
    /// Initialize makes its cards from this array, so a squad that isn't listed here isn't shown.
    /// </summary>
    static readonly PartyEnum.PARTY_INDEX[] _order =
    [
        PartyEnum.PARTY_INDEX.Ace,
        PartyEnum.PARTY_INDEX.Main,
        PartyEnum.PARTY_INDEX.SubOne,
        PartyEnum.PARTY_INDEX.SubTwo,
    ];

    public PresetDetailDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(PartyPresetDetailDialogData detail)
    {
        _view.Initialize(detail.PartyPreset.Name);
        // A squad that the formation lacks still gets a card, with null for the preset and an
        // empty list of units.
        foreach (var index in _order)
            _view
                .CreatePartyInfoItems()
                .Initialize(
                    detail.PartyPreset.Squads.Find(squad => squad.Index == (int)index),
                    detail.UnitDic.GetValueOrDefault((int)index) ?? [],
                    index
                );
    }
}
