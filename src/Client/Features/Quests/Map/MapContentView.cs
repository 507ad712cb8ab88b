using System.Numerics;
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>A signpost on a map that leads elsewhere.</summary>
public sealed class MapContentView : BaseView
{
    readonly CustomButton _button = Ui.Secondary("", Sign.Flag, 28);
    readonly CustomButton _lockButton = Ui.Secondary("", Sign.Lock, 28);
    readonly Label _titleText = Ui.Text(Type.OnPicture);
    readonly SceneObject _sdParent = new("SDParent");
    readonly SceneObject _badgeParent = new("Badge");

    public MapContentView()
    {
        _button.Place.Sized(240, 76);
        _lockButton.Place.Sized(240, 76);
        _titleText.Place.At(0, -62).Sized(320, 44);
        _sdParent.Place.At(0, 40).Sized(0, 0);
        _badgeParent.Place.At(112, 34).Sized(0, 0);
        LockAnimator = LockBreak.Of(Object, "Lock");
        this.Put(_button, new SceneObject("Lock").Put(_lockButton), _titleText, _badgeParent, _sdParent).Sized(240, 76);
    }

    public AnimatorPresenter LockAnimator { get; }
    public Observable<Unit> OnClickButtonAsObservable => _button.Clicked;
    public Observable<Unit> OnClickLockButtonAsObservable => _lockButton.Clicked;

    public void Initialize(string mapDisplayName, bool isLock)
    {
        _titleText.Text = mapDisplayName;
        SetLockIcon(isLock);
    }

    public void SetLockIcon(bool isLock)
    {
        _lockButton.Object.Active = isLock;
        _button.Interactable = !isLock;
    }

    public BadgePresenter SetBadge(ObjectTemplate badgePrefab) => badgePrefab.Copy<BadgePresenter>(_badgeParent);

    public void SetSDObject(SceneObject sdObject)
    {
        sdObject.Active = true;
        sdObject.SetParent(_sdParent);
        sdObject.Place.LocalPosition = Vector3.Zero;
    }

    /// <summary>Out of its days the sign has no name.</summary>
    public void TimeOutHideObject() => _titleText.Object.Active = false;
}
