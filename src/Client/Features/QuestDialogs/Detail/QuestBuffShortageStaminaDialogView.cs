namespace Tarvo.View;

/// <summary>Tells the player that the stamina isn't enough for the quest with its buff.</summary>
public sealed class QuestBuffShortageStaminaDialogView() : SimpleMessageDialogView(Ui.Secondary("決定"));
