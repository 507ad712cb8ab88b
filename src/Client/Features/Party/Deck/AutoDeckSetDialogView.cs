/*
 * Lays out the dialog with a question, a row for the kinds of seals, the keep toggle and two
 * buttons. The row starts empty: AutoDeckSetDialogPresenter fills it through CreateSealTypeItem
 * and hands KindGroup to the items. Clicks and toggle changes leave as observables, and nothing is
 * decided here.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

public sealed class AutoDeckSetDialogView : DialogView
{
    readonly CustomButton _closeButton = Ui.Quiet("やめる");
    readonly CustomButton _autoSetButton = Ui.Primary("選ぶ");
    readonly CustomToggle _keepDeckToggle = Ui.Check("いまのシールはそのまま");
    readonly HorizontalGroup _selectSealTypeRoot = Ui.Row();

    public AutoDeckSetDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        // Has a fixed size because the items are created only after the layout is built.
        _selectSealTypeRoot.Place.Sized(880, AutoFormationSelectItemView.Height);
        Body(
            Ui.Dialog(
                "おまかせデッキ",
                1060,
                Ui.Text(Type.Question, "どんなシールを集めますか？"),
                _selectSealTypeRoot.With(KindGroup),
                _keepDeckToggle.Sized(440, 56),
                Ui.Buttons(_closeButton, _autoSetButton)
            )
        );
    }

    public ToggleGroup KindGroup { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> AutoSetButtonObservable => _autoSetButton.Clicked;
    public Observable<bool> KeepDeckToggleObservable => _keepDeckToggle.Changed;

    /// <summary>
    /// Sets the toggle silently, so that showing the model's value isn't reported back as a choice
    /// of the player.
    /// </summary>
    public void Initialize(bool keepDeck) => _keepDeckToggle.SetWithoutNotify(keepDeck);

    public AutoFormationSelectItemPresenter CreateSealTypeItem() =>
        vInstantiate(ObjectTemplate.Of<AutoFormationSelectItemPresenter>(), _selectSealTypeRoot).Get<AutoFormationSelectItemPresenter>()!;
}
