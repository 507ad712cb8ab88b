/*
 * Lays out one row of reward icons side by side. It starts with the width of one icon;
 * CreateChildItems widens it to the number asked for and creates the icons.
 */
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

public sealed class RewardListItemView : BaseScrollItemView
{
    const float Gap = 8;

    static readonly ObjectTemplate _rewardIconPrefab = ObjectTemplate.Of<RewardListIconPresenter>();

    readonly HorizontalGroup _itemsParent = Ui.Row();

    public RewardListItemView()
    {
        _itemsParent.Spacing = Gap;
        _itemsParent.Place.Stretch();
        this.Put(_itemsParent).Sized(WidthOf(1), RewardListIconPresenter.Height);
    }

    /// <summary>
    /// Gaps lie only between icons, so three take 3 * (184 + 8) - 8 = 568. The count must be at
    /// least 1, as 0 gives -8. RewardGridView uses this too, so the grid and its rows agree.
    /// </summary>
    public static float WidthOf(int count) => count * (RewardListIconPresenter.Width + Gap) - Gap;

    /// <summary>Creates each icon in a place of its own, which the row shows or hides.</summary>
    public IEnumerable<RewardListIconPresenter> CreateChildItems(int horizontalCount)
    {
        // As an iterator, this runs only while the caller loops over the result, and a second loop
        // would create the icons again. Use the result once, as AddRange does.
        this.Sized(WidthOf(horizontalCount), RewardListIconPresenter.Height);
        for (var i = 0; i < horizontalCount; i++)
        {
            var slot = new SceneObject("Slot");
            slot.Place.Sized(RewardListIconPresenter.Width, RewardListIconPresenter.Height);
            _itemsParent.Put(slot);
            yield return vInstantiate(_rewardIconPrefab, slot).Get<RewardListIconPresenter>()!;
        }
    }
}
