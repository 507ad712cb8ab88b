using Tarvo.Data.Enum;

namespace Tarvo.Model;

/// <summary>The journey and the units for the next cutscene. The screen provides the function that plays it.</summary>
public sealed class JourneyDirectionModel
{
    Func<JourneyEnum.DIRECTION_ENUM, Task>? _playDirection;

    public IReadOnlyList<UnitDTO> JourneyUnits { get; private set; } = [];
    public JourneyMaster? JourneyMaster { get; private set; }

    /// <summary>Null except at the end of a journey.</summary>
    public JourneyCompleteDTO? CompleteDTO { get; private set; }

    /// <summary>The current cutscene, or the last one.</summary>
    public JourneyEnum.DIRECTION_ENUM DirectionEnum { get; private set; }

    public void SetData(JourneyMaster? master, IReadOnlyList<UnitDTO> units, JourneyCompleteDTO? complete = null) =>
        (JourneyMaster, JourneyUnits, CompleteDTO) = (master, units, complete);

    public void Clear() => SetData(null, []);

    public void SetPlayDirectionAction(Func<JourneyEnum.DIRECTION_ENUM, Task> action) => _playDirection = action;

    public Task PlayDirection(JourneyEnum.DIRECTION_ENUM directionEnum) =>
        _playDirection?.Invoke(DirectionEnum = directionEnum) ?? Task.CompletedTask;
}
