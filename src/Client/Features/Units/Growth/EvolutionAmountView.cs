/*
 * Lets the player choose how many steps to take at once and whether boxes may be used. The four
 * buttons are merged into one stream of Change values that say what was asked for, not the
 * resulting number. The caller works out the amount and its limits and passes them back through
 * Show.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>How many steps at once, and whether boxes may be opened for them.</summary>
public sealed class EvolutionAmountView : BaseView
{
    /// <summary>
    /// EvolutionUpPresenter handles Highest in the default arm of its switch, so a value added here
    /// without its own arm would act as Highest.
    /// </summary>
    public enum Change
    {
        Lowest,
        Less,
        More,
        Highest,
    }

    readonly CustomButton _lowest = Ui.Quiet("最小", size: 24);
    readonly CustomButton _less = Ui.IconButton(Sign.Minus, Act.Quiet, 64);
    readonly CustomButton _more = Ui.IconButton(Sign.Plus, Act.Quiet, 64);
    readonly CustomButton _highest = Ui.Quiet("最大", size: 24);
    readonly Label _amount = Ui.Text(Type.Title with { Color = Palette.Plum });
    readonly CustomToggle _autoUseToggle = Ui.Check("アイテムBOXも つかう");
    readonly Signal<Change> _change = new();

    public EvolutionAmountView()
    {
        this.Put(
            _lowest.Spot(20, 10, 88, 64),
            _less.Spot(120, 10, 64, 64),
            _amount.Spot(188, 10, 116, 64),
            _more.Spot(308, 10, 64, 64),
            _highest.Spot(384, 10, 88, 64),
            _autoUseToggle.Spot(60, 108, 400, 56)
        );
        Tell(_lowest, Change.Lowest);
        Tell(_less, Change.Less);
        Tell(_more, Change.More);
        Tell(_highest, Change.Highest);
    }

    /// <summary>
    /// Turns a button's click into its Change value, so subscribers need only one stream.
    /// </summary>
    void Tell(CustomButton button, Change change) => button.Clicked.Subscribe(_ => _change.Send(change));

    public Observable<Change> ChangeObservable => _change;
    public Observable<bool> AutoUseToggleObservable => _autoUseToggle.ValueObservable;

    /// <summary>
    /// Hides the toggle along with the buttons, as they are children of the same object.
    /// </summary>
    public void SetActive(bool isActive) => Object.Active = isActive;

    /// <summary>
    /// Each flag rules a pair of buttons: at +1 with canLess false, both the lowest and the minus
    /// button are off.
    /// </summary>
    public void Show(int amount, bool canLess, bool canMore, bool isAutoUse)
    {
        _amount.Text = $"+{amount}";
        _lowest.Interactable = _less.Interactable = canLess;
        _more.Interactable = _highest.Interactable = canMore;
        // The presenter calls Show again after a toggle change; a notification from here would
        // start that round anew.
        _autoUseToggle.SetWithoutNotify(isAutoUse);
    }
}
