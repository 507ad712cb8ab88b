/*
 * Lays out the album dialog as two pages of equal size under a pair of tabs, and exposes its parts
 * for the presenter to fill. The bonus page has rank and status at the left and missions at the
 * right. The support part is itself a presenter, which fills its own view when its Initialize is
 * called.
 */
using Tarvo.Presenter.Shared.CollectionBonus;
using Tarvo.Shared;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The benefits of the album: rank, bonuses and missions on one page, the supporting seals on the other.</summary>
public sealed class MainDialogView : DialogView
{
    const float PageWidth = 1552;
    const float PageHeight = 596;

    readonly CustomToggle _bonusTab = Ui.Tab("ボーナス");
    readonly CustomToggle _supportTab = Ui.Tab("サポート");

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public MainDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        var status = Ui.Column(Ui.Text(Type.Heading, "すべてのユニットが強くなる", TextAlign.MiddleLeft).FillAcross(), StatusBonus);
        var left = Ui.Column(Ui.Card().Holding(CollectorRank).Grow(), Ui.Card().Holding(status)).Gap(24);
        // The columns and their gap take 760 + 40 + 728 = 1528 of the page's 1552.
        var bonusPage = Ui.Row(left.Wide(760).High(PageHeight - 16), Missions.Room(728, PageHeight))
            .Gap(40)
            .Aligned(LayoutAlign.MiddleLeft);
        Body(
            Ui.Dialog(
                "コレクション",
                PageWidth + 112,
                Ui.Tabs(_bonusTab, _supportTab).Room(600, 64),
                bonusPage.Room(PageWidth, PageHeight),
                SupportContent.Room(PageWidth, PageHeight),
                Ui.Buttons(_closeButton)
            )
        );
        // Both pages are switched in one assignment from the support tab's value, so after each
        // change exactly one of them is active.
        _supportTab.ValueObservable.Subscribe(isSupport =>
            (bonusPage.Object.Active, SupportContent.Object.Active) = (!isSupport, isSupport)
        );
    }

    public DialogCollectorRankView CollectorRank { get; } = new();
    public DialogStatusBonusView StatusBonus { get; } = new();
    public DialogMissionsView Missions { get; } = new();
    public DialogSupportContentPresenter SupportContent { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>Stays hidden until the presenter starts the opening animation.</summary>
    protected override void OnEnabled() => InitAnimation();
}
