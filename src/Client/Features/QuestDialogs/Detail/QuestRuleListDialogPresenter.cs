/*
 * Joins the descriptions of the given rules into one text, one per line in their given order, and
 * answers CLOSE when the view's button is clicked.
 */
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Lists a quest's rules for parties.</summary>
public sealed class QuestRuleListDialogPresenter : BaseDialogPresenter<QuestRuleListDialogView, QuestRuleListDialogData>
{
    public QuestRuleListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    protected override void Initialize(QuestRuleListDialogData data) =>
        _view.Initialize(string.Join("\n", data.QuestRuleMasters.Select(static rule => rule.Description)));
}
