/*
 * Lays out the dialog with the icon and name beside a table of stats, and a card for the
 * materials. The presenter completes it: Initialize sets the name and icon, StatusItems take the
 * stats, and CreateRawMaterialItem adds a row for each material. The buttons are only exposed as
 * streams, so their meaning is decided by the presenter.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The stats that a piece of equipment will give once it is made, and the materials for making it.</summary>
public sealed class CreateEquipmentDialogView : DialogView
{
    static readonly ObjectTemplate _rawMaterialItemObj = ObjectTemplate.Of<RawMaterialItemPresenter>();

    readonly Label _equipmentName = Ui.Text(Type.Heading);
    readonly EquipmentIconPresenter _equipmentIcon = new();
    /// <summary>
    /// Empty until the presenter adds its rows, so the number of materials is not fixed here.
    /// </summary>
    readonly VerticalGroup _rawMaterialItemsRoot = Ui.Column().Gap(8);
    readonly CustomButton _closeButton = Ui.CloseMark();
    readonly CustomButton _noButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("作成");

    public CreateEquipmentDialogView()
    {
        // StatusItems already exists here, since property initializers run before the
        // constructor's body.
        var gear = Ui.Row(
                Ui.Column(_equipmentIcon.Wide(160).High(160), _equipmentName).Gap(8).Wide(260),
                StatusItemPresenter.Table(2, StatusItems).Grow()
            )
            .Gap(32);

        Body(
            Ui.Dialog(
                "専用装備の作成",
                1040,
                gear.FillAcross(),
                Ui.Card().Holding(_rawMaterialItemsRoot),
                Ui.Buttons(_noButton, _decideButton),
                _closeButton
            )
        );
    }

    /// <summary>One for each stat except SP, in their order.</summary>
    public StatusItemPresenter[] StatusItems { get; } =
    [.. StatusType.GetTypesWithoutMP().Select(static _ => new StatusItemPresenter(hasDifference: false))];
    /// <summary>
    /// The three streams stay separate because the presenter answers each with a different mode.
    /// </summary>
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> NoButtonObservable => _noButton.Clicked;
    public Observable<Unit> DecideButtonObservable => _decideButton.Clicked;

    public void Initialize(EquipmentMaster master)
    {
        _equipmentName.Text = master.Name;
        _equipmentIcon.Initialize(master.AssetName);
    }

    /// <summary>
    /// Each call adds one more row and reuses none, so call it once for each material.
    /// </summary>
    public RawMaterialItemPresenter CreateRawMaterialItem() => _rawMaterialItemObj.Copy<RawMaterialItemPresenter>(_rawMaterialItemsRoot);
}
