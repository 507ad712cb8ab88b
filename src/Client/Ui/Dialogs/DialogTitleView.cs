/*
 * Puts a shared title view into a bar at the parent's top edge and passes its events on.
 */
namespace Tarvo.View;

/// <summary>Looks like the header of a screen.</summary>
public sealed class DialogTitleView : BaseView
{
    readonly ShareHeaderSceneTitleView _title = new();

    /// <summary>
    /// The anchors span the parent's width, so a SizeDelta of 0 means full width.
    /// </summary>
    public DialogTitleView()
    {
        (Place.AnchorMin, Place.AnchorMax, Place.Pivot) = (new(0, 1), new(1, 1), new(.5f, 1));
        (Place.SizeDelta, Place.AnchoredPosition) = (new(0, 104), default);
        this.Put(_title);
    }

    public Observable<Unit> BackButtonObservable => _title.BackButtonObservable;
    public Observable<Unit> HelpButtonObservable => _title.HelpButtonObservable;

    public void SetTitle(string title) => _title.SetTitle(title, false, null);
}
