namespace Tarvo.Server.Api;

/// <summary>The values of the App-Status header: what a client does with an answer.</summary>
public enum AppStatus
{
    Success = 0,

    /// <summary>An ordinary refusal: a dialog, and the screen stays.</summary>
    Dialog = 2,
    UnknownClient = 101,
    Maintenance = 102,
    DateChanged = 105,
    BattleMismatch = 300,
    MiniGameMismatch = 310,
    PurchaseError = 500,
    ServerError = -1,
}
