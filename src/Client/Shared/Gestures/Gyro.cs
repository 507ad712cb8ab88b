using System.Numerics;

namespace Tarvo.Core.Component;

/// <summary>Sends how fast the device is being turned. Sends nothing on desktops, which have no gyroscope.</summary>
public class Gyro : Mirel.Engine.Component
{
    /// <summary>The squared speed below which the device counts as still.</summary>
    const float Rest = 1e-10f;

    readonly Mirel.Engine.Signal<Vector3> _gyroSubject = new();

    public Observable<Vector3> GyroObservable => _gyroSubject;

    protected override void OnFrame()
    {
        if (Mirel.Engine.Device.Current.Gyroscope is { Enabled: true, AngularVelocity: var velocity } && velocity.LengthSquared() >= Rest)
            _gyroSubject.Send(velocity);
    }
}
