using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>All squads above, the chosen units with their special abilities below.</summary>
public sealed class SelectSpecialAbilityDialogView : DialogView
{
    const float IconSize = 96;
    const float InfoWidth = 400;

    readonly CustomButton _closeButton = Ui.Quiet("もどる");
    readonly CustomButton _startBattleButton = Ui.Primary("出撃", Sign.Flag);
    readonly HorizontalGroup _squadRoot = Ui.Row().Named("Squads");
    readonly HorizontalGroup _infoRoot = Ui.Row().Named("Chosen");
    readonly Signal<ActiveAbilityMaster> _detail = new();
    readonly Signal<UnitDTO> _remove = new();

    public SelectSpecialAbilityDialogView()
    {
        _squadRoot.Spacing = _infoRoot.Spacing = 24;
        var buttons = Ui.Buttons(_closeButton, _startBattleButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(
            Ui.Panel(
                    "さいしょに つかう奥義",
                    Ui.Text(Type.Small, "4人まで、つかう じゅんに タップしてね。").Spot(56, 50, 1672, 44),
                    _squadRoot.Spot(56, 104, 1672, 300),
                    _infoRoot.Spot(56, 432, 1672, 300),
                    buttons
                )
                .Sized(1784, 930)
        );
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> StartBattleButtonObservable => _startBattleButton.Clicked;

    public Observable<ActiveAbilityMaster> DetailButtonObservable => _detail;

    /// <summary>A chosen unit was tapped in its place below.</summary>
    public Observable<UnitDTO> OnClickUnitFromUnitInfo => _remove;

    /// <returns>Where the squad's icons are put.</returns>
    public GridGroup CreateSquad(PartyEnum.PARTY_INDEX index)
    {
        var icons = Ui.Grid(2, IconSize, IconSize, 16);
        icons.Align = LayoutAlign.MiddleCenter;
        _squadRoot.Put(
            Ui.Card(
                    Ui.Text(Type.Small, index.GetValue<string>("LABEL") ?? "").Spot(20, 10, InfoWidth - 40, 40),
                    icons.Spot(20, 56, InfoWidth - 40, 228)
                )
                .Sized(InfoWidth, 300)
        );
        return icons;
    }

    /// <summary>The icon with the badge that will show its number.</summary>
    public (UnitIconPresenter Icon, Badge Number) CreateIcon(GridGroup icons)
    {
        var cell = new SceneObject("Unit");
        icons.Put(cell);
        var icon = vInstantiate(ObjectTemplate.Of<UnitIconPresenter>(), cell).Get<UnitIconPresenter>()!;
        icon.Place.Stretch();
        var number = Ui.Badge();
        number.Place.Pin(1, 1).At(10, 12);
        cell.Put(number);
        return (icon, number);
    }

    public void ShowChosen(IReadOnlyList<(UnitDTO Unit, IReadOnlyList<ActiveAbilityMaster> Abilities)> chosen, int places)
    {
        _infoRoot.Object.DestroyChildren();
        for (var i = 0; i < places; i++)
            _infoRoot.Put((i < chosen.Count ? Info(i, chosen[i].Unit, chosen[i].Abilities) : Empty(i)).Sized(InfoWidth, 300));
    }

    static Card Empty(int index) =>
        Ui.Card(Ui.Text(Type.Question with { Size = 64, Color = Palette.Haze.Light(.3f) }, $"{index + 1}").Placed(static p => p.Stretch()));

    Card Info(int index, UnitDTO unit, IReadOnlyList<ActiveAbilityMaster> abilities)
    {
        var card = Ui.Card(
            Ui.Text(Type.Heading, $"{index + 1}. {unit.UnitMaster.Name}", TextAlign.MiddleLeft).Spot(22, 12, InfoWidth - 96, 44)
        );
        var removeButton = Ui.IconButton(Sign.Close, Act.Quiet, 48);
        removeButton.Clicked.Subscribe(_ => _remove.Send(unit));
        card.Put(removeButton.Spot(InfoWidth - 62, 12, 48, 48));
        var height = 232f / Math.Max(1, abilities.Count);
        foreach (var (i, ability) in abilities.Index())
        {
            var detailButton = Ui.IconButton(Sign.Info, Act.Quiet, 44);
            detailButton.Clicked.Subscribe(_ => _detail.Send(ability));
            card.Put(
                detailButton.Spot(InfoWidth - 60, 64 + i * height, 44, 44),
                Ui.Text(Type.Small with { Color = Palette.CoralDeep }, ability.Name, TextAlign.MiddleLeft)
                    .Spot(22, 64 + i * height, InfoWidth - 96, 40),
                Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopLeft }, ability.Description)
                    .Spot(22, 108 + i * height, InfoWidth - 44, height - 52)
            );
        }
        return card;
    }
}
