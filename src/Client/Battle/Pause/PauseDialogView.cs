using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.View.Battle;

public sealed class PauseDialogView : DialogView
{
    const float Width = 1760;
    const float Height = 920;
    const float RowHeight = 126;

    readonly CustomButton _closeButton = Ui.Primary("つづける", size: 46);
    readonly CustomButton _optionButton = Ui.Quiet("バトルの設定");
    readonly CustomButton _surrenderButton = Ui.Quiet("あきらめる");
    readonly CustomToggle[] _tabs = [Ui.Tab("パーティ"), Ui.Tab("敵"), Ui.Tab("シール")];
    readonly VerticalGroup _parties = List(18);
    readonly VerticalGroup _enemies = List(18);
    readonly VerticalGroup _seals = List(18);
    readonly Dictionary<PARTY_INDEX, SceneObject> _rows = [];
    readonly SceneObject[] _windows;

    public PauseDialogView()
    {
        var tabs = Ui.Tabs(_tabs);
        tabs.Spot(48, 60, Width - 96, 68);
        _windows = [.. new[] { _parties, _enemies, _seals }.Select(static list => Window(list))];
        _optionButton.Place.Pin(0, 0).At(48, 56).Sized(300, 84);
        _surrenderButton.Place.Pin(0, 0).At(376, 56).Sized(300, 84);
        _closeButton.Place.Pin(1, 0).At(-48, 44).Sized(480, 112);
        var panel = Ui.Panel("ひとやすみ").Sized(Width, Height).Put(tabs).Put(_windows).Put(_optionButton, _surrenderButton, _closeButton);
        Body(panel);
        foreach (var (toggle, window) in _tabs.Zip(_windows))
            toggle.ValueObservable.Subscribe(isOn => window.Active = isOn);
    }

    static VerticalGroup List(float spacing) =>
        new()
        {
            Spacing = spacing,
            Align = LayoutAlign.UpperLeft,
            Padding = new(12, 12, 10, 10),
        };

    static SceneObject Window(VerticalGroup list)
    {
        var scroll = Ui.Scroll(list);
        scroll.Place.Stretch(40, 184, 56, 144);
        return scroll;
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> SurrenderButtonObservable => _surrenderButton.Clicked;
    public Observable<Unit> OptionButtonObservable => _optionButton.Clicked;

    public void Initialize(bool isAllOutBattle)
    {
        if (isAllOutBattle)
            _surrenderButton.Say("やりなおす");
    }

    public PauseUnitPresenter AddPlayerUnit(PARTY_INDEX party) => PauseUnitPresenter.Template.Copy<PauseUnitPresenter>(RowOf(party));

    /// <summary>An empty position keeps its room, so that everybody stands in their own column.</summary>
    public void AddEmptySlot(PARTY_INDEX party) => RowOf(party).Put(Ui.Spacer().Grow(0).Wide(PauseUnitView.Width));

    SceneObject RowOf(PARTY_INDEX party)
    {
        if (_rows.TryGetValue(party, out var row))
            return row;
        var name = Ui.Text(Type.Heading, BattleArt.NameOf(party), TextAlign.MiddleLeft).Wide(110);
        _rows[party] = row = new HorizontalGroup { Spacing = 18, Align = LayoutAlign.MiddleLeft }
            .Sized(Width - 130, RowHeight)
            .Put(name);
        _parties.Put(row);
        return row;
    }

    public PauseUnitPresenter AddEnemyUnit() => PauseUnitPresenter.Template.Copy<PauseUnitPresenter>(_enemies);

    public SealPresenter AddSeal(string name, string level, string description)
    {
        var about = Ui.Text(Type.Note with { Wrap = true, LineSpacing = 10 }, description);
        return new ObjectTemplate("Seal", () =>
        {
            var seal = new SealPresenter(112);
            var card = Ui.Card(seal).Sized(Width - 160, 132);
            seal.Place.Pin(0, .5f).At(14, 0);
            var title = Ui.Text(Type.Heading, name, TextAlign.MiddleLeft);
            title.Place.Stretch(146, 76, 180, 12);
            about.Align = TextAlign.MiddleLeft;
            about.Place.Stretch(146, 10, 40, 54);
            var grade = Ui.Text(Type.Small, level, TextAlign.MiddleRight);
            grade.Place.Pin(1, 1).At(-32, -12).Sized(140, 44);
            return card.Put(title, about, grade);
        }).Copy<SealPresenter>(_seals);
    }
}
