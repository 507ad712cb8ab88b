using Tarvo.Data.Container;

namespace Tarvo.Kit;

/// <summary>The sounds that all controls share.</summary>
static class SystemSounds
{
    public static SystemSEData Data { get; } = new([]);
}
