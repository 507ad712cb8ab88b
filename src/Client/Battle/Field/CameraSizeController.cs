using System.Numerics;

namespace Tarvo.View.Battle;

/// <summary>Sizes the battle's camera so that it sees the whole width of the field, whatever the shape of the window.</summary>
/// <param name="baseCameraSize">The camera's size on a screen of 1920 x 1080.</param>
/// <param name="targetCanvas">Null for the nearest one among the parents.</param>
public sealed class CameraSizeController(Camera camera, float baseCameraSize, Canvas? targetCanvas = null) : Component
{
    const float Threshold = .0001f;

    Canvas? _targetCanvas = targetCanvas;
    Vector2 _canvasSize;

    public Place? TargetRectTransform => (_targetCanvas ??= Object.GetInParents<Canvas>())?.Place;

    protected override void OnCreated() => Follow();

    protected override void OnFrame() => Follow();

    void Follow()
    {
        if (TargetRectTransform?.Size is not { X: > 0 } size || size == _canvasSize)
            return;
        _canvasSize = size;
        SetCameraSize();
    }

    void SetCameraSize()
    {
        var ratio = Screen.ReferenceWidth / _canvasSize.X;
        if (Math.Abs(ratio - 1) < Threshold)
            ratio = _canvasSize.Y / Screen.ReferenceHeight;
        camera.Size = ratio * baseCameraSize;
    }
}
