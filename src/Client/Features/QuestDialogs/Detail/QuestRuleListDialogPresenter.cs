using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Tells which parties a quest admits.</summary>
public sealed class QuestRuleListDialogPresenter : BaseDialogPresenter
{
    readonly QuestRuleListDialogView _view;

    public QuestRuleListDialogPresenter()
        : this(new QuestRuleListDialogView()) { }

    QuestRuleListDialogPresenter(QuestRuleListDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data) =>
        _view.Initialize(
            string.Join("\n", ((data as QuestRuleListDialogData)?.QuestRuleMasters ?? []).Select(static rule => rule.Description))
        );
}
