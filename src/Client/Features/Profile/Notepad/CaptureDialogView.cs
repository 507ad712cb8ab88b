/*
 * Splits the description into lines with a text layout, then gives each line its own ruled row in
 * a scrolling column.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A notepad page, with a rule under each line of the text.</summary>
public sealed class CaptureDialogView : DialogView
{
    const float RowWidth = 960;
    const float RowHeight = 54;

    static readonly TextStyle _writing = Type.Body with { Align = TextAlign.MiddleLeft, Shrink = false };

    readonly VerticalGroup _underScoreRoot = Ui.Column().Gap(0).Named("Rows");
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public CaptureDialogView() =>
        Body(Ui.Dialog("攻略メモ", 1120, Ui.ScrollColumn(12.6f * RowHeight, _underScoreRoot), Ui.Buttons(_closeButton)));

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    public void CreateUnderScore(string description, int minCreateNum)
    {
        // Uses the same style and width as the rows, so the breaks found here fit them. The row
        // labels turn wrapping off to keep one line per row.
        using var layout = new TextLayout(description, _writing, RowWidth);
        // With 5 lines and a minimum of 12, rows 5 to 11 are blank but ruled; 20 lines give 20
        // rows.
        for (var i = 0; i < Math.Max(layout.Lines.Count, minCreateNum); i++)
        {
            var text = Ui.Text(_writing with { Wrap = false }, i < layout.Lines.Count ? layout.LineText(i) : "");
            _underScoreRoot.Put(Ui.Column(text.Wide(RowWidth).High(RowHeight - 3), Ui.Rule(RowWidth)).Gap(0));
        }
    }
}
