using System.Numerics;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A seal on the card that can be dragged and turned. It changes only the reserved values of its slot.</summary>
public sealed class ProfileSealPresenter : BasePresenter
{
    readonly ProfileSealView _view = new();
    Vector2 _previousPos;

    public ProfileSealPresenter() => _view.Object.Add(this);

    public ProfileSealDTO CurrentProfileSeal { get; private set; } = new();
    public int Index { get; private set; }
    public bool IsDragging { get; private set; }

    /// <summary>Sent on taps in edit mode, but not at the end of a drag.</summary>
    public Observable<ProfileSealDTO> OnClickObservable =>
        _view.OnClickSealObservable.Where(_ => !IsDragging).Select(_ => CurrentProfileSeal);

    Vector2 Centre => Place.ToWorld(Vector2.Zero);

    /// <param name="border">The middle of the seal stays within it.</param>
    public void Initialize(int index, ProfileSealDTO profileSeal, Place border)
    {
        Index = index;
        SetContent(profileSeal);
        Watch.Value(() => CurrentProfileSeal.SealMaster).Subscribe(seal => _view.UpdateSeal(seal).Forget()).AddTo(this);
        Watch.Value(() => CurrentProfileSeal.IsResetPosition).Where(static isReset => isReset).Subscribe(_ => OnReset()).AddTo(this);
        _view.Drag.Began.Merge(_view.RotateDrag.Began).Subscribe(e => (IsDragging, _previousPos) = (true, e.PressPosition)).AddTo(this);
        _view.Drag.Moved.Subscribe(e => Move(e.Position, border)).AddTo(this);
        _view.RotateDrag.Moved.Subscribe(e => TurnTowards(e.Position)).AddTo(this);
        _view.Drag.Ended.Merge(_view.RotateDrag.Ended).Subscribe(_ => IsDragging = false).AddTo(this);
    }

    public void SetContent(ProfileSealDTO profileSeal) => _view.SetContent(CurrentProfileSeal = profileSeal);

    public void SetIsEdit(bool isEdit) => _view.SetIsEdit(isEdit);

    public void PlaySelectSE() => SystemSound.Play(_dialogManager.AudioSource, null, CustomButton.SE_TYPE.SELECT);

    void OnReset()
    {
        _view.SetContent(CurrentProfileSeal);
        CurrentProfileSeal.IsResetPosition = false;
    }

    void Move(Vector2 pointer, Place border)
    {
        var target = Centre + pointer - _previousPos;
        _previousPos = pointer;
        if (!border.Box.Contains(border.ToLocal(target)))
            return;
        Place.Position = new(target, Place.Position.Z);
        CurrentProfileSeal.SetReservedPosData(Place.AnchoredPosition.X, Place.AnchoredPosition.Y, 0);
    }

    /// <summary>Turns the top of the seal towards the pointer.</summary>
    void TurnTowards(Vector2 pointer)
    {
        var up = pointer - Centre;
        Place.LocalRotation = new(0, 0, float.RadiansToDegrees(MathF.Atan2(-up.X, up.Y)));
        CurrentProfileSeal.SetReservedAngle(Place.LocalRotation.Z);
    }
}
