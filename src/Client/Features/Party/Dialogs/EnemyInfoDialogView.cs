using Mirel.Engine;
using R3;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class EnemyInfoDialogView : DialogView
{
    const float Cell = EnemyIconView.Size;

    static readonly ObjectTemplate _iconTemplate = ObjectTemplate.Of<EnemyIconPresenter>();

    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly GridGroup _iconArea = Ui.Grid(6, Cell, Cell, 44).Named("Enemies");

    public EnemyInfoDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _iconArea.Align = LayoutAlign.UpperCenter;
        _iconArea.Padding = new Padding(0, 0, 30, 40);
        var list = Ui.Scroll(_iconArea);
        list.Place.Stretch(60, 190, 72, 70);
        var buttons = Ui.Buttons(_closeButton);
        buttons.Place.Pin(.5f, 0).At(0, 44);
        Body(Ui.Panel("てき情報", list, buttons).Sized(1100, 640));
    }

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public EnemyIconPresenter CreateEnemyIcon() => vInstantiate(_iconTemplate, _iconArea).Get<EnemyIconPresenter>()!;
}
