using Tarvo.Presenter.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>A row for each party, with a line between them.</summary>
public sealed class PausePlayerPartiesView : BasePauseWindowView
{
    public PausePlayerPartiesView()
        : base(Ui.Column().Gap(10).Aligned(LayoutAlign.UpperLeft))
    {
        foreach (var party in Enum.GetValues<PARTY_INDEX>())
            Rows.Put(new PausePlayerPartyPresenter(party));
    }
}
