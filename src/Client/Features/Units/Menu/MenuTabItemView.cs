/*
 * Pairs a tab toggle with a lock cover and keeps them in step: SetLockIcon shows the cover exactly
 * when it makes the toggle non-interactable.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The tab of an enhancement menu. A locked one is under a cover that takes its taps.</summary>
public sealed class MenuTabItemView : BaseView
{
    readonly Sticker _grayCoverObj = new(
        "locked-tab",
        static (c, r) => c.DrawPath(Shape.Round(r, 24), Ink.Fill(Palette.Night.Fade(.12f))),
        0
    );

    public MenuTabItemView(string tabName)
    {
        Toggle = Ui.Tab(tabName).With(this);
        _grayCoverObj.Place.Stretch();
        // The cover starts hidden, so a tab is unlocked until SetLockIcon(true).
        this.Put(_grayCoverObj.Put(Ui.Glyph(Sign.Lock, 30).Placed(static p => p.Pin(1, 1).At(4, 12))).Hidden());
    }

    public CustomToggle Toggle { get; }
    public Observable<bool> ToggleChangedObservable => Toggle.Changed;

    public void SetLockIcon(bool isLock) => (_grayCoverObj.Object.Active, Toggle.Interactable) = (isLock, !isLock);

    /// <summary>
    /// Reads the state from the cover itself, so there is no second flag to keep in line.
    /// </summary>
    public bool IsLocked() => _grayCoverObj.Object.ActiveSelf;
}
