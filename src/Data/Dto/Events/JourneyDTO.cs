using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A journey that units are on, or can be sent on.</summary>
public sealed class JourneyDTO : Record
{
    public long Id { get; set; }
    public string JourneyCode { get; set; } = "";

    [JsonPropertyName("start_time")]
    public string StartTimeText { get; set; } = "";
    public JourneyEnum.STATUS Status { get; set; }

    /// <summary>One per slot. A unit id below 1 means an empty slot.</summary>
    public IReadOnlyList<JourneyUnitDTO> JourneyUnits { get; set; } = [];

    /// <summary>Units that give a bonus, one per slot.</summary>
    public IReadOnlyList<JourneyBonusUnitDTO> JourneyBonusUnits { get; set; } = [];
    public IReadOnlyList<JourneySuccessConditionDTO> JourneySuccessConditions { get; set; } = [];
    public string FeaturedDropItemCode { get; set; } = "";

    /// <summary>When the units left; the latest date if none are away.</summary>
    [JsonIgnore]
    public DateTime StartTime { get; private set; } = DateTime.MaxValue;
    public JourneyMaster? Master { get; private set; }
    public IReadOnlyList<JourneyDropItemMaster> DropItemMasters { get; private set; } = [];
    public JourneyDropItemMaster? FeatureDropItemMaster { get; private set; }
    public bool IsOnJourney => Status != JourneyEnum.STATUS.None;

    public override void OnAfterDeserialize() => StartTime = StartTimeText.ToDateTime(DateTime.MaxValue);

    public void SetMasters(
        JourneyMaster? journeyMaster,
        IReadOnlyList<JourneyDropItemMaster> dropItemMasters,
        JourneyDropItemMaster? featureDropItemMaster
    )
    {
        Master = journeyMaster;
        DropItemMasters = dropItemMasters;
        FeatureDropItemMaster = featureDropItemMaster;
    }

    public bool IsComplete(DateTime now) => StartTimeText != "" && SecondsLeft(now) <= 0;

    /// <summary>In whole seconds; negative from one second after the end of the journey.</summary>
    public double GetRemainTime(DateTime now) => StartTimeText == "" ? int.MaxValue : Math.Truncate(SecondsLeft(now));

    double SecondsLeft(DateTime now) => (StartTime - now).TotalSeconds + (Master?.Time ?? 0) * 60.0;
}
