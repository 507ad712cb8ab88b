/*
 * Slides a plate of chapter buttons in and out from the right edge, over a dimming layer that also
 * catches taps beside it. Taps on either tab or on that layer don't move the plate themselves:
 * they leave through one observable, and its subscriber calls SlideOpen with the state it wants,
 * using IsShowList to know the present one. The buttons in the scrolled column come from the
 * caller, through CreateButton.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.EventMap;

/// <summary>A panel with an event's chapters beyond the right edge of the screen, where only its tab is visible.</summary>
public sealed class EventMapTransitionView : BaseView
{
    const float PlateWidth = 720;
    const float SlideTime = .35f;

    /// <summary>Far enough to hide the panel's shadow too.</summary>
    const float ClosedX = PlateWidth + 24;
    /// <summary>
    /// Both offsets count from the right edge, where the plate is pinned, so it travels from 720 +
    /// 24 = 744 to -24.
    /// </summary>
    const float OpenX = -24;

    readonly Image _tapGuard = new() { Color = Palette.Night.Fade(.5f) };
    readonly CustomButton _closeButton;
    readonly CustomButton _slideButton = Ui.Secondary("章", Sign.Back, 32);
    readonly CustomButton _slideBackButton = Ui.IconButton(Sign.Next, Act.Secondary, 88);
    readonly VerticalGroup _buttonParent = Ui.Column().Padded(20, 24);
    readonly CustomScrollRect _scrollRect;
    readonly SceneObject _plateObj;

    public EventMapTransitionView()
    {
        Place.Stretch();
        _closeButton = Ui.Touchable(_tapGuard.Placed(static p => p.Stretch()));
        _closeButton.Feedback = null;
        // SlideOpen plays the sound that fits the direction, so a button sound here would be heard
        // on top of it.
        _closeButton.SEMute = _slideButton.SEMute = _slideBackButton.SEMute = true;
        _scrollRect = Ui.ScrollColumn(620, _buttonParent);
        // Negative offsets place both tabs left of the plate. They are its children and travel
        // with it, which keeps one within reach while the plate is away.
        _slideButton.Place.Pin(0, .5f).At(-196, 0).Sized(140, 88);
        _slideBackButton.Place.Pin(0, .5f).At(-104, 0);
        var plate = Ui.Panel("章を選ぶ").Holding(_scrollRect).Wide(PlateWidth);
        _plateObj = Ui.Column(plate).Put(_slideButton.Named("ChapterTab").Floating(), _slideBackButton.Floating().Hidden()).Object;
        _plateObj.Place.Pin(1, .5f).At(ClosedX, -20).Sized(PlateWidth, 800);
        this.Put(_tapGuard.Hidden(), _plateObj);
    }

    public bool IsShowList { get; private set; }

    /// <summary>Sent on a tap on the tab, or anywhere outside the open panel.</summary>
    public Observable<Unit> SlideButtonObservable => Observable.Merge(_slideButton.Clicked, _slideBackButton.Clicked, _closeButton.Clicked);

    public T CreateButton<T>()
        where T : Component, new() => vInstantiate(ObjectTemplate.Of<T>(), _buttonParent).Get<T>()!;

    public async Task SlideOpen(bool isOpen, bool isSeMute = false)
    {
        // State and tabs change before the slide starts, so a tap during the slide already reads
        // the new IsShowList.
        _tapGuard.Object.Active = IsShowList = isOpen;
        (_slideButton.Object.Active, _slideBackButton.Object.Active) = (!isOpen, isOpen);
        if (!isSeMute)
            this.PlaySound(isOpen ? "decide" : "cancel").Forget();
        if (isOpen)
            _scrollRect.NormalizedPosition = new(0, 1);
        var place = _plateObj.Place;
        // The slide starts from wherever the plate is now and changes only X, leaving the height
        // set in the constructor.
        await Tweens
            .To(
                () => place.AnchoredPosition.X,
                x => place.AnchoredPosition = place.AnchoredPosition with { X = x },
                isOpen ? OpenX : ClosedX,
                SlideTime
            )
            .Ease(Ease.OutCubic)
            .With(this)
            .ToTask(Gone);
    }
}
