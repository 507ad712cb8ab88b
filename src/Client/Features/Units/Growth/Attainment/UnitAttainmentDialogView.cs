using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>What each star of a unit brings. A tap beside it closes it, too.</summary>
public sealed class UnitAttainmentDialogView : DialogView
{
    readonly VerticalGroup _cellParent = Ui.Column().Gap(24);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomButton _modalButton = new CustomButton { SeTypeValue = CustomButton.SE_TYPE.CLOSE }.With(
        new Image { Color = SKColors.Transparent }
    );

    public UnitAttainmentDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.Put(_modalButton.Placed(static p => p.Stretch()));
        Body(Ui.Dialog("スターの一覧", 1040, Ui.ScrollColumn(660, _cellParent.FillAcross()), Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> ModalButtonObservable => _modalButton.Clicked.Merge(_closeButton.Clicked);

    /// <summary>A cell is as high as its description.</summary>
    /// <param name="before">None for the first cell.</param>
    public void CreateCell(UnitAttainmentStatusMaster? before, UnitAttainmentStatusMaster after, IEnumerable<ItemMaster> itemMasters)
    {
        var description = AttainmentDescriptionMessages.CreateDescriptionText(before, after, itemMasters, isDetail: true);
        var stars = Ui.Row(Ui.Stars(after.AttainmentCount, after.AttainmentCount, 44)).Aligned(LayoutAlign.MiddleLeft).Wide(272);
        _cellParent.Put(Ui.Card().Holding(Ui.Row(stars, Ui.Text(Type.Description, description).Grow())));
    }
}
