using System.Numerics;
using R3;

namespace Tarvo.Core.Component;

/// <summary>Passes on how fast the device is being turned. Desktops have no gyroscope: there it stays silent.</summary>
public class Gyro : Mirel.Engine.Component
{
    /// <summary>Closer to rest than this counts as rest.</summary>
    const float Rest = 1e-10f;

    readonly Mirel.Engine.Signal<Vector3> _gyroSubject = new();

    /// <summary>Reads the angular velocity; none where there is no gyroscope or it is switched off.</summary>
    public static Func<Vector3?> Device { get; set; } = static () => null;

    public Observable<Vector3> GyroObservable => _gyroSubject;

    protected override void OnFrame()
    {
        if (Device() is { } velocity && velocity.LengthSquared() >= Rest)
            _gyroSubject.Send(velocity);
    }
}
