/*
 * Builds one icon for a received reward by copying the template that fits its kind into this
 * object. Initialize picks the kind from whichever master the reward carries, and Fit brings unit
 * and seal icons to the common size.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The icon of a received unit, seal or item, with its amount.</summary>
public sealed class RewardIconPresenter : BasePresenter
{
    /// <summary>
    /// RewardItemListDialogView uses this for its grid cells too, so both change together.
    /// </summary>
    public const float Size = 120;

    static readonly ObjectTemplate _unitIcon = ObjectTemplate.Of<UnitIconPresenter>();
    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _itemIcon = ObjectTemplate.Of<ItemIconPresenter>();

    public RewardIconPresenter()
    {
        new SceneObject("Reward").Add(this);
        Place.Sized(Size, Size);
    }

    /// <summary>
    /// The first master that is set wins, in the order unit, seal, item. A reward with none of them
    /// leaves the square empty. Only the item icon is given the quantity, and it doesn't go through
    /// Fit.
    /// </summary>
    public void Initialize(RewardItemPartDTO reward)
    {
        if (reward.UnitMaster is { } unit)
            Fit(_unitIcon.Copy<UnitIconPresenter>(Object), UnitIconView.Size).SetIconWithMaster(unit);
        else if (reward.SealMaster is { } seal)
        {
            var icon = Fit(_sealIcon.Copy<SealIconPresenter>(Object), SealIconView.Size);
            icon.Initialize();
            icon.SetData(seal, isUnknown: false);
        }
        else if (reward.ItemMaster is { } item)
            _itemIcon.Copy<ItemIconPresenter>(Object).Initialize(new ItemDTO(item) { Quantity = reward.Quantity }, reward.Quantity, true);
    }

    /// <summary>Scales icons of all kinds to the same size.</summary>
    static T Fit<T>(T icon, float size)
        where T : Component
    {
        // An icon 160 wide would get 120 / 160 = 0.75.
        icon.Place.LocalScale = new(Size / size, Size / size, 1);
        return icon;
    }
}
