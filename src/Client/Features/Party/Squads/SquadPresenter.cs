/*
 * Fills one row of the party screen from a SquadDTO. The constructor makes one icon presenter per
 * place and hands them to the view; Initialize refills those same icons, so it can run again for
 * another squad, and their clicks leave merged in one stream.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>One squad of the player's party as a row of its units.</summary>
public sealed class SquadPresenter : BasePresenter
{
    readonly SquadUnitIconPresenter[] _squadUnitIconPresenters =
    [
        .. Enumerable.Range(0, SquadView.Places).Select(static _ => new SquadUnitIconPresenter()),
    ];

    public SquadPresenter()
    {
        View = new(_squadUnitIconPresenters);
        View.Object.Add(this);
    }

    public SquadView View { get; }

    public Observable<(SquadUnitIconPresenter Icon, UnitDTO? Unit)> OnClickUnitIconObservable =>
        _squadUnitIconPresenters.Select(static icon => icon.OnClickUnitIconObservable).Merge();

    public void Initialize(SquadDTO squad, bool isShowDetail, bool isSpecialAbilitySelectMode)
    {
        View.SetName(((PartyEnum.PARTY_INDEX)squad.Index).GetValue<string>("LABEL") ?? "");
        foreach (var (index, icon) in _squadUnitIconPresenters.Index())
        {
            // A unit ID of 0 or less counts as an empty place, so the icon gets null, just as for
            // an index that no unit has.
            var squadUnit = squad.SquadUnits.FirstOrDefault(unit => unit.Index == index && unit.UnitID > 0);
            squadUnit?.SetIsLeader(squadUnit.Index == squad.LeaderIndex);
            icon.InitializeBySquadUnitDTO(squad.Index, squadUnit, isShowDetail, isSpecialAbilitySelectMode);
        }
    }
}
