/*
 * Lays the chapter cards out in a row that scrolls sideways, with two jump buttons below and a
 * hidden line that announces new chapters. The presenter creates cards through CreateChapterItem,
 * then calls FocusScroll to centre one and Blink to show the line for a while. The jump buttons
 * follow the layout: they are shown while the row has more than fits.
 */
using Tarvo.Art;
using Tarvo.Presenter.MainQuestList;
using Tarvo.Shared;

namespace Tarvo.View.MainQuestList;

/// <summary>The chapters side by side, with buttons that jump to the first and the last.</summary>
public sealed class ListUiView : BaseView
{
    const float Gap = 88;
    const string Blinking = "Blinking";

    readonly HorizontalGroup _chapterItemParent = Ui.Row().Fit();
    readonly CustomScrollRect _scroll;
    readonly CustomButton _leftJumpButton = Ui.Secondary("最初へ", Sign.Back, 30);
    readonly CustomButton _rightJumpButton = Ui.Secondary("最後へ", Sign.Next, 30);
    readonly Sticker _arrowLine = Ui.Letters("新しい章が開きました！", 56, 3, Palette.CoralDeep);
    /// <summary>
    /// One loop dips to .45 at .3 s and is back at 1 by .6 s, so a blink of 1.2 s shows two dips.
    /// </summary>
    readonly ClipPlayer _blinking = new(new Clip(Blinking, .6f, loops: true).Alpha("", (0, 1), (.3f, .45f), (.6f, 1)));

    public ListUiView()
    {
        Place.Stretch();
        (_chapterItemParent.Spacing, _chapterItemParent.Align) = (Gap, LayoutAlign.MiddleLeft);
        _chapterItemParent.Padding = new Padding(64, 64, 0, 0);
        _scroll = Ui.ScrollOver(_chapterItemParent, horizontal: true);
        _scroll.Place.Stretch(0, 128, 0, 152);
        _leftJumpButton.Place.Pin(0, 0).At(64, 32).Sized(280, 84);
        _rightJumpButton.Place.Pin(1, 0).At(-64, 32).Sized(280, 84);
        _arrowLine.With(_blinking).Place.Pin(.5f, 0).At(0, 46);
        this.Put(_scroll, _leftJumpButton.Named("First"), _rightJumpButton.Named("Last"), _arrowLine.Named("Opened").Hidden());
        // Either size can change whether the row overflows, so both are watched.
        _chapterItemParent.Place.Resized += ShowArrows;
        _scroll.Viewport!.Place.Resized += ShowArrows;
    }

    public Observable<Unit> LeftJmpButtonObservable => _leftJumpButton.Clicked;
    public Observable<Unit> RightJmpButtonObservable => _rightJumpButton.Clicked;

    /// <summary>If all chapters are visible, hides the buttons.</summary>
    void ShowArrows() => _leftJumpButton.Object.Active = _rightJumpButton.Object.Active = _scroll.HasMore;

    public ChapterPanelPresenter CreateChapterItem()
    {
        var panel = ObjectTemplate.Of<ChapterPanelPresenter>().Copy<ChapterPanelPresenter>(_chapterItemParent.Object);
        // The new card is already a child, so Count - 1 is its index. The first card gets 0, the
        // sixth .2, and from the ninth on the value stays at .32.
        panel.PressOn(Math.Min(8, _chapterItemParent.Object.Children.Count - 1) * .04f);
        return panel;
    }

    /// <summary>Scrolls a chapter to the middle, as far as the list allows.</summary>
    public void FocusScroll(SceneObject target)
    {
        // Movement left over from a swipe would carry the list away from the target.
        _scroll.StopMovement();
        // The sizes below are read at once, so the layout has to be up to date, even for cards
        // that were just added.
        Stage.Arrange(_scroll.Object);
        var (view, content) = (_scroll.Viewport!.Place.Size.X, _chapterItemParent.Place.Size.X);
        var middle = target.Place.LocalPosition.X + target.Place.Box.Center.X - _chapterItemParent.Place.Box.Min.X;
        // With a view of 1000, a content of 3000 and a middle of 1500, this gives (1500 - 500) /
        // 2000 = .5. A middle of 300 gives -.1, which is clamped to the start. Content that fits
        // gives 0, which also avoids dividing by zero.
        _scroll.NormalizedPosition = new(content > view ? Math.Clamp((middle - view / 2) / (content - view), 0, 1) : 0, 1);
    }

    /// <summary>Announces that a chapter has been unlocked.</summary>
    public async Task Blink(float seconds)
    {
        _arrowLine.Object.Active = true;
        _blinking.Play(Blinking);
        try
        {
            await Wait.Delay(seconds * 1000, token: Gone);
        }
        finally
        {
            // This also runs when the wait is cancelled because the view is gone, and then the
            // line must not be touched.
            if (!IsGone)
                _arrowLine.Object.Active = false;
        }
    }
}
