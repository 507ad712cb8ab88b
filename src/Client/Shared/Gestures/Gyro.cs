using System.Numerics;

namespace Tarvo.Core.Component;

/// <summary>Passes on how fast the device is being turned. Desktops have no gyroscope: there it stays silent.</summary>
public class Gyro : Mirel.Engine.Component
{
    /// <summary>Closer to rest than this counts as rest.</summary>
    const float Rest = 1e-10f;

    readonly Mirel.Engine.Signal<Vector3> _gyroSubject = new();

    public Observable<Vector3> GyroObservable => _gyroSubject;

    protected override void OnFrame()
    {
        if (Mirel.Engine.Device.Current.Gyroscope is { Enabled: true, AngularVelocity: var velocity } && velocity.LengthSquared() >= Rest)
            _gyroSubject.Send(velocity);
    }
}
