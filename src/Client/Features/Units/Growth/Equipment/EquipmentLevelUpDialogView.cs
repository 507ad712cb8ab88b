/*
 * Shows one chosen level at a time and offers buttons to move it. The presenter calls Initialize
 * once, to fix the icon and the lowest level, then UpdateContent for each change of level. The
 * view holds no chosen level of its own: it reports clicks and draws what it is given. It does
 * keep the lowest level, to know when to disable the left arrow.
 */
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Lets the player choose a level for a piece of equipment, and shows its stats and its cost.</summary>
public sealed class EquipmentLevelUpDialogView : DialogView
{
    readonly EquipmentIconPresenter _equipmentIcon = new();
    readonly Label _levelTextForStatus = Ui.Text(Type.Heading);
    readonly Label _levelTextForSelected = Ui.Text(Type.GreatNumber);
    readonly CustomButton _leftArrowButton = Ui.IconButton(Sign.Back);
    readonly CustomButton _rightArrowButton = Ui.IconButton(Sign.Next);
    readonly CustomButton _maxButton = Ui.Secondary("最大", size: 26);
    /// <summary>
    /// These slots are made once and filled again for each level, so a cost is laid out for up to
    /// seven kinds of material.
    /// </summary>
    readonly MaterialSlotView[] _materials = MaterialSlotView.Many(7);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("強化");
    /// <summary>
    /// The lower end of the choice. UpdateContent reads it, so Initialize has to run first.
    /// </summary>
    int _startLevel;

    public EquipmentLevelUpDialogView()
    {
        var level = Ui.Row(Ui.Text(Type.Caption, "Lv."), _levelTextForStatus).Gap(4);
        // StatusItems is ready here because property initializers run before the constructor's
        // body. The presenter pairs the items with the stat types by position, so keep their
        // order.
        var gear = Ui.Row(
                Ui.Column(_equipmentIcon.Wide(160).High(160), level).Gap(4).Wide(200),
                StatusItemPresenter.Table(2, StatusItems).Grow()
            )
            .Gap(32);
        var choice = Ui.Row(
                _leftArrowButton.Named("Less"),
                _levelTextForSelected.Wide(140),
                _rightArrowButton.Named("More"),
                _maxButton.Wide(140).High(76)
            )
            .Gap(24);

        Body(
            Ui.Dialog(
                "専用装備の強化",
                1040,
                gear.FillAcross(),
                choice,
                Ui.Card().Holding(Ui.Row([.. _materials])),
                Ui.Buttons(_cancelButton, _decideButton),
                _closeButton
            )
        );
    }

    /// <summary>One for each stat, in their order.</summary>
    public StatusItemPresenter[] StatusItems { get; } =
    [.. Enum.GetValues<StatusType.TYPE>().Select(static _ => new StatusItemPresenter())];
    public Observable<Unit> LeftArrowButtonObservable => _leftArrowButton.Clicked;
    public Observable<Unit> RightArrowButtonObservable => _rightArrowButton.Clicked;
    public Observable<Unit> MaxButtonObservable => _maxButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> CancelButtonObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    /// <param name="level">The lowest that can be chosen.</param>
    public void Initialize(EquipmentMaster master, int level)
    {
        _startLevel = level;
        _equipmentIcon.Initialize(master.AssetName);
    }

    public void UpdateContent(int currentLevel, int maxLevel, IReadOnlyList<Cost> costs)
    {
        // Only equality is tested, so the level must start within the limits and not step past
        // them. From 4 to a maximum of 6, the left arrow is off at 4, all buttons are on at 5, and
        // the right arrow and the maximum button are off at 6. If the lowest level is also the
        // maximum, all three are off.
        _leftArrowButton.Interactable = currentLevel != _startLevel;
        _rightArrowButton.Interactable = _maxButton.Interactable = currentLevel != maxLevel;
        // The label under the icon shows the chosen level too, not the level that the equipment
        // has now.
        _levelTextForStatus.Text = _levelTextForSelected.Text = $"{currentLevel}";
        MaterialSlotView.Show(_materials, costs, onClick: null);
    }
}
