using System.Numerics;

namespace Tarvo.View.Shared;

// Turns the seal and the light with the player's input.
partial class SealPreviewView
{
    /// <summary>Limits for the seal's angles. The front stays between them; the back and the pitch stay outside.</summary>
    public sealed record Limit(bool IsBack, float Min, float Max);

    const float LIGHT_ROTATE_LIMIT = 40;
    const float GyroSpeed = 2;
    const float AutoRotateTime = .7f;
    static readonly Vector2 _rotateSpeed = new(.1f, .1f);

    Vector2 _lightRotateAngles;
    Tween? _turning;

    public Limit RotLimitX { get; init; } = new(false, 35, 325);
    public IReadOnlyList<Limit> RotLimitYList { get; init; } = [new(false, 120, 240), new(true, 60, 300)];

    /// <summary>The seal's angles about x, y and z, in degrees.</summary>
    public Vector3 SealAngles => _sealRoot.Place.LocalRotation;

    /// <summary>The light's angles about x and y, in degrees.</summary>
    public Vector2 LightAngles => _lightRotateAngles;

    /// <summary>Called when a finger has moved or the device was tilted. For a tilt, the last position is 0.</summary>
    public void RotateTarget(Vector2 currentPos, Vector2 lastPos)
    {
        var dy = _isBack ? currentPos.Y - lastPos.Y : lastPos.Y - currentPos.Y;
        var dx = lastPos.X - currentPos.X;
        if (_gyroControl)
        {
            var (x, y) = (CalcGyroRotateAngle(true, dy * GyroSpeed), CalcGyroRotateAngle(false, dx * GyroSpeed));
            SetGyroTotalRotateAngle(x, y);
            _light.Place.LocalRotation = _light.Place.LocalRotation.TurnedBy(Vector3.UnitX, x).TurnedBy(Vector3.UnitY, y);
            return;
        }
        CalcAndSetRotateAngle(true, dy * _rotateSpeed.X);
        CalcAndSetRotateAngle(false, dx * _rotateSpeed.Y);
    }

    public float CalcGyroRotateAngle(bool isRotateX, float angle)
    {
        var sum = (isRotateX ? _lightRotateAngles.X : _lightRotateAngles.Y) + angle;
        return MathF.Abs(sum) >= LIGHT_ROTATE_LIMIT ? 0 : angle;
    }

    public void SetGyroTotalRotateAngle(float x, float y) => _lightRotateAngles += new Vector2(x, y);

    public void CalcAndSetRotateAngle(bool isRotateX, float angle)
    {
        if (angle == 0)
            return;
        var turned = SealAngles.TurnedBy(isRotateX ? Vector3.UnitX : Vector3.UnitY, angle);
        if (isRotateX)
            turned.X = KeptOut(turned.X, RotLimitX, angle);
        else if (RotLimitYList.FirstOrDefault(limit => limit.IsBack == _isBack) is { } limit)
            turned.Y = _isBack ? KeptOut(turned.Y, limit, angle) : KeptIn(turned.Y, limit, angle);
        _sealRoot.Place.LocalRotation = turned;
    }

    /// <summary>Stops an angle at the limit that it came from.</summary>
    static float KeptOut(float at, Limit limit, float angle) =>
        at <= limit.Min || at >= limit.Max ? at
        : angle >= 0 ? limit.Min
        : limit.Max;

    static float KeptIn(float at, Limit limit, float angle) => angle >= 0 ? Math.Min(at, limit.Max) : Math.Max(at, limit.Min);

    /// <summary>Turns the seal over. Until it has arrived, the limits of its old side apply.</summary>
    public void SideChange(bool isOn)
    {
        if (_seal is null)
            return;
        _turning?.Kill();
        Lock(true);
        var (from, to) = (SealAngles, isOn ? BACK_SIDE_EULER_ANGLES : FRONT_SIDE_EULER_ANGLES);
        var way = new Vector3(Convert180Angle(to.X - from.X), Convert180Angle(to.Y - from.Y), Convert180Angle(to.Z - from.Z));
        _turning = Tweens
            .To(() => 0f, share => _sealRoot.Place.LocalRotation = from + way * share, 1, AutoRotateTime)
            .With(this)
            .OnComplete(() =>
            {
                _sealRoot.Place.LocalRotation = to;
                _isBack = isOn;
                Lock(false);
            });
    }

    void Lock(bool isLocked) => _sideToggle.Interactable = _switchControlToggle.Interactable = !isLocked;

    /// <summary>Converts a turn to the shorter way round.</summary>
    public static float Convert180Angle(float angle) =>
        angle > 180 ? angle - 360
        : angle <= -180 ? angle + 360
        : angle;
}
