/*
 * Lays out a dialog with two pools of gems, free and paid, each a card with an icon, a name and a
 * count. The constructor builds it with empty texts, and Initialize then fills in the names, the
 * counts and the note on which gems are spent first. SetIcons is separate because the presenter
 * calls it only if both gem items exist. The buttons just send their clicks, and the presenter
 * decides what follows.
 */
using Tarvo.Shared;

namespace Tarvo.View.Shop;

public sealed class GemBreakDownDialogView : DialogView
{
    readonly Image _freeIcon = new() { TakesHits = false };
    readonly Image _paidIcon = new() { TakesHits = false };
    readonly Label _freeLabel = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _paidLabel = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _freeCount = Ui.Text(Type.GreatNumber);
    readonly Label _paidCount = Ui.Text(Type.GreatNumber);
    readonly Label _warningText = Ui.Text(Type.Warning);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _paidGemDetailButton = Ui.Secondary("有償の内訳");

    public GemBreakDownDialogView() =>
        Body(
            Ui.Dialog(
                "ジェムの内訳",
                960,
                Pool(_freeIcon, _freeLabel, _freeCount),
                Pool(_paidIcon, _paidLabel, _paidCount),
                _warningText,
                Ui.Buttons(_closeButton, _paidGemDetailButton)
            )
        );

    public Observable<Unit> CloseObservable => _closeButton.Clicked;
    public Observable<Unit> PaidGemDetailObservable => _paidGemDetailButton.Clicked;

    /// <summary>
    /// Only the free gem's name gets a prefix: ジェム becomes 無償ジェム, while the paid name is shown as
    /// it is passed.
    /// </summary>
    public void Initialize(string freeGemName, string paidGemName, GemDTO gem)
    {
        (_freeLabel.Text, _paidLabel.Text) = ($"無償{freeGemName}", paidGemName);
        (_freeCount.Text, _paidCount.Text) = ($"{gem.Free}", $"{gem.Paid}");
        _warningText.Text = $"無償{freeGemName}から先に消費されます";
    }

    public void SetIcons(string free, string paid)
    {
        // Neither load is awaited, so the dialog can show before its icons do.
        SetImage(_freeIcon, free, cancellation: Gone).Forget();
        SetImage(_paidIcon, paid, cancellation: Gone).Forget();
    }

    static Card Pool(Image icon, Label name, Label count) => Ui.Card().Holding(Ui.Row(icon.Wide(72).High(72), name.Grow(), count).Gap(24));
}
