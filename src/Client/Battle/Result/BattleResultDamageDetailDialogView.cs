using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Data.Enum.Shared;
using Tarvo.Shared;
using static Tarvo.Data.BattleResultDamageDetailDialogData;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

/// <summary>A bar for each unit; the best has a star.</summary>
public sealed class BattleResultDamageDetailDialogView : DialogView
{
    const float Width = 1560;
    const float ColumnWidth = 470;
    const float ColumnGap = 27;
    const float Face = 80;
    const int Nobody = -1;

    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomToggle[] _tabToggles = [Ui.Tab("あたえた"), Ui.Tab("うけた"), Ui.Tab("いやした")];
    readonly Dictionary<PARTY_INDEX, VerticalGroup> _unitListBases = [];
    readonly List<(int BattleIndex, Gauge Bar, Label Text, Sticker Star)> _units = [];

    public BattleResultDamageDetailDialogView()
    {
        var tabs = Ui.Tabs(_tabToggles);
        tabs.Spot(48, 60, Width - 96, 68);
        var panel = Ui.Panel("みんなの かつやく").Sized(Width, 900).Put(tabs);
        PARTY_INDEX[] columns = [PARTY_INDEX.MAIN, PARTY_INDEX.SUB_ONE, PARTY_INDEX.SUB_TWO];
        foreach (var (column, party) in columns.Index())
        {
            var list = new VerticalGroup { Spacing = 18, Align = LayoutAlign.UpperCenter };
            _unitListBases[party] = list;
            panel.Put(
                Ui.Text(Type.Heading, BattleArt.NameOf(party)).Spot(48 + column * (ColumnWidth + ColumnGap), 140, ColumnWidth, 48),
                list.Spot(48 + column * (ColumnWidth + ColumnGap), 192, ColumnWidth, 560)
            );
        }
        // The ace stands below the main party.
        _unitListBases[PARTY_INDEX.ACE] = _unitListBases[PARTY_INDEX.MAIN];
        _closeButton.Place.Pin(.5f, 0).At(0, 40).Sized(416, 96);
        Body(panel.Put(_closeButton));
    }

    public Observable<Unit> onClick_CloseButton => _closeButton.Clicked;
    public Observable<Tab> OnTabToggleChanged =>
        Observable.Merge(
            _tabToggles.Select(static (toggle, index) => toggle.ValueObservable.Skip(1).Where(static isOn => isOn).Select(_ => (Tab)index))
        );

    public void AddUnit(PARTY_INDEX party, int battleIndex, string faceName, UnitEnum.ELEMENT element)
    {
        var icon = new IconFrame(null, party == PARTY_INDEX.ACE ? Rarity.UR : Rarity.SR, element.ToArt());
        icon.PictureImage.Enabled = true;
        SetImage(icon.PictureImage, faceName).Forget();
        AddBar(party, battleIndex).Put(icon.Spot(10, 8, Face, Face));
    }

    /// <summary>A position where nobody stood keeps a pale bar, so that the others stay in their places.</summary>
    public void AddEmptySlot(PARTY_INDEX party) => AddBar(party, Nobody).With(new CanvasGroup { Alpha = .35f });

    Card AddBar(PARTY_INDEX party, int battleIndex)
    {
        var (bar, star) = (new Gauge(0, Palette.Gold), Ui.Glyph(Sign.Star, 40, Palette.Gold));
        var text = Ui.Text(Type.Number, "0", TextAlign.MiddleRight);
        var card = Ui.Card(
                text.Spot(150, 4, ColumnWidth - 210, 46),
                star.Spot(ColumnWidth - 54, 8, 40, 40),
                bar.Spot(108, 60, ColumnWidth - 132, 16)
            )
            .Sized(ColumnWidth, Face + 16);
        if (party == PARTY_INDEX.ACE)
            card.Put(Ui.Text(Type.Note, BattleArt.NameOf(party), TextAlign.MiddleLeft).Spot(108, 10, 90, 36));
        _unitListBases[party].Put(card);
        _units.Add((battleIndex, bar, text, star));
        return card;
    }

    public void Show(IReadOnlyDictionary<int, long> values)
    {
        var most = values.Values.DefaultIfEmpty(1).Max();
        foreach (var (battleIndex, bar, text, star) in _units)
        {
            var value = values.GetValueOrDefault(battleIndex);
            text.Text = $"{value:#,0}";
            bar.Value = most > 0 ? value / (float)most : 0;
            star.Object.Active = most > 0 && value == most;
        }
    }
}
