using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The large ways into the game: a column in the menu; on the home screen a bar along the lower edge, with the quests above its end.</summary>
public sealed class MenuMainButtonsView : BaseView
{
    public const float Width = 340;

    /// <summary>What the bar leaves free at its right end, for a button of the home screen's own.</summary>
    public const float BarEnd = 290;

    const float Gap = 16;
    const float EventHeight = 156;

    readonly bool _isHome;
    readonly Image _eventImage = new();
    readonly CustomButton _currentEventButton;
    readonly CustomButton _closeSubButton = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.NONE);
    readonly LineGroup _subButtonsRoot;

    public MenuMainButtonsView(bool isHome)
    {
        _isHome = isHome;
        QuestButton = Ui.Primary("クエスト", Sign.Flag, isHome ? 58 : 46);
        _currentEventButton = Ui.Touchable(_eventImage.Sized(Width, EventHeight), CustomButton.SE_TYPE.DECIDE)
            .Marked(EventBadge)
            .Named("CurrentEvent")
            .Hidden();
        _subButtonsRoot = isHome ? LayOutBar() : LayOutColumn();
        // Larger than any screen, wherever the block hangs.
        (_closeSubButton.Place.Size, _closeSubButton.Feedback) = (new(8000), null);
        this.Put(_closeSubButton.Named("CloseSubButtons").Hidden());
    }

    public CustomButton QuestButton { get; }
    public Presenter.BadgePresenter EventBadge { get; } = new();
    public Observable<Unit> CurrentEventButtonObservable => _currentEventButton.Clicked;
    public Observable<Unit> CloseSubButtonObservable => _closeSubButton.Clicked;

    HorizontalGroup LayOutBar()
    {
        Place.Stretch();
        var bar = Ui.Row().Gap(24);
        (bar.ExpandWidth, bar.ExpandHeight) = (true, true);
        (bar.Place.AnchorMin, bar.Place.AnchorMax, bar.Place.Pivot) = (new(0, 0), new(1, 0), new(0, 0));
        (bar.Place.SizeDelta, bar.Place.AnchoredPosition) = (new(-64 - 24 - BarEnd, 100), new(32, 32));
        this.Put(
            bar,
            QuestButton.OnScreen(1488, 760, 400, 156, LayoutAlign.LowerRight),
            _currentEventButton.OnScreen(1518, 588, Width, EventHeight, LayoutAlign.LowerRight)
        );
        return bar;
    }

    VerticalGroup LayOutColumn()
    {
        var column = Ui.Column(QuestButton.Sized(Width, 104), _currentEventButton).Gap(Gap).Aligned(LayoutAlign.UpperCenter);
        column.Place.Stretch();
        this.Put(column);
        return column;
    }

    public void Initialize(bool isEnable) => QuestButton.Interactable = isEnable;

    public async Task ShowEventButton(string assetName, bool isEnable)
    {
        _currentEventButton.Interactable = isEnable;
        await SetImage(_eventImage, assetName);
        _currentEventButton.Object.Active = true;
    }

    public void ChangeCurrentEventButtonSE(AudioClip audioClip) => _currentEventButton.SetNextSe(audioClip);

    public CustomButton CreateSubButton(string label, string sign, bool isGold)
    {
        var button = (isGold ? Ui.Gold(label, sign) : Ui.Secondary(label, sign)).Sized(_isHome ? BarEnd : Width, 84);
        _subButtonsRoot.Put(button);
        return button;
    }

    /// <summary>The child buttons of a sub-button; they lie over everything else of the block.</summary>
    public MenuSubButtonGroup CreateGroup(CustomButton parent)
    {
        var group = new MenuSubButtonGroup(parent, opensUpward: _isHome);
        this.Put(group);
        return group;
    }

    public void SetCloseSubButtonActive(bool isActive) => _closeSubButton.Object.Active = isActive;
}
