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

/// <summary>All squads at the left, the chosen units with their special abilities at the right.</summary>
public sealed class SelectSpecialAbilityDialogView : DialogView
{
    const float InfoWidth = 540;
    const float InfoHeight = 136;
    const float IconSize = 108;
    const float TextLeft = IconSize + 30;

    readonly CustomButton _closeButton = Ui.Quiet("もどる");
    readonly CustomButton _startBattleButton = Ui.Primary("出撃", Sign.Flag);
    readonly GridGroup _squadRoot = Ui.Grid(2, SquadView.Width, SquadView.Height, 24).Named("Squads");
    readonly VerticalGroup _infoRoot = Ui.Column().Gap(20).Named("Chosen");
    readonly Signal<ActiveAbilityMaster> _detail = new();
    readonly Signal<UnitDTO> _remove = new();

    public SelectSpecialAbilityDialogView()
    {
        var buttons = Ui.Buttons(_closeButton, _startBattleButton);
        buttons.Place.Pin(.5f, 0).At(0, 40);
        Body(
            Ui.Panel(
                    "さいしょに つかう奥義",
                    Ui.Text(Type.Small, "4人まで、つかう じゅんに クリックしてね。").Spot(56, 50, 1672, 44),
                    _squadRoot.Spot(44, 130, 2 * SquadView.Width + 24, 2 * SquadView.Height + 24),
                    _infoRoot.Spot(1212, 104, InfoWidth, 4 * InfoHeight + 60),
                    buttons
                )
                .Sized(1796, 900)
        );
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> StartBattleButtonObservable => _startBattleButton.Clicked;

    public Observable<ActiveAbilityMaster> DetailButtonObservable => _detail;

    /// <summary>A chosen unit was tapped in its place at the right.</summary>
    public Observable<UnitDTO> OnClickUnitFromUnitInfo => _remove;

    public SquadPresenter CreateSquad() => ObjectTemplate.Of<SquadPresenter>().Copy<SquadPresenter>(_squadRoot);

    public void ShowChosen(IReadOnlyList<(UnitDTO Unit, IReadOnlyList<ActiveAbilityMaster> Abilities)> chosen, int places)
    {
        _infoRoot.Object.DestroyChildren();
        for (var i = 0; i < places; i++)
            if (i < chosen.Count)
                AddInfo(i, chosen[i].Unit, chosen[i].Abilities);
            else
                _infoRoot.Put(Empty(i).Wide(InfoWidth).High(InfoHeight));
    }

    static Card Empty(int index) =>
        Ui.Card(Ui.Text(Type.Question with { Size = 64, Color = Palette.Haze.Light(.3f) }, $"{index + 1}").Placed(static p => p.Stretch()));

    void AddInfo(int index, UnitDTO unit, IReadOnlyList<ActiveAbilityMaster> abilities)
    {
        var icon = new UnitIconView();

        icon.ButtonObservable.Subscribe(_ => _remove.Send(unit));
        var card = Ui.Card(
            icon.Spot(14, 14, IconSize, IconSize),
            Ui.Text(Type.Small, $"{index + 1}. {unit.UnitMaster.Name}", TextAlign.MiddleLeft)
                .Spot(TextLeft, 6, InfoWidth - TextLeft - 16, 36)
        );

        _infoRoot.Put(card.Wide(InfoWidth).High(InfoHeight));
        icon.SetIcon(unit);
        var height = (InfoHeight - 50) / Math.Max(1, abilities.Count);
        foreach (var (i, ability) in abilities.Index())
        {
            var detailButton = Ui.IconButton(Sign.Info, Act.Quiet, Math.Min(44, height));
            detailButton.Clicked.Subscribe(_ => _detail.Send(ability));
            var words = Ui.Text(Type.Caption with { Size = 24 }, ability.Name, TextAlign.MiddleLeft);
            card.Put(
                Ui.Row(words.Wide(0).Grow().FillAcross(), detailButton)
                    .Gap(8)
                    .Spot(TextLeft, 42 + i * height, InfoWidth - TextLeft - 16, height)
            );
        }
    }
}
