using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class PaidGemDetailDialogView : DialogView
{
    readonly HorizontalGroup _header = Ui.Field("1個あたりの単価", Ui.Text(Type.Caption, "所持数")).Padded(28, 0);
    readonly VerticalGroup _rows = Ui.Column().Gap(24);
    readonly EmptyNote _emptyNote = Ui.Empty("有償ジェムは 持っていません。");
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly CustomScrollRect _list;

    public PaidGemDetailDialogView()
    {
        _list = Ui.ScrollColumn(520, _rows);
        Body(Ui.Dialog("有償ジェムの内訳", 880, _header, _list, _emptyNote, Ui.Buttons(_closeButton)));
    }

    public Observable<Unit> CloseObservable => _closeButton.Clicked;

    public void Show(IReadOnlyList<PaidGemDetailDTO> details)
    {
        _header.Object.Active = _list.Object.Active = details.Count > 0;
        _emptyNote.Object.Active = details.Count == 0;
        foreach (var detail in details)
            _rows.Put(
                Ui.Card().Holding(Ui.Field(Ui.Text(Type.Number, $"{detail.UnitPrice}円"), Ui.Text(Type.Number, $"{detail.Quantity}個")))
            );
    }
}
