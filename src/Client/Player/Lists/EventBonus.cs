/*
 * Works out which unit and seal codes earn a bonus from the event sections open now. Only
 * challenge sections count: each leads to its event, then to that event's first effect group, and
 * steps that find nothing are dropped. Both properties share this path.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The units and seals that have a bonus in the current events.</summary>
public sealed class EventBonus
{
    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly EventEffectMasterModel _eventEffectMasterModel;

    /// <summary>
    /// Recomputed from the master data on each read, so callers should read it once before a loop.
    /// The set merges codes that several groups share.
    /// </summary>
    public HashSet<string> UnitCodes =>
        [
            .. Groups()
                .SelectMany(group => _eventEffectMasterModel.GetEventEffectUnitMastersByEventEffectGroupCode(group.Code) ?? [])
                .Select(row => row.UnitCode),
        ];

    public HashSet<string> SealCodes =>
        [
            .. Groups()
                .SelectMany(group => _eventEffectMasterModel.GetEventEffectSealMastersByEventEffectGroupCode(group.Code) ?? [])
                .Select(row => row.SealCode),
        ];

    /// <summary>Of each event, only the first group counts.</summary>
    IEnumerable<EventEffectGroupMaster> Groups() =>
        _eventMasterModel
            .GetNowOpenEventSectionMasters()
            .Where(section => section.Kind == (int)EventSectionMaster.KIND.Challenge)
            .Select(section => _eventMasterModel.GetEventMaster(section.EventCode))
            .OfType<EventMaster>()
            .Select(master => _eventEffectMasterModel.GetEventEffectGroupMastersByEventCode(master.Code)?.FirstOrDefault())
            .OfType<EventEffectGroupMaster>();
}
