/*
 * Arranges the feature buttons in one of two ways, chosen once in the constructor: LayOutBar for
 * the home screen or LayOutColumn for the menu. Either one returns the group that AddSubButton
 * fills later. The tap guard with its closing button is added after the buttons, and GroupLayer
 * after the guard, so an open group stays in reach while everything behind it is covered. The
 * event button is hidden until ShowEventButton has loaded its image.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The large buttons to the game's features: a column in the menu, a bar along the lower edge on the home screen.</summary>
public sealed class MenuMainButtonsView : BaseView
{
    /// <summary>
    /// The menu's dialog view reserves the same width for this column.
    /// </summary>
    public const float Width = 340;

    const float Gap = 26;
    const float EventHeight = 156;

    readonly bool _isHome;
    readonly Image _eventImage = new();
    readonly CustomButton _currentEventButton;
    /// <summary>
    /// Has no sound of its own, because the group that it closes plays one.
    /// </summary>
    readonly CustomButton _closeSubButton = Ui.Touchable(new Image { Color = Palette.Night.Fade(.4f) }, CustomButton.SE_TYPE.NONE);
    readonly TapGuardView _tapGuardView = new();
    readonly LineGroup _subButtonsRoot;

    public MenuMainButtonsView(bool isHome)
    {
        _isHome = isHome;
        QuestButton = Ui.Primary("クエスト", Sign.Flag, isHome ? 58 : 46);
        _currentEventButton = Ui.Touchable(_eventImage.Sized(Width, EventHeight), CustomButton.SE_TYPE.DECIDE)
            .Marked(EventBadge)
            .Named("CurrentEvent")
            .Hidden();
        // Both layouts place the quest and event buttons, so these must exist by now. The group
        // must in turn be set before the first AddSubButton.
        _subButtonsRoot = isHome ? LayOutBar() : LayOutColumn();
        ChallengeBadge.Place.Pin(0, 0).At(184, 4).Pivot = new(1, 0);
        _currentEventButton.Put(Ui.Layer("Challenge", ChallengeBadge));
        _closeSubButton.Feedback = null;
        _closeSubButton.Place.Stretch();
        // The order decides what receives a tap. If GroupLayer came before the guard, the guard
        // would cover the buttons of an open group.
        this.Put(_tapGuardView.Put(_closeSubButton.Named("CloseSubButtons")), GroupLayer);
    }

    public CustomButton QuestButton { get; }
    public Presenter.BadgePresenter EventBadge { get; } = new();
    public Presenter.BadgePresenter ChallengeBadge { get; } = new();

    /// <summary>In front of the buttons and the guard.</summary>
    public SceneObject GroupLayer { get; } = Ui.Layer("Groups");
    public Observable<Unit> QuestButtonObservable => QuestButton.Clicked;
    public Observable<Unit> CurrentEventButtonObservable => _currentEventButton.Clicked;
    public Observable<Unit> CloseSubButtonObservable => _closeSubButton.Clicked;

    HorizontalGroup LayOutBar()
    {
        Place.Stretch();
        // The bar is anchored to both ends of the lower edge, so its width is that of its parent
        // less 64. Shifted by 32 from the lower left, it keeps 32 free on each side; a parent 1920
        // wide gives a bar of 1856.
        var bar = Ui.Row().Gap(24);
        (bar.ExpandWidth, bar.ExpandHeight) = (true, true);
        (bar.Place.AnchorMin, bar.Place.AnchorMax, bar.Place.Pivot) = (new(0, 0), new(1, 0), new(0, 0));
        (bar.Place.SizeDelta, bar.Place.AnchoredPosition) = (new(-64, 100), new(32, 32));
        // The event button ends at 1124 + 340 = 1464, which leaves 24 before the quest button at
        // 1488, the same gap as in the bar.
        this.Put(
            bar,
            QuestButton.OnScreen(1488, 760, 400, 156, LayoutAlign.LowerRight),
            _currentEventButton.OnScreen(1124, 760, Width, EventHeight, LayoutAlign.LowerRight)
        );
        return bar;
    }

    VerticalGroup LayOutColumn()
    {
        // Sub buttons are added later and so come below these two.
        var column = Ui.Column(QuestButton.Sized(Width, 104), _currentEventButton).Gap(Gap).Aligned(LayoutAlign.UpperCenter);
        column.Place.Stretch();
        this.Put(column);
        return column;
    }

    public void Initialize(bool isEnable) => QuestButton.Interactable = isEnable;

    public async Task ShowEventButton(string assetName, bool isEnable)
    {
        _currentEventButton.Interactable = isEnable;
        // The button is activated only after this wait, so it does not appear with an empty image.
        // If loading throws, its visibility stays as it was.
        await SetImage(_eventImage, assetName);
        _currentEventButton.Object.Active = true;
    }

    public void ChangeCurrentEventButtonSE(AudioClip audioClip) => _currentEventButton.SetNextSe(audioClip);

    /// <summary>In the bar, the buttons share the whole width.</summary>
    public void AddSubButton(Component button) => _subButtonsRoot.Put(button.Sized(_isHome ? 280 : Width, 84));

    /// <summary>While a group is open, a tap beside it only closes it.</summary>
    public void SetActiveTapGuard(bool isActive)
    {
        _tapGuardView.SetActiveTapGuard(isActive);
        // The guard is positioned only when it goes up.
        if (isActive)
            _tapGuardView.SetTapGuardScreenCenter();
    }
}
