/*
 * Shows the unit's cut-in picture under four covers side by side, with the count of limit breaks
 * below. Initialize draws the state of a unit, and PlayUnlockPanel animates the cover that a new
 * limit break removes. Covers are numbered from 1 but stored from index 0. The unit's level runs
 * one ahead of the limit breaks made, so level 1 means none.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>A picture of the unit, of which each limit break uncovers a part; below it, the special abilities.</summary>
public sealed class LimitBreakView : GrowthMenuView
{
    const int Panels = 4;
    const float PictureHeight = 212;
    const string TooMany = "奥義覚醒の最大数が表示できる数を超えています";

    readonly LimitBreakAreaView[] _limitBreakAreaViews =
    [
        .. Enumerable.Range(1, Panels).Select(static number => new LimitBreakAreaView(number)),
    ];
    readonly Image _cutInImage = new() { TakesHits = false };
    readonly Label _limitBreakNumText = Ui.Text(Type.GreatNumber with { Color = Palette.GoldDeep });
    readonly Label _limitBreakMaxText = Ui.Text(Type.Heading);
    readonly ParticleSystem _maxParticleSystem = Sparkles.Glitter(InnerWidth, PictureHeight);

    public LimitBreakView()
        : base("覚醒する", Sparkles.Burst(Sign.Star, 24, 760, Palette.Gold, Palette.Coral, SKColors.White))
    {
        _cutInImage.Place.Stretch();
        var window = Ui.Window(26, _cutInImage);
        // Each cover takes a quarter of the inner width: index 2 starts at half of it.
        foreach (var (index, area) in _limitBreakAreaViews.Index())
            window.Put(area.Spot(index * InnerWidth / Panels, 0, InnerWidth / Panels, PictureHeight));
        window.Put(_maxParticleSystem.Hidden());
        var made = Ui.Row(_limitBreakNumText, Ui.Text(Type.Heading, "/"), _limitBreakMaxText).Gap(8);
        var count = Ui.Column(Ui.Text(Type.Caption, "覚醒"), made).Gap(0).Grow();
        BuildWithLowFoot([window.High(PictureHeight).FillAcross(), Abilities], count, RequiredItemView, "完全覚醒");
        Flourish("奥義覚醒！", Palette.Gold, at: .6f)
            .Event(0, nameof(PlayLevelupSound))
            .Event(.42f, nameof(PlayGrowthSound), text: "burst");
    }

    public AbilityListPresenter Abilities { get; } = new();
    public MaterialSlotView RequiredItemView { get; } = new();

    /// <param name="limitBreakCount">The most limit breaks that the unit can have.</param>
    public void Initialize(UnitDTO unit, int limitBreakCount)
    {
        // A larger maximum is only logged. The label still shows it, while the covers stand for
        // the first four limit breaks.
        if (limitBreakCount > Panels)
            Log.Error(TooMany);
        // Level 3 gives 2 made, so indexes 0 and 1 are uncovered and 2 and 3 stay locked. Levels 0
        // and 1 both give 0, which locks all four.
        var made = Math.Max(0, unit.GetCurrentLimitBreakLevel() - 1);
        foreach (var (index, area) in _limitBreakAreaViews.Index())
            area.Initialize(isLock: index >= made);
        (_limitBreakNumText.Text, _limitBreakMaxText.Text) = ($"{made}", $"{limitBreakCount}");
        SetImage(_cutInImage, unit.UnitMaster.LimitBreakCutinName).Forget();
    }

    protected override void SetMax(bool isMax)
    {
        base.SetMax(isMax);
        // The glitter emits for as long as it is active, so this switch starts and stops it
        // without a call to Play.
        _maxParticleSystem.Object.Active = isMax;
        // The greyed-out button keeps its place next to the small card.
        _actionButton.Object.Active = true;
    }

    /// <summary>Called by the clip.</summary>
    public void PlayLevelupSound() => PlayGrowthSound("charge");

    /// <param name="limitBreakCount">The number of the limit break, from 1.</param>
    /// <returns>Null for one beyond the last panel.</returns>
    public LimitBreakAreaView? GetLimitBreakAreaView(int limitBreakCount)
    {
        if (limitBreakCount > Panels)
            Log.Error(TooMany);
        // A count of 0 asks for index -1, which also yields null, though without a log entry.
        return _limitBreakAreaViews.ElementAtOrDefault(limitBreakCount - 1);
    }

    public async Task PlayUnlockPanel(int limitBreakCount)
    {
        // Without a panel of that number nothing below runs either, so neither the abilities nor
        // the count are animated.
        if (GetLimitBreakAreaView(limitBreakCount) is not { } area)
            return;
        // The subscription lasts for this one run; if it stayed, a second run of the same cover
        // would call PlayUpdate twice. The signal arrives during the await, shortly before the
        // clip ends.
        using (area.OnPlayUpdateObservable.Subscribe(_ => PlayUpdate()))
            await area.PlayAnimation();
        Abilities.PlayRenewed();
        _ = _limitBreakNumText.Fall();
        // The fourth panel completes the picture and gets a sound of its own.
        if (limitBreakCount == Panels)
            PlayGrowthSound("rainbow");
    }
}
