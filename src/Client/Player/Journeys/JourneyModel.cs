using Tarvo.Data.DTO;

namespace Tarvo.Model;

/// <summary>The journeys that units are sent on.</summary>
public sealed partial class JourneyModel : BaseModel
{
    /// <summary>The one that the journey screen shows.</summary>
    public JourneyDTO? SelectedJourney { get; set; }

    /// <summary>The units that are under way.</summary>
    public IReadOnlyList<UnitDTO> UsedUnits { get; set; } = [];
}
