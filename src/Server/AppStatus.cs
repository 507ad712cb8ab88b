namespace Tarvo.Server;

/// <summary>Values of the App-Status header, which tells clients what to do with an answer.</summary>
public enum AppStatus
{
    Success = 0,

    /// <summary>An ordinary refusal: the client shows a dialog and stays on its screen.</summary>
    Dialog = 2,
    UnknownClient = 101,
    Maintenance = 102,
    DateChanged = 105,
    BattleMismatch = 300,
    MiniGameMismatch = 310,
    PurchaseError = 500,
    ServerError = -1,
}
