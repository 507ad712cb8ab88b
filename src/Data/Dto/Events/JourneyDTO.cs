using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A journey on which units are, or can be, sent.</summary>
public sealed class JourneyDTO : Record
{
    public long Id { get; set; }
    public string JourneyCode { get; set; } = "";

    [JsonPropertyName("start_time")]
    public string StartTimeText { get; set; } = "";
    public JourneyEnum.STATUS Status { get; set; }

    /// <summary>One for each place; a unit id below 1 is an empty place.</summary>
    public IReadOnlyList<JourneyUnitDTO> JourneyUnits { get; set; } = [];

    /// <summary>Units that bring a bonus, one for each place.</summary>
    public IReadOnlyList<JourneyBonusUnitDTO> JourneyBonusUnits { get; set; } = [];
    public IReadOnlyList<JourneySuccessConditionDTO> JourneySuccessConditions { get; set; } = [];
    public string FeaturedDropItemCode { get; set; } = "";

    /// <summary>When the units left; the latest date while nobody is under way.</summary>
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

    /// <summary>Whole seconds, negative once the journey has been over for one.</summary>
    public double GetRemainTime(DateTime now) => StartTimeText == "" ? int.MaxValue : Math.Truncate(SecondsLeft(now));

    double SecondsLeft(DateTime now) => (StartTime - now).TotalSeconds + (Master?.Time ?? 0) * 60.0;
}
