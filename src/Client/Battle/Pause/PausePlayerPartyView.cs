/*
 * Lays out a party as its name beside a grid of cards, with a line above. The grid starts as one
 * row of four; Enlarge rearranges it into two larger rows. The grid sits in a room that reserves
 * its scaled height.
 */
using Tarvo.Presenter.Battle;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>A party's name and its units, from front to back.</summary>
public sealed class PausePlayerPartyView : BaseView
{
    const float Gap = 16;
    const float NameWidth = 116;
    const float AloneScale = 1.46f;

    static readonly ObjectTemplate _playerUnitPrefab = ObjectTemplate.Of<PausePlayerUnitPresenter>();

    readonly GridGroup _units = Ui.Grid(4, PausePlayerUnitView.Width, PausePlayerUnitView.Height, Gap);
    readonly LayoutElement _room = new();
    readonly Label _name;

    public PausePlayerPartyView(PARTY_INDEX party)
    {
        _name = Ui.Text(Type.Heading, BattleArt.NameOf(party));
        var row = Ui.Row(_name.Wide(NameWidth), _room.Put(_units)).Gap(Gap);
        Arrange(4, 1);
        var separator = Ui.Rule(1620);
        // The line stands above the row, and MAIN goes without it.
        separator.Object.Active = party != PARTY_INDEX.MAIN;
        Ui.Column(separator, row).Gap(10).Aligned(LayoutAlign.UpperLeft).With(this);
    }

    public void Initialize(bool haveUnit) => Object.Active = haveUnit;

    /// <summary>Lets a party that is alone fill the page, two by two.</summary>
    public void Enlarge()
    {
        _name.Text = "";
        Arrange(2, AloneScale);
        // The emptied name still takes up its 116 and the gap of 16, so the grid moves left by
        // half of that, 66, to look centred.
        _units.Place.At(-(NameWidth + Gap) / 2, -6);
    }

    /// <summary>
    /// The columns must divide 4, as the rows come from a whole division. Two columns give 2 * 142
    /// - 16 = 268 in height, and the room gets 268 * 1.46, about 391, because LocalScale enlarges
    /// the grid without changing its set size.
    /// </summary>
    void Arrange(int columns, float scale)
    {
        var height = 4 / columns * (PausePlayerUnitView.Height + Gap) - Gap;
        _units.Columns = columns;
        _units.Sized(columns * (PausePlayerUnitView.Width + Gap) - Gap, height).Place.LocalScale = new(scale, scale, 1);
        _room.Wide(4 * (PausePlayerUnitView.Width + Gap) - Gap).High(height * scale);
    }

    public PausePlayerUnitPresenter CreateUnit() => _playerUnitPrefab.Copy<PausePlayerUnitPresenter>(_units);
}
