/*
 * Lays out a panel of fixed size with the squads in a grid of two columns, the buttons below them,
 * and a scrolling column for the chosen units beside them. The presenter fills both areas through
 * CreateSquad and CreateUnitInfo, which add to their group, so the order of the calls is the order
 * on the screen.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>All squads at the left, the chosen units with their special abilities at the right.</summary>
public sealed class SelectSpecialAbilityDialogView : DialogView
{
    /// <summary>
    /// Two columns and the gap between them. The 24 must match the gap of _squadRoot.
    /// </summary>
    const float SquadsWidth = 2 * SquadView.Width + 24;
    const float Width = 1856;
    const float Height = 940;
    /// <summary>
    /// The left margin, the squads and a gap. If SquadView.Width were 600, SquadsWidth would be
    /// 1224 and InfoLeft 1296. The info column would then start at 1312 and be 468 wide. It ends at
    /// 1780 for any squad width, so wider squads make it narrower.
    /// </summary>
    const float InfoLeft = 44 + SquadsWidth + 28;

    readonly CustomButton _closeButton = Ui.Quiet("戻る");
    readonly CustomButton _startBattleButton = Ui.Primary("出撃", Sign.Flag);
    readonly GridGroup _squadRoot = Ui.Grid(2, SquadView.Width, SquadView.Height, 24).Named("Squads");
    readonly VerticalGroup _infoRoot = Ui.Column()
        .Gap(16)
        .Aligned(LayoutAlign.UpperCenter)
        .Padded(new Padding(0, 0, 20, 20))
        .Named("Chosen");

    public SelectSpecialAbilityDialogView() =>
        Body(
            Ui.Panel(
                    "最初に使う奥義",
                    Ui.Text(Type.Small, "4人まで、使う順にクリックしてね。").Spot(44, 70, SquadsWidth, 44),
                    _squadRoot.Spot(44, 140, SquadsWidth, 2 * SquadView.Height + 24),
                    Ui.Scroll(_infoRoot).InTray().Spot(InfoLeft + 16, 60, Width - InfoLeft - 92, Height - 108),
                    Ui.Buttons(_closeButton, _startBattleButton).Spot(44, Height - 48 - ButtonRow.Height, SquadsWidth, ButtonRow.Height)
                )
                .Sized(Width, Height)
        );

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> StartBattleButtonObservable => _startBattleButton.Clicked;

    public SquadPresenter CreateSquad(bool isEmpty)
    {
        // The row is a full SquadPresenter even for an empty squad, which only gets a text
        // stretched over it. The caller initializes it in both cases.
        var squad = ObjectTemplate.Of<SquadPresenter>().Copy<SquadPresenter>(_squadRoot);
        return isEmpty ? squad.Put(Ui.Text(Type.Caption, "だれもいません").Placed(static p => p.Stretch())) : squad;
    }

    /// <param name="number">From 1.</param>
    public SelectSpecialAbilityUnitInfoPresenter CreateUnitInfo(int number) =>
        new ObjectTemplate("UnitInfo", () =>
            new SelectSpecialAbilityUnitInfoPresenter(number).FillAcross()
        ).Copy<SelectSpecialAbilityUnitInfoPresenter>(_infoRoot);
}
