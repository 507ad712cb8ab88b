using System.Numerics;

namespace Tarvo.View.Shared;

/// <summary>Rotations as Euler angles in degrees about x, y and z. They apply about z first, then x, then y.</summary>
static class SealTurn
{
    public static Vector3 TurnedBy(this Vector3 angles, Vector3 axis, float degrees) =>
        ToAngles(ToRotation(angles) * Quaternion.CreateFromAxisAngle(axis, Radians(degrees)));

    static Quaternion ToRotation(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(Radians(angles.Y), Radians(angles.X), Radians(angles.Z));

    /// <summary>Returns angles from 0 up to 360.</summary>
    static Vector3 ToAngles(Quaternion q)
    {
        var sin = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        var x = MathF.Asin(sin);
        // Gimbal lock: y and z turn about the same axis.
        if (MathF.Abs(sin) > .9999f)
            return new(Degrees(x), Degrees(2 * MathF.Atan2(q.Y, q.W)), 0);
        var y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        var z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        return new(Degrees(x), Degrees(y), Degrees(z));
    }

    static float Radians(float degrees) => degrees * MathF.PI / 180;

    static float Degrees(float radians)
    {
        var degrees = MathF.Round(radians * 180 / MathF.PI, 3);
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
