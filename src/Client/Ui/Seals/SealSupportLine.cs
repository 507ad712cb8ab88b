using Tarvo.Art;

namespace Tarvo.View;

/// <summary>The support that a seal gives the party through its limit breaks, or a note on how to get it.</summary>
public sealed class SealSupportLine : Component
{
    readonly Label _supportText = Ui.Text(Type.Small with { Color = Palette.MintDeep }, align: TextAlign.MiddleLeft);
    readonly Label _noSupportText = Ui.Text(Type.Note, "限界突破するとつきます", TextAlign.MiddleLeft);

    public SealSupportLine() =>
        Ui.Row(Ui.Text(Type.Note, "サポート"), _supportText, _noSupportText).Gap(20).Aligned(LayoutAlign.MiddleLeft).With(this);

    public void Show(SealDTO seal)
    {
        var support = _supportText.Text = seal.NowLimitBreakMaster?.GetSupportText() ?? "";
        (_supportText.Object.Active, _noSupportText.Object.Active) = (support.Length > 0, support.Length == 0);
    }
}
