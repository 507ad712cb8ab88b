/*
 * Describes a group of mission panels and checks its period, parsing the date texts on each read.
 */
namespace Tarvo.Data.Master;

/// <summary>Mission panels that are shown together.</summary>
public sealed class MissionPanelGroupMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";

    public DateTime BeginningAtDateTime => BeginningAt.ToDateTime(DateTime.MinValue);

    public DateTime EndAtDateTime => EndAt.ToDateTime(DateTime.MaxValue);

    /// <summary>
    /// Both ends count, and an empty date leaves that side open.
    /// </summary>
    public bool IsAvailable => Period.IsNow(BeginningAtDateTime, EndAtDateTime);
}
