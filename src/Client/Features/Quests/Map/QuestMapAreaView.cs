/*
 * Builds the cloud, its row of item icons and the speech bubble, and exposes them to
 * QuestMapAreaPresenter. The cloud is itself the lock button, so showing or hiding the button
 * shows or hides the cloud with its icons. The presenter runs the two animations by the names
 * declared here.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>A cloud over an area that has to be unlocked, with the items that it needs.</summary>
public sealed class QuestMapAreaView : BaseView
{
    /// <summary>
    /// Each name serves as both the state's and the clip's name.
    /// </summary>
    public const string LOCK_ANIMATION_NAME = "QuestMapAreaLock";
    public const string RELEASE_ANIMATION_NAME = "QuestMapAreaRelease";

    readonly CustomButton _lockButton;
    readonly HorizontalGroup _speechBubbleIconParent = Ui.Row().Fit();

    public QuestMapAreaView()
    {
        var cloud = new Sticker(
            "map-area",
            static (c, r) =>
            {
                c.Sticker(Shape.Scallop(r.MidX, r.MidY, r.Width * .5f, r.Height * .42f, 9), Ink.Down(r, Palette.Paper, Palette.Crease), 8);
                Sign.Draw(c, Sign.Lock, r.MidX, r.MidY - 42, 52, Palette.Haze);
            },
            64
        ).Sized(300, 210);
        _lockButton = Ui.Touchable(cloud, CustomButton.SE_TYPE.LOCK);
        _speechBubbleIconParent.Spacing = 6;
        _speechBubbleIconParent.Place.At(0, -38).Sized(240, 64);
        cloud.Put(_speechBubbleIconParent);
        // Both clips move the object named "Lock" and then return to Idle. The locking clip grows
        // it from 0.9 to full size in a quarter of a second.
        LockAnimator = new AnimatorPresenter(
            Object.Add(
                new Animator(
                    AnimatorGraph.Of(
                        new AnimatorState("Idle"),
                        new AnimatorState(
                            LOCK_ANIMATION_NAME,
                            new Clip(LOCK_ANIMATION_NAME, .25f).Scale("Lock", (0, .9f), (.25f, 1)),
                            "Idle"
                        ),
                        new AnimatorState(RELEASE_ANIMATION_NAME, LockBreak.Clip(RELEASE_ANIMATION_NAME, "Lock"), "Idle")
                    )
                )
            )
        );
        // The wrapper's name has to stay "Lock" for the clips to find it. The bubble is beside it,
        // not inside, so neither the clips nor SetLockButton affect it.
        this.Put(new SceneObject("Lock").Put(cloud), Bubble.Placed(static p => p.At(0, 104))).Sized(300, 210);
    }

    public AnimatorPresenter LockAnimator { get; }
    public ReleaseConditionsSpeechBubbleView Bubble { get; } = new();
    public Observable<Unit> LockButtonObservable => _lockButton.Clicked;

    public void Initialize(bool isReleased) => SetLockButton(!isReleased);

    public void SetLockButton(bool isActive) => _lockButton.Object.Active = isActive;

    /// <summary>
    /// Hides the row of amounts and leaves the cloud tappable.
    /// </summary>
    public void HideIcons() => _speechBubbleIconParent.Object.Active = false;

    /// <summary>
    /// Each call adds another icon to the row, so call it once for each condition.
    /// </summary>
    public SpeechBubbleIconView CreateSpeechBubbleIcon()
    {
        var icon = new SpeechBubbleIconView();
        _speechBubbleIconParent.Put(icon);
        return icon;
    }

    public Task<bool> IsExistAsset(string assetName) => CheckAsset<ObjectTemplate>(assetName, Gone);
}
