/*
 * Looks up events by their own code, and sections and contents by the code of their event. Two
 * methods build on these lists: the tips picture comes from the event's first section, and the
 * search by kind goes through the event's contents. The search by kind code and the list of open
 * sections scan whole tables instead, as they have no event code to start from.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Limited-time events with their sections and content.</summary>
public sealed class EventMasterModel : MasterModel
{
    /// <summary>
    /// These two tables stay in fields because their rows are also scanned whole; the event table
    /// is only read through its index.
    /// </summary>
    readonly MasterTable<EventSectionMaster> _eventSectionMasters;
    readonly MasterTable<EventContentsMaster> _eventContentsMasters;

    readonly MasterIndex<string, EventMaster> _eventMasterDic;
    readonly MasterIndex<string, IReadOnlyList<EventSectionMaster>> _eventCodeToEventSectionMasterDic;
    readonly MasterIndex<string, IReadOnlyList<EventContentsMaster>> _eventCodeToEventContentsMasterDic;

    public EventMasterModel()
    {
        _eventMasterDic = Table<EventMaster>().ByKey(row => row.Code, nullMisses: true);
        _eventSectionMasters = Table<EventSectionMaster>();
        _eventCodeToEventSectionMasterDic = _eventSectionMasters.ByParent(row => row.EventCode, nullMisses: true);
        _eventContentsMasters = Table<EventContentsMaster>();
        _eventCodeToEventContentsMasterDic = _eventContentsMasters.ByParent(row => row.EventCode, nullMisses: true);
    }

    public EventMaster? GetEventMaster(string? eventCode) =>
        _eventMasterDic.Get(eventCode, Miss.Error("EventMasterModel.GetEventMaster: eventCode=", " のイベントマスターが見つかりません"));

    /// <summary>
    /// GetEventTipsAssetName takes element 0 of this list, so a list that is found must hold at
    /// least one row, and the row that comes first decides the picture.
    /// </summary>
    public IReadOnlyList<EventSectionMaster>? GetEventSectionMastersByEventCode(string? eventCode) =>
        _eventCodeToEventSectionMasterDic.Get(
            eventCode,
            Miss.Error("EventMasterModel.GetEventSectionMastersByEventCode: eventCode=", " のイベントセクションマスターが見つかりません")
        );

    public IReadOnlyList<EventContentsMaster>? GetEventContentsMastersByEventCode(string? eventCode) =>
        _eventCodeToEventContentsMasterDic.Get(
            eventCode,
            Miss.Error("EventMasterModel.GetEventContentsMastersByEventCode: eventCode=", " のイベントコンテンツマスターが見つかりません")
        );

    /// <summary>Returns the first entry that leads to this content. Callers try several codes, so an unknown one isn't logged.</summary>
    public EventContentsMaster? GetEventContentsMasterByKindCode(string? kindCode) =>
        _eventContentsMasters.Rows.FirstOrDefault(row => row.KindCode == kindCode);

    /// <summary>Returns the open sections. One with an invalid date is skipped and logged.</summary>
    public IReadOnlyList<EventSectionMaster> GetNowOpenEventSectionMasters()
    {
        return [.. _eventSectionMasters.Rows.Where(IsOpen)];

        // The try is inside the test of a single row, so one bad date drops that section and the
        // scan goes on. Around the whole query it would lose the open sections too.
        static bool IsOpen(EventSectionMaster section)
        {
            try
            {
                // Reading this property can throw a FormatException. Other exceptions aren't
                // caught and end the whole call.
                return section.IsOpen;
            }
            catch (FormatException e)
            {
                // Written for each invalid row on each call, so a bad row shows up again whenever
                // the open sections are asked for.
                Log.Error("EventMasterModel.GetNowOpenEventSectionMasters: 現在開催中のイベントセクションマスターが見つかりません\n" + e);
                return false;
            }
        }
    }

    /// <summary>Returns a random one of the event's tips pictures.</summary>
    public string? GetEventTipsAssetName(string? eventCode) =>
        !string.IsNullOrEmpty(eventCode) && GetEventSectionMastersByEventCode(eventCode)?[0] is { } section
            ? section.GetTipsAssetName(GameRandom.Next(Math.Max(section.TipsCount, 1)))
            : null;

    /// <summary>Returns the event's first row of any of these kinds.</summary>
    public EventContentsMaster? GetEventContentsMaster(string? eventCode, params EventContentsMaster.KIND[] kinds) =>
        GetEventContentsMastersByEventCode(eventCode)?.FirstOrDefault(row => kinds.Contains((EventContentsMaster.KIND)row.Kind));
}
