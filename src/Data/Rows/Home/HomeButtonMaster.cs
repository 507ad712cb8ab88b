/*
 * Describes a home screen button with its position, action and period, whose dates are parsed from
 * text on each read.
 */
namespace Tarvo.Data.Master;

/// <summary>A limited-time button of the home screen.</summary>
public sealed class HomeButtonMaster : Record
{
    /// <summary>
    /// None is 0, the value that a row without a position keeps.
    /// </summary>
    public enum HOME_BUTTON_POSITION_ENUM
    {
        None = 0,
        Top = 1,
        Left = 2,
        Right = 3,
        Bottom = 4,
    }

    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public string ActionCode { get; init; } = "";
    public HOME_BUTTON_POSITION_ENUM PositionKind { get; init; }
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    /// <summary>
    /// The fallback fills in for an empty text, so a missing start reads as the earliest date, not
    /// as null.
    /// </summary>
    public DateTime? BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    /// <summary>The earliest date if there is none.</summary>
    public DateTime? EndAtDateTime => EndAt.ToDateTime(DateTime.MinValue);
}
