using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Asks what to do when the stamina is enough for the quest, but not for the buff.</summary>
public sealed class QuestBuffShortageStaminaDialogPresenter : SimpleMessageDialogPresenter
{
    public QuestBuffShortageStaminaDialogPresenter()
        : base(new QuestBuffShortageStaminaDialogView()) { }
}
