namespace Tarvo.Presenter;

/// <summary>Asked when the back key leads out of the game.</summary>
public static class QuitQuestion
{
    /// <summary>Created for each use, because a dialog keeps its data.</summary>
    public static SimpleMessageDialogData Ask =>
        new()
        {
            TitleText = "ゲームの終了",
            MessageText = "ゲームを終わりますか？",
            Buttons = ButtonMode.BUNDLE_YES_NO,
            YesButtonLabel = "終わる",
            NoButtonLabel = "続ける",
        };
}
