/*
 * Builds a dialog with the filter and the list of seals on the left, and the chosen seal with its
 * buttons on the right. It holds no selection itself: whoever owns the dialog listens to the
 * button observables and to the list, then calls SetSealName and SetSealActive. A derived class
 * can reuse the whole layout under another title.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The player's seals, and the one that is selected for a slot.</summary>
public class HomeSealSelectView : DialogView
{
    const float IconSize = 200;

    readonly CustomButton _cancelButton = Ui.Quiet("やめる");
    readonly CustomButton _decideButton = Ui.Primary("貼る");
    readonly CustomButton _removeButton = Ui.Quiet("外す");
    readonly Label _sealNameText = Ui.Text(Type.Heading with { Wrap = true });
    readonly SceneObject _iconParent = new("Seal");
    readonly Sticker _emptyPlace = DeckView.EmptyPlace();

    public HomeSealSelectView()
        : this("ホームに貼るシール") { }

    protected HomeSealSelectView(string title)
    {
        _iconParent.Place.Pin(.5f, 1).At(0, -56).Sized(IconSize, IconSize);
        _iconParent.Put(SealIcon.Sized(IconSize, IconSize));
        // Same spot and size as the icon, so the picture doesn't jump when SetSealActive swaps the
        // two.
        _emptyPlace.Place.Pin(.5f, 1).At(0, -56).Sized(IconSize, IconSize);
        _sealNameText.Place.Pin(.5f, 1).At(0, -280).Sized(340, 110);
        _removeButton.Place.Pin(.5f, 1).At(0, -410).Sized(300, 76);
        var side = new SceneObject("Chosen").Put(_emptyPlace, _iconParent, _sealNameText, _removeButton);
        // The heights and the gap add up to the column's size below: 104 + 22 + 84 = 210.
        var buttons = Ui.Column(_decideButton.Sized(340, 104), _cancelButton.Sized(340, 84)).Gap(22);
        (buttons.ControlWidth, buttons.ControlHeight) = (false, false);
        buttons.Place.Pin(.5f, 0).At(0, 48).Sized(340, 210);
        side.Put(buttons);
        // Ties the column to the right edge over the full height of the panel. It is 420 wide and
        // 24 from the edge, so in a panel of 1480 it covers 1036 to 1456, clear of the list, which
        // ends at 72 + 890 = 962.
        side.Place.AnchorMin = new(1, 0);
        side.Place.AnchorMax = new(1, 1);
        side.Place.Pivot = new(1, .5f);
        (side.Place.SizeDelta, side.Place.AnchoredPosition) = (new(420, 0), new(-24, 0));
        Body(Ui.Panel(title, FilterSort.Spot(72, 60, 890, FilterSortView.Height), List.Spot(72, 152, 890, 760), side).Sized(1480, 960));
    }

    public SealIconPresenter SealIcon { get; } = new();
    public FilterSortPresenter FilterSort { get; } = new();
    public SealListPresenter List { get; } = new();

    public Observable<Unit> CancelButtonAsObservable => _cancelButton.Clicked;
    public Observable<Unit> DecideButtonAsObservable => _decideButton.Clicked;
    public Observable<Unit> RemoveButtonAsObservable => _removeButton.Clicked;

    public void SetSealName(string text) => _sealNameText.Text = text;

    /// <summary>False shows an empty place.</summary>
    public void SetSealActive(bool isActive)
    {
        (_iconParent.Active, _emptyPlace.Object.Active) = (isActive, !isActive);
        // With an empty place there is nothing to take off, so the button can't be pressed.
        _removeButton.Interactable = isActive;
    }
}
