/*
 * Draws the binder with its two pages and animates their turning. UpdateTurnCount sets the number
 * and folds one page; the presenter then calls ResetContents, adds lines through
 * CreateLineContent, and calls ShowPage to undo the fold. _turning holds the tweens of the current
 * turn, so that ShowPage can stop them. Under each moving page lies a fixed sheet, which stays in
 * view while the page folds.
 */
using System.Numerics;
using Tarvo.Data.Container;

namespace Tarvo.View.SealPictorialBook;

/// <summary>The open album. A turned page folds up at the rings. The next one appears when its seals are in place.</summary>
public sealed class SealListView : BaseView
{
    const float LinesTop = 76;
    const float LineHeight = 174;
    /// <summary>
    /// Three seals and the two gaps between them, which is what the row in SealLineContentView
    /// takes up.
    /// </summary>
    const float LineWidth = SealView.Width * 3 + SealLineContentView.Gap * 2;
    const float TurnSeconds = .38f;
    const float FadeAfterSeconds = .3f;

    /// <summary>How far a turning page moves over the rings.</summary>
    const float MovedDistance = 28;

    [Inject]
    readonly SealVolumeAssets _sealVolumesAssets;

    readonly SceneObject _leftPageParent = new("LeftPage");
    readonly SceneObject _rightPageParent = new("RightPage");
    readonly CanvasGroup _leftPageCanvasGroup = new();
    readonly CanvasGroup _rightPageCanvasGroup = new();
    readonly SceneObject _leftLines = new("Lines");
    readonly SceneObject _rightLines = new("Lines");
    readonly Image _sealVolumeImage = new() { TakesHits = false };
    readonly Label _notFoundText = Ui.Text(Type.Heading, "シールが見つかりません");
    readonly Label _turnCount = Ui.Text(Type.OnPicture with { Size = 32 });
    readonly List<Tween> _turning = [];
    int _currentTurn;

    /// <param name="categoryTabs">The tabs that stick out from under the binder.</param>
    public SealListView(Component categoryTabs)
    {
        var binder = BookArt.Binder();
        // Later items lie over earlier ones: the binder over the tabs, the moving pages over the
        // fixed sheets, and the rings over both.
        this.Put(
            categoryTabs.OnScreen(1690, 190, 190, 560, LayoutAlign.MiddleCenter),
            binder.OnScreen(136, 138, BookArt.Width, BookArt.Height, LayoutAlign.MiddleCenter),
            BookArt.Page(false).OnScreen(150, 152, BookArt.PageWidth, BookArt.PageHeight, LayoutAlign.MiddleCenter),
            BookArt.Page(true).OnScreen(936, 152, BookArt.PageWidth, BookArt.PageHeight, LayoutAlign.MiddleCenter),
            Page(_leftPageParent, _leftPageCanvasGroup, _leftLines, false)
                .OnScreen(150, 152, BookArt.PageWidth, BookArt.PageHeight, LayoutAlign.MiddleCenter),
            Page(_rightPageParent, _rightPageCanvasGroup, _rightLines, true)
                .OnScreen(936, 152, BookArt.PageWidth, BookArt.PageHeight, LayoutAlign.MiddleCenter),
            BookArt.Rings().OnScreen(886, 162, 100, 764, LayoutAlign.MiddleCenter),
            _notFoundText.OnScreen(190, 500, 706, 80, LayoutAlign.MiddleCenter).Hidden(),
            _turnCount.OnScreen(8, 700, 124, 44, LayoutAlign.MiddleCenter)
        );
        _leftPageParent.Put(_sealVolumeImage.Spot((BookArt.PageWidth - 150) / 2, 8, 150, 60).Hidden());
    }

    /// <summary>
    /// Nests a moving page: the group holds the page, which holds its paper and lines. Fading the
    /// group fades them together, and scaling the page folds them together. The pivot is the edge
    /// at the rings, x = 0 on the right page and 1 on the left, so only the outer edge travels
    /// inwards.
    /// </summary>
    static CanvasGroup Page(SceneObject page, CanvasGroup group, SceneObject lines, bool isRight)
    {
        // It folds at the rings.
        page.Place.Pivot = new Vector2(isRight ? 0 : 1, .5f);
        page.Place.Stretch();
        var paper = BookArt.Page(isRight);
        paper.Place.Stretch();
        page.Put(paper, lines.Spot((BookArt.PageWidth - LineWidth) / 2, LinesTop, LineWidth, LineHeight * 4));
        return group.Put(page);
    }

