using System.Numerics;

namespace Mirel.Engine;

/// <summary>Measures how the machine is being turned.</summary>
public interface IGyroscope
{
    /// <summary>Setting it may fail or have no effect, so read it back.</summary>
    bool Enabled { get; set; }
    Vector3 AngularVelocity { get; }
}
