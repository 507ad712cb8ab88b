using System.Numerics;

namespace Mirel.Engine;

public enum CanvasMode
{
    /// <summary>Over everything; one world unit is one screen unit.</summary>
    Overlay,

    /// <summary>Fills the view of a camera, and is sorted among its sprites.</summary>
    Camera,

    /// <summary>An ordinary object in the world.</summary>
    World,
}

/// <summary>The root of a piece of UI. Later siblings are drawn in front; a nested canvas can have its own order.</summary>
public sealed class Canvas : Component
{
    CanvasMode _mode;
    int _order,
        _layer;
    bool _ownOrder;

    public CanvasMode Mode
    {
        get => _mode;
        set
        {
            _mode = value;
            Invalidate();
        }
    }

    /// <summary>The camera that shows the canvas; null for the main one.</summary>
    public Camera? Camera { get; set; }

    public float PlaneDistance { get; set; } = 90;

    public int SortingLayer
    {
        get => _layer;
        set
        {
            _layer = value;
            Invalidate();
        }
    }

    public int SortingOrder
    {
        get => _order;
        set
        {
            _order = value;
            Invalidate();
        }
    }

    /// <summary>For a nested canvas: sorts it by its own order instead of its place among its siblings.</summary>
    public bool OverridesSorting
    {
        get => _ownOrder;
        set
        {
            _ownOrder = value;
            Invalidate();
        }
    }

    public bool IsNested => Object.Parent?.GetInParents<Canvas>() is not null;

    protected internal override void OnEnabled()
    {
        Object.Stage!.Screen.Add(this);
        Fit();
    }

    protected internal override void OnDisabled() => Stage.Current.Screen.Remove(this);

    internal void Fit()
    {
        if (_mode == CanvasMode.World || IsNested)
            return;
        var screen = Stage.Current.Screen;
        Place.AnchorMin = Place.AnchorMax = Place.Pivot = new Vector2(0.5f);
        Place.Size = screen.Size;
        if (_mode == CanvasMode.Overlay)
        {
            Place.LocalScale = Vector3.One;
            Place.Position = new(screen.Size / 2, 0);
        }
        else if ((Camera ?? Engine.Camera.Main) is { } camera)
        {
            Place.LocalScale = new Vector3(camera.Size * 2 / screen.Height);
            var at = camera.Place.Position;
            Place.Position = new(at.X, at.Y, at.Z + PlaneDistance);
        }
        Place.Settle();
    }
}
