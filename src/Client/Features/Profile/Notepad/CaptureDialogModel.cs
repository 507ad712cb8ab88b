using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model;

/// <summary>A note on how to win, written on ruled paper.</summary>
public sealed class CaptureDialogModel : DialogModel
{
    /// <summary>The minimum number of rows on the page.</summary>
    public const int MIN_CREATE_NUM = 12;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<CaptureDialogPresenter>();

    public string Description { get; set; } =
        "勝てないときは、まず敵の属性を見てみよう。相性のいいユニットを連れていくだけで、戦いはぐっと楽になるよ。\n\n"
        + "・ユニットのレベルを上げる\n・シールを貼りかえて、リンクをそろえる\n・奥義はボスまでとっておく";
}
