/*
 * Composes a login bonus picture in code: backdrop, host, board with day cards, and speech. The
 * root carries the intro clip and the components that LoginBonusUIView and LoginBonusUIPresenter
 * look up later. Texts and rewards are left open here; the view finds the text and card components
 * in the finished picture and fills them.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Builds a login bonus's template: a unit in front of a landscape, and a board with a card for each day.</summary>
static class LoginBonusBoard
{
    const float RowWidth = 1140,
        CellHeight = 264,
        Gap = 28;

    public static SceneObject Make(ArtSubject host, string title, int days)
    {
        // The names Board, Host and Speech are what the clip's tracks refer to, so a renamed
        // object needs the same change in the clip.
        var panel = Ui.Panel(title, Days(days), Period()).Named("Board").With(new CanvasGroup());
        panel.OnScreen(620, 170, 1252, 770, LayoutAlign.MiddleRight);
        var figure = Ui.Figure(host.Figure with { Armed = false }, 560).Named("Host");
        figure.Place.AnchorMin = figure.Place.AnchorMax = new(0, 0);
        // The resting place equals the last position in the clip. Change both together, or the
        // host ends somewhere else than it is laid out.
        figure.Place.At(316, 256);
        // The host slides in until .35. The board stays hidden until .2, grows a little beyond its
        // size by .4 and settles at .5; the speech follows from .5 to .7. The event at .2 reaches
        // AnimationActionView, where LoginBonusUIView attaches the opening sound.
        var clip = new Clip("Intro", 1)
            .Alpha("Board", (0, 0), (.2f, 0), (.4f, 1))
            .Scale("Board", (0, .8f), (.2f, .8f), (.4f, 1.04f), (.5f, 1))
            .Position("Host", new(0, new(-260, 256)), new(.35f, new(316, 256), Ease.OutQuad))
            .Alpha("Speech", (0, 0), (.5f, 0), (.7f, 1))
            .Event(.2f, nameof(AnimationActionView.PlayEvent));
        return Ui.Layer("LoginBonus", Ui.Backdrop(host.Land, host.Seed, focus: .288f), figure, panel, Speech())
            .With(
                new ClipPlayer(clip) { PlaysOnEnable = true },
                new AnimationActionView(),
                new LoginBonusPresenter(),
                new AudioSource { Group = AudioMixer.Main.Se }
            );
    }

    /// <summary>
    /// Returns the object itself, so that components can be added in the middle of an expression.
    /// </summary>
    static SceneObject With(this SceneObject thing, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts)
            thing.Add(part);
        return thing;
    }

    /// <summary>Uses two rows for more than four days. If a place would stay empty, the last day is twice as wide.</summary>
    static SceneObject Days(int days)
    {
        // Rounds up, so the first row is never shorter than the second: 7 days give 4 and 3, 4
        // days stay in one row.
        var above = days > 4 ? (days + 1) / 2 : days;
        // Shares what the gaps leave: 4 cards get (1140 - 3 * 28) / 4 = 264 each.
        var cell = (RowWidth - Gap * (above - 1)) / above;
        var rows = new List<SceneObject>();
        for (var first = 1; first <= days; first += above)
        {
            var row = Ui.Row();
            row.Spacing = Gap;
            for (var day = first; day < first + above && day <= days; day++)
            {
                // With 7 days, the last card is 264 * 2 + 28 = 556 wide, so the second row is as
                // long as the first. Three days fill a single row and need no wide card.
                var isWide = day == days && days % 2 == 1 && days > 4;
                row.Put(new RewardItemView(day).Sized(isWide ? cell * 2 + Gap : cell, CellHeight));
            }
            rows.Add(row.Fit());
        }
        var column = Ui.Column([.. rows]).Named("Days");
        column.Spacing = Gap;
        // The margin of 80 leaves room for the period text, which is 40 high and sits 40 above the
        // lower edge.
        column.Place.Stretch(48, 80, 48, 88);
        return column;
    }

    static SceneObject Period()
    {
        var text = Ui.Text(Type.Note);
        text.Place.Stretch();
        // Marks the label with its kind, by which LoginBonusUIView.SetText chooses the text.
        text.With(new LoginTextView(LoginTextView.KIND.TimeLimit, text));
        var frame = new SceneObject("Period").Put(text);
        frame.Place.Pin(.5f, 0).At(0, 40).Sized(1100, 40);
        return frame;
    }

    /// <summary>The unit's speech, below its feet.</summary>
    static SceneObject Speech()
    {
        var name = Ui.Text(Type.Heading with { Color = Palette.CoralDeep }, align: TextAlign.MiddleLeft);
        name.Place.Stretch();
        name.With(new LoginTextView(LoginTextView.KIND.Name, name));
        var nameFrame = new SceneObject("Name").Put(name);
        nameFrame.Place.Pin(0, 1).At(36, -22).Sized(420, 40);
        var comment = Ui.Text(Type.Body, align: TextAlign.MiddleLeft);
        comment.Place.Stretch();
        comment.With(new LoginTextView(LoginTextView.KIND.Comment, comment));
        var commentFrame = new SceneObject("Comment").Put(comment);
        commentFrame.Place.Stretch(36, 20, 36, 66);
        var card = new Card().Named("Speech").With(new CanvasGroup()).Put(nameFrame, commentFrame);
        return card.OnScreen(48, 850, 540, 176, LayoutAlign.LowerLeft);
    }
}
