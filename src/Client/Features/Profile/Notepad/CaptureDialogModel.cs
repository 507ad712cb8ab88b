using Mirel.MVRP.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Model;

/// <summary>A note on how to win, written on ruled paper.</summary>
public sealed class CaptureDialogModel : DialogModel
{
    /// <summary>The page has at least so many rows.</summary>
    public const int MIN_CREATE_NUM = 12;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<CaptureDialogPresenter>();

    public string Description { get; set; } =
        "かてないときは、まず 敵の属性を 見てみよう。相性のいい ユニットを つれていくだけで、たたかいは ぐっと 楽になるよ。\n\n"
        + "・ユニットの レベルを あげる\n・シールを はりかえて、リンクを そろえる\n・奥義は ボスまで とっておく";
}
