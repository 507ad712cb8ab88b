/*
 * Stacks two images on a cushion: Before for the emblem held so far and After for the new one. The
 * RankUp clip addresses them by object name, so the names in the clip and in Named must match.
 * Before appears once Initialize has loaded its picture, while After stays hidden until the clip
 * shows it; SetAfterIcon only loads it.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The emblem on a cushion. A new one drops onto it.</summary>
public sealed class EmblemButtonView : BaseView
{
    public const float Size = 190;
    public const string RankUp = "RankUp";

    readonly Image _beforeIcon = new() { TakesHits = false };
    readonly Image _afterIcon = new() { TakesHits = false };
    readonly CustomButton _button;

    public EmblemButtonView()
    {
        var cushion = new Sticker("emblem cushion", static (c, r) =>
        {
            c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Down(r, Palette.Dusk, Palette.Night), 6);
            c.DrawPath(Shape.Circle(r.MidX, r.MidY, r.Width / 2 - 12), Ink.Stitch(Palette.Gold, 3));
            c.DrawPath(Shape.Star(r.MidX, r.MidY - 8, 36), Ink.Fill(Palette.Haze.Fade(.4f)));
        });
        _button = Ui.Touchable(cushion, CustomButton.SE_TYPE.DECIDE);
        // After shrinks from 2.2 to .9 and lands at .3 seconds, when Before disappears and the
        // sound plays. It then bounces to 1.1 and settles at 1 by .6.
        var change = new Clip(RankUp, .8f)
            .Active("Before", (.3f, false))
            .Active("After", (0, true))
            .Scale("After", (0, 2.2f), (.3f, .9f), (.45f, 1.1f), (.6f, 1))
            .Alpha("After", (0, 0), (.2f, 1))
            .Event(.3f, nameof(PlayRankUpSE));
        Animator = new(Object.Add(new Animator(AnimatorGraph.Of(new("Idle"), new(RankUp, change, "Idle")))));
        this.Put(
            cushion.Sized(Size, Size),
            _beforeIcon.Sized(160, 160).Named("Before").Hidden(),
            _afterIcon.Sized(160, 160).Named("After").Hidden(),
            Ui.Text(Type.Tag, "エンブレム").Spot(20, Size - 20, Size - 40, 36)
        );
    }

    public AnimatorPresenter Animator { get; }
    public Observable<Unit> OnClickObservable => _button.Clicked;

    /// <param name="assetName">Null while the player has no emblem.</param>
    public async Task Initialize(string? assetName)
    {
        if (string.IsNullOrEmpty(assetName))
            return;
        await SetImage(_beforeIcon, assetName);
        // The view may have gone while the picture was loading.
        if (!IsGone)
            _beforeIcon.Object.Active = true;
    }

    public Task SetAfterIcon(string? assetName) => string.IsNullOrEmpty(assetName) ? Task.CompletedTask : SetImage(_afterIcon, assetName);

    /// <summary>
    /// Called by name from the clip's event.
    /// </summary>
    public void PlayRankUpSE() => this.PlaySound("seal").Forget();
}
