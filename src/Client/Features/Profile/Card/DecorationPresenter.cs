/*
 * Turns the pointer events of a DecorationView into movement, rotation and scale of one
 * decoration. Initialize must come first, as it sets the record and the move area and subscribes
 * to the view. A gesture then notes its start on the press, changes the Place during the drag and
 * writes the result to the record on release. The selection comes in as a stream, and the frame
 * shows only if the picture is ready and this record is the selected one.
 */
using System.Numerics;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A decoration that the player can drag, and turn and scale with one handle. Its record changes when a gesture ends.</summary>
public sealed class DecorationPresenter : BasePresenter
{
    readonly DecorationView _view = new();

    PhysicsShapeRaycastFilter _moveArea = null!;
    /// <summary>
    /// The last selection received, kept so that it can be applied again once the picture is ready.
    /// </summary>
    ProfileDecorationDTO? _selected;
    Vector2 _previousPointer;
    Vector2 _pressArm;
    float _rotationAtPress;
    float _previousDistance;
    float _currentScale;

    public DecorationPresenter() => _view.Object.Add(this);

    public ProfileDecorationDTO CurrentDecoration { get; private set; } = new();
    public bool IsLoading => !_view.IsReady;

    public Observable<ProfileDecorationDTO> SelectDecorationObservable =>
        _view.SealClickObservable.Merge(_view.DecorationClickObservable).Select(_ => CurrentDecoration);
    public Observable<Unit> DeleteButtonObservable => _view.DeleteButtonObservable;

    Vector2 Centre => Place.ToWorld(Vector2.Zero);

    /// <summary>The change in scale per unit that the handle is dragged. It keeps the handle under the pointer.</summary>
    float ScalingSpeed => 2 / Place.Size.Length();

    /// <param name="selection">Sends the selected decoration. Null on a card that can't be edited.</param>
    public void Initialize(
        ProfileDecorationDTO decoration,
        bool isEditMode,
        PhysicsShapeRaycastFilter moveArea,
        Observable<ProfileDecorationDTO?>? selection
    )
    {
        (CurrentDecoration, _moveArea) = (decoration, moveArea);
        _view.SetHandleRoom(moveArea.Place);
        selection?.Subscribe(OnSelected).AddTo(this);
        _view.MovePointerDownObservable.Subscribe(e => _previousPointer = e.Position).AddTo(this);
        _view.MovePointerDragObservable.Subscribe(Move).AddTo(this);
        _view
            .MovePointerUpObservable.Subscribe(_ => decoration.UpdatePosition(Place.AnchoredPosition.X, Place.AnchoredPosition.Y))
            .AddTo(this);
        _view.RotationAndScalerPointerDownObservable.Subscribe(GrabHandle).AddTo(this);
        _view.RotationAndScalerDragObservable.Subscribe(PullHandle).AddTo(this);
        _view
            .RotationAndScalerPointerUpObservable.Subscribe(_ => decoration.UpdateRotationAndScale(Place.LocalRotation.Z, _currentScale))
            .AddTo(this);
        _view.ReverseObservable.Subscribe(_ => Reverse()).AddTo(this);
        _view
            .DecorationClickObservable.Subscribe(_ => SystemSound.Play(_dialogManager.AudioSource, null, CustomButton.SE_TYPE.SELECT))
            .AddTo(this);
        SetIsEditMode(isEditMode);
        // Needs CurrentDecoration from above, which holds the scale limits.
        SetScale(decoration.Scale);
        ShowPicture().Forget();
    }

    public void SetIsEditMode(bool isEdit) => _view.SetIsEditMode(isEdit);

    public void ForceGuideFrameInactive() => OnSelected(null);

    public void UpdateIndex(int index)
    {
        CurrentDecoration.UpdateIndex(index);
        OnSelected(_selected);
    }

    async Task ShowPicture()
    {
        await _view.Initialize(CurrentDecoration);
        // A selection made during loading couldn't show its frame yet, so it is applied again
        // here, unless the decoration has gone in the meantime.
        if (!IsGone)
            OnSelected(_selected);
    }

    void OnSelected(ProfileDecorationDTO? selected)
    {
        _selected = selected;
        _view.SetGuideFrameActive(_view.IsReady && selected == CurrentDecoration);
    }

    void Reverse()
    {
        CurrentDecoration.UpdateIsReverse(!CurrentDecoration.IsReverse);
        _view.ChangeImageReverse(CurrentDecoration.IsReverse);
    }

    void Move(PointerEvent e)
    {
        var candidate = Centre + e.Position - _previousPointer;
        // Moves on even if the step is refused below. Refused steps are lost, so the decoration
        // later goes on from where it stopped and doesn't jump to the pointer.
        _previousPointer = e.Position;
        if (_moveArea.IsRaycastLocationValidExternal(candidate))
            Place.Position = new(candidate, Place.Position.Z);
    }

    void GrabHandle(PointerEvent e)
    {
        (_pressArm, _rotationAtPress) = (e.Position - Centre, Place.LocalRotation.Z);
        _previousDistance = _pressArm.Length();
    }

    void PullHandle(PointerEvent e)
    {
        var arm = e.Position - Centre;
        // Measure from the press, so that errors don't add up.
        var angle = MathF.Atan2(_pressArm.X * arm.Y - _pressArm.Y * arm.X, Vector2.Dot(_pressArm, arm));
        // The angle is signed and comes from the cross and dot products: a press arm of (10, 0)
        // and a current arm of (0, 10) give 100 and 0, so 90 degrees are added.
        Place.LocalRotation = new(0, 0, _rotationAtPress + float.RadiansToDegrees(angle));
        // A size of 300 x 400 has a diagonal of 500, so the speed is 2 / 500 = .004, and pulling
        // 50 units outwards adds .2. Going step by step from the clamped scale lets the handle
        // respond at once when it turns back at a limit.
        SetScale(_currentScale + (arm.Length() - _previousDistance) * ScalingSpeed);
        _previousDistance = arm.Length();
    }

    /// <summary>A decoration without scale limits has a fixed size.</summary>
    void SetScale(float scale)
    {
        // Keeps the clamped value, which is also what the release writes to the record: with
        // limits of .5 and 2, a scale of 3 becomes 2.
        _currentScale = CurrentDecoration.DefaultScaleData is { } bounds ? Math.Clamp(scale, bounds.MinScale, bounds.MaxScale) : 1;
        _view.SetScale(_currentScale);
    }
}
