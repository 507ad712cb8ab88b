/*
 * Lays out the mission dialog: a scrolling column of tabs with a fixed foot below it, the list
 * beside them and the buttons underneath. The presenter supplies the list and its claim-all
 * button, then creates tabs one at a time. PlayUpdate covers the whole dialog in white while the
 * presenter swaps tabs.
 */
using SkiaSharp;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Tabs on the left, and the missions of the selected one beside them. The tab for seals is below the others.</summary>
public sealed class MissionListDialogView : DialogView
{
    const string IsUpdate = "IsUpdate";
    const float ListHeight = 660;
    /// <summary>
    /// Tabs with an index below this need no scrolling.
    /// </summary>
    const int TabsInSight = 5;

    static readonly ObjectTemplate _tabPrefab = ObjectTemplate.Of<MissionCategoryTabPresenter>();

    readonly VerticalGroup _tabParent = Ui.Column()
        .Gap(20)
        .Aligned(LayoutAlign.UpperCenter)
        .Padded(new Padding(0, 0, 34, 12))
        .Named("Tabs");
    readonly CustomScrollRect _tabScroll;
    readonly VerticalGroup _footParent = Ui.Column().Named("Foot");
    readonly LayoutElement _list = new LayoutElement().Named("List");
    readonly Image _whiteOut = new()
    {
        Color = SKColors.White,
        Alpha = 0,
        TakesHits = false,
    };
    readonly AnimatorPresenter _animationPresenter;
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly Panel _panel;

    public MissionListDialogView(CustomButton allCompleteButton)
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _tabScroll = Ui.Scroll(_tabParent);
        // One group spans the column and the foot, so selecting the seal tab deselects the others.
        var tabs = Ui.Column(_tabScroll.Grow().FillAcross(), _footParent).With(Group);
        var page = Ui.Row(tabs.Wide(312).High(ListHeight), _list.Room(MissionListItemView.Width, ListHeight)).Gap(56);
        _panel = Ui.Dialog("ミッション", 1696, page.Padded(new Padding(0, 16, 0, 0)), Ui.Buttons(_closeButton, allCompleteButton));
        // White is reached at .3 s and held until .45 s, which is the time for the hidden change.
        // The graph then returns to Idle.
        var update = new Clip(IsUpdate, .8f).Alpha("", (0, 0), (.3f, 1), (.45f, 1), (.8f, 0));
        _animationPresenter = new(
            _whiteOut.Object.Add(new Animator(AnimatorGraph.Of(new("Idle"), new(IsUpdate, update, "Idle"))) { Unscaled = true })
        );
        _whiteOut.Place.Stretch();
        Body(_panel);
        // Added after the body, so that it covers it.
        this.Put(_whiteOut.Named("WhiteOut"));
    }

    public ToggleGroup Group { get; } = new();
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    internal void PutList(SceneObject list) => _list.Put(list);

    public MissionCategoryTabPresenter CreateTab(bool isSeal) =>
        vInstantiate(_tabPrefab, isSeal ? _footParent : _tabParent).Get<MissionCategoryTabPresenter>()!;

    /// <summary>Scrolls to a tab that is far down its column.</summary>
    public void ShowTab(MissionCategoryTabPresenter tab)
    {
        // Tabs in the foot don't scroll.
        if (tab.Object.Parent != _tabParent.Object || tab.Object.SiblingIndex < TabsInSight)
            return;
        // The new tabs have to be laid out before the scroll position can take effect.
        Stage.Arrange(Object);
        // Position 1 is the top and 0 the bottom. Of 9 tabs, the one with index 6 gives 1 - 6/8 =
        // .25. The divisor is at least 5 here, because the index is.
        _tabScroll.NormalizedPosition = new(0, 1 - tab.Object.SiblingIndex / (_tabParent.Object.Children.Count - 1f));
    }

    /// <summary>A pass has no tab for seals. The week's experience is in its place.</summary>
    public WeeklyExpPresenter CreateWeeklyExp()
    {
        var gauge = new WeeklyExpPresenter(Model.BattlePassModel.TRIGGER_KIND.MissionComplete);
        _footParent.Put(Ui.Card().Holding(Ui.Column(gauge.FillAcross())).Wide(296));
        return gauge;
    }

    public void SetTitle(string title) => _panel.Title = title;

    /// <summary>Hides the change behind a white screen.</summary>
    public async Task PlayUpdate(Action change)
    {
        this.PlaySound("star").Forget();
        var update = _animationPresenter.Run(IsUpdate, Gone);
        // The second condition lets the change happen even if no frame shows full white, for
        // example after a long frame.
        await Wait.Until(() => _whiteOut.Alpha >= 1 || update.IsCompleted, Gone);
        change();
        // The task ends after the fade, so a caller can keep input blocked until then.
        await update;
    }
}
