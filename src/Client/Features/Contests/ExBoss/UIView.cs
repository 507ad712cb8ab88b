/*
 * Adds the EX boss parts to the main quest layout: the background behind everything, and the list,
 * buttons, tap guard and rank-up effect in the overlay. UIPresenter and ScenePresenter reach them
 * through the properties.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.EXBossQuest;
using Tarvo.View.MainQuest;

namespace Tarvo.View.EXBossQuest;

/// <summary>The boss's lair behind the map, the chapters at the left, the emblem at the right.</summary>
public sealed class UIView : MainQuest.UIView
{
    const float SDScale = .8f;

    public UIView()
        : base(MapControls.None)
    {
        var background = new BGPresenter();
        this.Put(background);
        // Moves the background behind what the base class has already placed.
        background.Object.SetFirst();
        // Later entries lie on top. The guard thus covers the list and buttons, while the rank-up
        // effect above it still receives the tap that closes it.
        Overlay.Put(
            ChapterList,
            EmblemButton.OnScreen(1688, 132, EmblemButtonView.Size, EmblemButtonView.Size, LayoutAlign.UpperRight),
            PrologueButton.OnScreen(1628, 972, 260, 76, LayoutAlign.LowerRight),
            TapGuard.Hidden(),
            EmblemRankUp
        );
    }

    public ChapterListPresenter ChapterList { get; } = new();
    public EmblemButtonPresenter EmblemButton { get; } = new();
    public SharePrologueRereadButtonPresenter PrologueButton { get; } = new();
    public EXBossQuestTapGuardView TapGuard { get; } = new();
    public EmblemRankUpPresenter EmblemRankUp { get; } = new();

    public void SetSDScale(SceneObject sdObject) => sdObject.Place.LocalScale = new(SDScale, SDScale, 1);
}
