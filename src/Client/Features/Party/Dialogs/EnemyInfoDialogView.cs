/*
 * Builds the enemy dialog: a scrolling grid of icons, a hint and the close button. The grid starts
 * empty, and each CreateEnemyIcon call adds an icon to it that the presenter has to initialize.
 */
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class EnemyInfoDialogView : DialogView
{
    const float Cell = EnemyIconView.Size;

    static readonly ObjectTemplate _iconTemplate = ObjectTemplate.Of<EnemyIconPresenter>();

    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    /// <summary>
    /// Four cells and the three gaps between them need 4 * Cell + 132 of width, which has to fit
    /// into the dialog's 860.
    /// </summary>
    readonly GridGroup _iconArea = Ui.Grid(4, Cell, Cell, 44).Named("Enemies");

    public EnemyInfoDialogView()
    {
        _iconArea.Align = LayoutAlign.UpperCenter;
        // Leave space for the badges of bosses and events, which extend above the icons.
        _iconArea.Padding = new Padding(0, 0, 36, 16);
        Body(
            Ui.Dialog(
                "敵の情報",
                860,
                Ui.ScrollColumn(480, _iconArea),
                Ui.Text(Type.Caption, "クリックするとくわしく見られます"),
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public EnemyIconPresenter CreateEnemyIcon() => vInstantiate(_iconTemplate, _iconArea).Get<EnemyIconPresenter>()!;
}
