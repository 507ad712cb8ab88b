/*
 * Lays out the panel of controls and dims the places that the home screen's buttons will take. It
 * keeps no setting itself: clicks and the switch leave as observables, and the presenter changes
 * the model and hands the random state back through SetIsRandomSeal.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>The controls for arranging the seals, at the top, where there are no slots.</summary>
public sealed class SealSettingView : BaseView
{
    readonly CustomButton _decideButton = Ui.Primary("決定", Sign.Check);
    readonly CustomButton _bgSettingButton = Ui.Secondary("背景", Sign.Picture);
    readonly CustomButton _sealResetButton = Ui.Quiet("すべてはがす", Sign.Close);
    readonly CustomButton _positionResetButton = Ui.Quiet("位置を戻す", Sign.Again);
    readonly CustomToggle _randomToggle = Ui.Switch();

    public SealSettingView()
    {
        Place.Stretch();
        // Spans the top edge with 32 units free at each side, since the width is the parent's less
        // 64, and hangs 12 below the top.
        var panel = Ui.Panel();
        (panel.Place.AnchorMin, panel.Place.AnchorMax, panel.Place.Pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (panel.Place.SizeDelta, panel.Place.AnchoredPosition) = (new(-64, 120), new(0, -12));
        _bgSettingButton.Marked(new BadgePresenter(BadgePresenter.BadgeType.HomeSeal_Background));
        var random = Ui.Row(Ui.Text(Type.Heading, "おまかせ").Sized(140, 60), _randomToggle);
        random.Place.Size = new(280, 84);
        // The widths add up to 1560, and four gaps of 28 make 1672. A wider button or another one
        // needs that much more room in the panel.
        var row = Ui.Row(
            random,
            _sealResetButton.Sized(330, 84),
            _positionResetButton.Sized(330, 84),
            _bgSettingButton.Sized(290, 84),
            _decideButton.Sized(330, 84)
        );
        row.Spacing = 28;
        row.Place.Stretch(36, 12, 36, 12);
        var bar = Covered();
        (bar.Place.AnchorMin, bar.Place.AnchorMax, bar.Place.Pivot) = (new(0, 0), new(1, 0), new(.5f, 0));
        (bar.Place.SizeDelta, bar.Place.AnchoredPosition) = (new(-64, 100), new(0, 32));
        // The panel comes last, so that it is drawn in front of the dimmed places.
        this.Put(
            bar,
            Covered().At(HomePlaces.LeftRail),
            Covered().At(HomePlaces.RightRail with { Y = 192, Height = 476 }),
            Covered().At(HomePlaces.Banners),
            Covered().At(HomePlaces.Ways),
            panel.Put(row)
        );
    }

    /// <summary>Marks where the home screen's buttons will cover the seals again.</summary>
    static Sticker Covered()
    {
        var place = new Sticker("home-covered", static (c, r) => c.DrawPath(Shape.Round(r, 32), Ink.Fill(Palette.Night.Fade(.2f))))
        {
            // Lets presses through to the seals beneath, which could not be dragged out of a
            // covered place otherwise.
            TakesHits = false,
        };
        var label = Ui.Text(Type.OnPicture with { Size = 20 }, "ボタン");
        label.Place.Stretch();
        return place.Put(label);
    }

    public Observable<Unit> DecideObservable => _decideButton.Clicked;
    public Observable<Unit> BGSettingObservable => _bgSettingButton.Clicked;
    public Observable<Unit> SealResetObservable => _sealResetButton.Clicked;
    public Observable<Unit> PositionResetObservable => _positionResetButton.Clicked;
    public Observable<bool> RandomObservable => _randomToggle.Changed;

    /// <summary>The player can't remove seals that the game chooses.</summary>
    public void SetIsRandomSeal(bool isRandom)
    {
        _sealResetButton.Interactable = !isRandom;
        // Sets the switch silently, because the presenter also calls this in answer to
        // RandomObservable, and a notice would send the same change round again.
        _randomToggle.SetWithoutNotify(isRandom);
    }
}
