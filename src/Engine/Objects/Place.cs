using System.Numerics;

namespace Mirel.Engine;

/// <summary>
/// An object's position, rotation and scale relative to its parent, and its rectangle. Anchors tie the rectangle to the parent's; below a
/// parent without a size, the object simply has a position. x points right, y up, and smaller z is in front.
/// </summary>
public sealed class Place
{
    readonly SceneObject _object;
    Vector2 _anchorMin = new(0.5f),
        _anchorMax = new(0.5f),
        _pivot = new(0.5f),
        _anchored,
        _sizeDelta;
    Vector3 _rotation,
        _scale = Vector3.One;
    float _z;
    bool _stale = true;
    Vector2 _size,
        _position;
    Matrix3x2 _world;
    float _worldZ;

    internal Place(SceneObject owner) => _object = owner;

    Place? Parent => _object.Parent?.Place;

    /// <summary>Raised when the size has changed, for whatever reason.</summary>
    public event Action? Resized;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point that position, rotation and scale refer to: (0, 0) is the lower left corner, (1, 1) the upper right.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The distance from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchored;
        set => Set(ref _anchored, value);
    }

    /// <summary>How much larger the rectangle is than the span of its anchors; the size itself where the anchors coincide.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            DesignedSize = value;
            Set(ref _sizeDelta, value);
            // Notify listeners now, not in the middle of the next picture.
            if (Resized is not null)
                Refresh();
        }
    }

    /// <summary>The size that was set explicitly, whatever a layout group has made of it since.</summary>
    internal Vector2 DesignedSize { get; private set; }

    internal void SetSizeByLayout(Vector2 size)
    {
        if (Vector2.DistanceSquared(size, _sizeDelta) > 1e-4f)
            Set(ref _sizeDelta, size);
    }

    /// <summary>Counts all changes of all places, so that the layout knows when it has settled.</summary>
    internal static int Changes { get; private set; }

    public Vector2 OffsetMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set
        {
            var moved = value - OffsetMin;
            SizeDelta -= moved;
            AnchoredPosition += moved * (Vector2.One - _pivot);
        }
    }

    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var moved = value - OffsetMax;
            SizeDelta += moved;
            AnchoredPosition += moved * _pivot;
        }
    }

    public Vector2 Size
    {
        get
        {
            Refresh();
            return _size;
        }
        set => SizeDelta = value - (_anchorMax - _anchorMin) * (Parent?.Size ?? Vector2.Zero);
    }

    /// <summary>The rectangle in the object's own space, whose origin is the pivot.</summary>
    public Box Box
    {
        get
        {
            var size = Size;
            return new Box(-_pivot * size, size);
        }
    }

    public Vector3 LocalPosition
    {
        get
        {
            Refresh();
            return new(_position, _z);
        }
        set
        {
            var place = new Vector2(value.X, value.Y);
            Set(ref _z, value.Z);
            AnchoredPosition = place - AnchorPoint(Parent);
        }
    }

    /// <summary>Degrees about x, y and z; z turns counter-clockwise. Reads as 0 to 360.</summary>
    public Vector3 LocalRotation
    {
        get => _rotation;
        set => Set(ref _rotation, new(Turn(value.X), Turn(value.Y), Turn(value.Z)));
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set => Set(ref _scale, value);
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return new(_world.M31, _world.M32, _worldZ);
        }
        set
        {
            var parent = Parent;
            var at = parent is null ? new(value.X, value.Y) : parent.ToLocal(new(value.X, value.Y));
            LocalPosition = new(at, value.Z - (parent?.Position.Z ?? 0));
        }
    }

    /// <summary>The rotation about z in the world.</summary>
    public float WorldRotation => Turn(_rotation.Z + (Parent?.WorldRotation ?? 0));

    /// <summary>The product of the scales, axis by axis.</summary>
    public Vector3 WorldScale => _scale * (Parent?.WorldScale ?? Vector3.One);

    /// <summary>Transforms the object's own space to the world, in two dimensions.</summary>
    public Matrix3x2 World
    {
        get
        {
            Refresh();
            return _world;
        }
    }

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>Converts a point of the world to the object's own space. Returns the pivot if the object is scaled to zero.</summary>
    public Vector2 ToLocal(Vector2 world) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(world, back) : Vector2.Zero;

    /// <summary>Whether the object has any area. A z scale of 0 doesn't matter.</summary>
    internal bool CanBeHit => World.GetDeterminant() != 0;

    /// <summary>Fills the parent, less the margins.</summary>
    public Place Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        (OffsetMin, OffsetMax) = (new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>Pins a point of the object to the same point of its parent: (0, 1) is the upper left corner.</summary>
    public Place Pin(float x, float y)
    {
        AnchorMin = AnchorMax = Pivot = new(x, y);
        return this;
    }

    public Place At(float x, float y)
    {
        AnchoredPosition = new(x, y);
        return this;
    }

    public Place Sized(float width, float height)
    {
        Size = new(width, height);
        return this;
    }

    internal void KeepWorld(Action move)
    {
        var (position, rotation, scale) = (Position, WorldRotation, WorldScale);
        move();
        Position = position;
        var outer = Parent?.WorldScale ?? Vector3.One;
        LocalRotation = new(_rotation.X, _rotation.Y, rotation - (Parent?.WorldRotation ?? 0));
        LocalScale = new(Over(scale.X, outer.X), Over(scale.Y, outer.Y), Over(scale.Z, outer.Z));
    }

    static float Over(float a, float b) => b == 0 ? a : a / b;

    static float Turn(float degrees) => degrees is >= 0 and < 360 ? degrees : degrees - MathF.Floor(degrees / 360) * 360;

    void Set<T>(ref T field, T value)
        where T : struct, IEquatable<T>
    {
        if (field.Equals(value))
            return;
        field = value;
        Changes++;
        Touch();
    }

    /// <summary>Marks this place and those of all descendants for recalculation on next use.</summary>
    internal void Touch()
    {
        if (_stale)
            return;
        _stale = true;
        foreach (var child in _object.ChildList)
            child.Place.Touch();
        _object.Stage?.Touch();
    }

    Vector2 AnchorPoint(Place? parent) =>
        parent is null ? Vector2.Zero : parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot);

    void Refresh()
    {
        if (!_stale)
            return;
        var parent = Parent;
        parent?.Refresh();
        _stale = false;
        var size = _sizeDelta + (parent is null ? Vector2.Zero : (_anchorMax - _anchorMin) * parent._size);
        _position = _anchored + AnchorPoint(parent);
        var (x, y) = (_scale.X, _scale.Y);
        // Seen from the front, a rotation about x or y narrows the picture, and mirrors it beyond 90 degrees.
        if (_rotation.X != 0)
            y *= MathF.Cos(_rotation.X * MathF.PI / 180);
        if (_rotation.Y != 0)
            x *= MathF.Cos(_rotation.Y * MathF.PI / 180);
        var own = Matrix3x2.CreateScale(x, y);
        if (_rotation.Z != 0)
            own *= Matrix3x2.CreateRotation(_rotation.Z * MathF.PI / 180);
        own.M31 = _position.X;
        own.M32 = _position.Y;
        _world = parent is null ? own : own * parent._world;
        _worldZ = _z + (parent?._worldZ ?? 0);
        if (size == _size)
            return;
        _size = size;
        Resized?.Invoke();
    }

    /// <summary>Recalculates the size, so that <see cref="Resized"/> is raised.</summary>
    internal void Settle() => Refresh();
}
