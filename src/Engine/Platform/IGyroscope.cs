using System.Numerics;

namespace Mirel.Engine;

/// <summary>Feels how the machine is being turned.</summary>
public interface IGyroscope
{
    /// <summary>Setting it may fail, or have no effect: ask again afterwards.</summary>
    bool Enabled { get; set; }
    Vector3 AngularVelocity { get; }
}
