using System.Numerics;

namespace Mirel.Engine;

/// <summary>Looks at the world from the front. By default, a world unit is 100 UI units.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> _live = [];
    float? _size;

    /// <summary>The first enabled camera.</summary>
    public static Camera? Main => _live.Find(static c => c.Object.Stage == Stage.Current);

    /// <summary>Half the visible height, in world units.</summary>
    public float Size
    {
        get => _size ?? 5.4f * Stage.Current.Screen.Height / Screen.ReferenceHeight;
        set
        {
            _size = value;
            Invalidate();
        }
    }

    /// <summary>Cameras with a higher depth draw over those below.</summary>
    public int Depth { get; set; }

    public Vector2 PixelSize => Stage.Current.Screen.Size;

    float UnitsPerWorld => Stage.Current.Screen.Height / (2 * Size);

    public Vector3 ScreenToWorld(Vector2 screen, float z = 0)
    {
        var at = Place.Position;
        return new((screen - Stage.Current.Screen.Size / 2) / UnitsPerWorld + new Vector2(at.X, at.Y), z);
    }

    /// <summary>World to screen units.</summary>
    internal Matrix3x2 View
    {
        get
        {
            var at = Place.Position;
            return Matrix3x2.CreateTranslation(-at.X, -at.Y)
                * Matrix3x2.CreateScale(UnitsPerWorld)
                * Matrix3x2.CreateTranslation(Stage.Current.Screen.Size / 2);
        }
    }

    protected internal override void OnEnabled() => _live.Add(this);

    protected internal override void OnDisabled() => _live.Remove(this);
}
