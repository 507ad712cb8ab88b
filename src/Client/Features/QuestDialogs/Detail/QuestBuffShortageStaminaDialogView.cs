namespace Tarvo.View;

/// <summary>Tells that the stamina doesn't suffice for a quest with its aids.</summary>
public sealed class QuestBuffShortageStaminaDialogView() : SimpleMessageDialogView(Ui.Secondary("決定"));