    /// <param name="index">0 to 3 on the left page, 4 to 7 on the right one.</param>
    public SceneObject CreateLineContent(ObjectTemplate line, int index)
    {
        // The remainder is the row within the page: index 5 goes to the right page in row 1, 174
        // below the top of the lines.
        var made = vInstantiate(line, index < 4 ? _leftLines : _rightLines);
        return made.Spot(0, index % 4 * LineHeight, LineWidth, SealView.Height);
    }

    public void ResetContents()
    {
        _leftLines.DestroyAllChildren();
        _rightLines.DestroyAllChildren();
    }

    /// <summary>Updates the page number. Unless it is a reset, also turns the page.</summary>
    public async Task UpdateTurnCount(int turnCount, int maxTurnCount, bool isReset, CancellationToken token)
    {
        // With a maximum of 0 there is nothing to show, so the message takes the place of the page
        // number.
        _notFoundText.Object.Active = maxTurnCount == 0;
        _turnCount.Object.Active = maxTurnCount > 0;
        _turnCount.Text = $"{turnCount}/{maxTurnCount}";
        // Compared before _currentTurn is overwritten: from 2 to 3 the right page folds, from 3 to
        // 2 the left one. A reset records the turn too, so the next comparison starts from the
        // right number.
        var isNext = _currentTurn < turnCount;
        _currentTurn = turnCount;
        if (!isReset)
            await TurnPageDirection(isNext, token);
    }

    /// <summary>Folds up one page. When it is nearly upright, the contents of both pages fade out.</summary>
    async Task TurnPageDirection(bool isNext, CancellationToken token)
    {
        // Ends a turn that is still running. Otherwise its tweens and the new ones would write to
        // the same pages.
        ShowPage();
        var page = (isNext ? _rightPageParent : _leftPageParent).Place;
        var fold = Tweens
            .To(() => page.LocalScale, scale => page.LocalScale = scale, new Vector3(.04f, 1, 1), TurnSeconds)
            .Ease(Ease.InOutSine)
            .With(Object);
        _turning.AddRange(
            fold,
            Tweens
                .To(
                    () => page.AnchoredPosition,
                    at => page.AnchoredPosition = at,
                    new Vector2(isNext ? -MovedDistance : MovedDistance, 0),
                    TurnSeconds
                )
                .Ease(Ease.InOutSine)
                .With(Object),
            Fade(_leftPageCanvasGroup),
            Fade(_rightPageCanvasGroup)
        );
        // Waiting for the fold is enough. The move lasts as long, and the fades end with it: a
        // delay of .3 plus .08 makes .38 seconds.
        await fold.ToTask(token).OrCancelled();

        Tween Fade(CanvasGroup group) => group.FadeTo(0, TurnSeconds - FadeAfterSeconds).Delay(FadeAfterSeconds).With(Object);
    }

    /// <summary>Lays both pages flat again.</summary>
    public void ShowPage()
    {
        // Killed before the values are set, since a live tween would overwrite them on its next
        // step.
        _turning.ForEach(static tween => tween.Kill());
        _turning.Clear();
        _leftPageParent.Place.AnchoredPosition = _rightPageParent.Place.AnchoredPosition = Vector2.Zero;
        _leftPageParent.Place.LocalScale = _rightPageParent.Place.LocalScale = Vector3.One;
        _leftPageCanvasGroup.Alpha = _rightPageCanvasGroup.Alpha = 1;
    }

    /// <param name="volume">0 for none.</param>
    public void UpdateVolumeImage(int volume)
    {
        // A volume without a sprite hides the image, so the one from the last page doesn't stay.
        _sealVolumeImage.Sprite = _sealVolumesAssets.GetVolumeSprite(volume);
        _sealVolumeImage.Object.Active = _sealVolumeImage.Sprite is not null;
    }
}
