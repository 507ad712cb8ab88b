/*
 * Shows a chapter's stars on a gauge with three boxes along it, and the whole card is one button.
 * Initialize splits the maximum into equal steps and a remainder, then sets boxes, gauge and
 * number. After a claim the presenter calls SetContentsData alone, which works out each box's
 * status again and animates the one that has just opened. CanOpened tells the presenter what a tap
 * should do.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The stars that a chapter has earned, and the boxes along the way.</summary>
public sealed class ScentBoxView : BaseView
{
    const float GaugeLeft = 150;
    const float GaugeWidth = 540;

    readonly ScentBoxContentView[] _contentViews = [new(), new(), new()];
    readonly Gauge _slider = Ui.Gauge(0, Palette.Gold);
    readonly Label _currentText = Ui.Text(Type.Heading);
    readonly CustomButton _button;
    /// <summary>
    /// Kept from Initialize, because later calls of SetContentsData need it for the thresholds.
    /// </summary>
    int _maxStarCount;

    public ScentBoxView()
    {
        var card = Ui.Card(
            Ui.Stars(1, 1, 64).Spot(34, 22, 72, 64),
            _currentText.Spot(20, 90, 100, 36),
            _slider.Spot(GaugeLeft, 78, GaugeWidth, 18)
        );
        foreach (var (index, box) in _contentViews.Index())
            card.Put(box.Spot(GaugeLeft + GaugeWidth * (index + 1) / _contentViews.Length - 38, 6, 76, 76));
        card.Place.Stretch();
        _button = Ui.Touchable(card);
        this.Put(card).Named("StarBox").Hidden();
    }

    public Observable<Unit> OnClickObservable => _button.Clicked;

    /// <summary>Stars from one box to the next.</summary>
    public int BaseStarCount { get; private set; }

    /// <summary>The additional stars that the last box needs.</summary>
    public int RemainderStarCount { get; private set; }

    /// <summary>Whether a box is ready.</summary>
    public bool CanOpened { get; private set; }

    public void SetActive(bool active) => Object.Active = active;

    /// <param name="currentOpenIndex">The index of the last opened box; -1 for none.</param>
    public void Initialize(int maxStarCount, int currentStarCount, int currentOpenIndex)
    {
        (BaseStarCount, RemainderStarCount) = (maxStarCount / _contentViews.Length, maxStarCount % _contentViews.Length);
        _maxStarCount = maxStarCount;
        // Without the animation no box waits, so the boxes are already set when this call returns.
        SetContentsData(currentStarCount, currentOpenIndex, false).Forget();
        SetSliderValue(currentStarCount);
        _currentText.Text = $"{currentStarCount}";
    }

    public async Task SetContentsData(int currentStarCount, int currentOpenIndex, bool playOpenAnimation)
    {
        // Cleared, then set again by any ready box. The loop runs through before the first wait,
        // so the new value holds even while a box is still opening.
        CanOpened = false;
        var running = new List<Task>();
        foreach (var (index, box) in _contentViews.Index())
        {
            var threshold = QuestGroupAchievementMaster.StarsFor(index + 1, _contentViews.Length, _maxStarCount);
            var status =
                index <= currentOpenIndex ? ScentBoxEnum.BoxStatus.Open
                : currentStarCount >= threshold ? ScentBoxEnum.BoxStatus.UnLock
                : ScentBoxEnum.BoxStatus.Lock;
            CanOpened |= status == ScentBoxEnum.BoxStatus.UnLock;
            // Only a box that was ready and is now open plays the clip. The old status must be
            // read before SetBoxData replaces it.
            var opens = playOpenAnimation && status == ScentBoxEnum.BoxStatus.Open && box.CurrentBoxStatus == ScentBoxEnum.BoxStatus.UnLock;
            running.Add(box.SetBoxData(threshold, status, opens));
        }
        await Task.WhenAll(running);
    }

    /// <summary>The last box may need more stars, but its section is as long as the others.</summary>
    public void SetSliderValue(int currentStarCount) =>
        _slider.Value =
            SliderValue(currentStarCount, BaseStarCount, RemainderStarCount, _contentViews.Length)
            / Math.Max(1, _maxStarCount - RemainderStarCount);

    /// <summary>
    /// Squeezes the last section, which may need more stars, into the length of the others. With 20
    /// stars in all, step is 6, remainder 2 and before 12: 16 stars give 12 + 4 * 6 / 8 = 15, and
    /// 20 give 18, the full gauge. Up to before, stars count one to one; the test for a zero sum
    /// prevents a division by zero.
    /// </summary>
    public static float SliderValue(int stars, int step, int remainder, int boxes)
    {
        var before = step * (boxes - 1);
        return stars <= before || step + remainder == 0 ? stars : before + (float)(stars - before) * step / (step + remainder);
    }
}
