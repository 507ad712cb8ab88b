/*
 * Shows one chapter and turns clicks into one of two streams, depending on whether it is locked.
 * SetLockObjects keeps the button, the lock and the tint in step, both at the start and after the
 * lock has broken. The presenter runs LockAnimator and calls SetLockObjects once it has finished.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.EventMap;

/// <summary>A chapter's picture with its title; dull and with a lock while it is closed.</summary>
public sealed class EventMapTransitionButtonView : BaseView
{
    readonly Image _chapterImage = new();
    readonly Image _chapterTitleImage = new() { TakesHits = false };
    readonly Label _selectObj = Ui.Text(Type.Tag with { Plate = Palette.CoralDeep }, "いまここ");
    readonly Sticker _lockObjParent = Ui.Glyph(Sign.Lock, 72);
    readonly CustomButton _button;

    public EventMapTransitionButtonView()
    {
        _button = Ui.Touchable(_chapterImage.Placed(static p => p.Stretch()), CustomButton.SE_TYPE.DECIDE);
        // A locked button still answers a tap, with its own sound.
        _button.NotInteractableSETypeValue = CustomButton.SE_TYPE.LOCK;
        _chapterImage.Put(_chapterTitleImage.Spot(24, 36, 384, 72), _selectObj.Spot(32, 108, 132, 36));
        _lockObjParent.Place.At(96, 0);
        // The lock gets this same name below; change both together.
        LockAnimator = LockBreak.Of(Object, "Lock");
        this.Put(_chapterImage, _lockObjParent.Named("Lock")).Wide(560).High(168);
    }

    public AnimatorPresenter LockAnimator { get; }
    public Observable<Unit> OnClickAsObservable => _button.Clicked;
    public Observable<Unit> OnClickNotInteractableAsObservable => _button.OnPointerClickWhenNotInteractableObservable();

    public void Initialize(QuestGroupMaster chapter, bool isLock, bool isSelect)
    {
        Object.Name = chapter.Code;
        _selectObj.Object.Active = isSelect;
        SetLockObjects(isLock);
        // Both pictures load without being awaited, so the button can be used before they appear.
        SetImage(_chapterImage, chapter.QuestListBGAssetName).Forget();
        SetImage(_chapterTitleImage, chapter.QuestListTitleAssetName).Forget();
    }

    public void SetLockObjects(bool isLock)
    {
        // While locked, a tap goes to OnClickNotInteractableAsObservable, where the reason can be
        // shown, and not to OnClickAsObservable.
        _button.Interactable = !isLock;
        _lockObjParent.Object.Active = isLock;
        _chapterImage.Color = isLock ? Palette.Haze : SKColors.White;
    }

    public void PlayLockBreakSE() => this.PlaySound("unlock").Forget();
}
