using Mirel.Engine;
using Tarvo.Presenter.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>A party's name and its places, from the front to the back.</summary>
public sealed class PausePlayerPartyView : BaseView
{
    static readonly ObjectTemplate _playerUnitPrefab = ObjectTemplate.Of<PausePlayerUnitPresenter>();

    readonly HorizontalGroup _units;

    public PausePlayerPartyView(PARTY_INDEX party)
    {
        _units = Ui.Row(Ui.Text(Type.Heading, BattleArt.NameOf(party), TextAlign.MiddleLeft).Wide(108)).Gap(16);
        var separator = Ui.Rule(1620);
        separator.Object.Active = party != PARTY_INDEX.MAIN;
        Ui.Column(separator, _units).Gap(10).Aligned(LayoutAlign.UpperLeft).With(this);
    }

    public void Initialize(bool haveUnit) => Object.Active = haveUnit;

    public PausePlayerUnitPresenter CreateUnit() => _playerUnitPrefab.Copy<PausePlayerUnitPresenter>(_units);
}
