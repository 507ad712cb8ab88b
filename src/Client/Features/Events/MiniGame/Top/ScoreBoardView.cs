/*
 * Holds the ranking rows in a column; CreateContent adds new ones from a template and returns them
 * in order.
 */
namespace Tarvo.View.MiniGameTop;

public sealed class ScoreBoardView : BaseView
{
    public ScoreBoardView() => Ui.Column().Gap(12).FillAcross().Object.Add(this);

    public IReadOnlyList<RankingContentView> CreateContent(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => vInstantiate(ObjectTemplate.Of<RankingContentView>(), this).Get<RankingContentView>()!)];
}
