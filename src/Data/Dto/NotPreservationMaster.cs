/*
 * Carries the gacha, payment, shop, perk table and story rows that come with a response. Each
 * table is a property of its own, so one response can fill some and leave the others null. Readers
 * have to check a table for null before going through it, and can tell a table that was left out
 * from one that was sent with no rows. The properties are init-only, so a table can't be swapped
 * for another once the object has been built.
 */
namespace Tarvo.Data.Master;

/// <summary>Tables that are only sent in responses and never stored. A table that a response leaves out is null, not empty.</summary>
public sealed class NotPreservationMaster : Record
{
    public IReadOnlyList<GachaMaster>? GachaMasters { get; init; }
    public IReadOnlyList<GachaButtonMaster>? GachaButtonMasters { get; init; }
    public IReadOnlyList<GachaItemMaster>? GachaItemMasters { get; init; }
    public IReadOnlyList<GachaStepMaster>? GachaStepMasters { get; init; }
    public IReadOnlyList<GachaCeilingMaster>? GachaCeilingMasters { get; init; }
    public IReadOnlyList<GachaCeilingItemMaster>? GachaCeilingItemMasters { get; init; }
    public IReadOnlyList<GachaCeilingItemRewardMaster>? GachaCeilingItemRewardMasters { get; init; }
    public IReadOnlyList<GachaPickMaster>? GachaPickMasters { get; init; }
    public IReadOnlyList<GachaTabMaster>? GachaTabMasters { get; init; }
    public IReadOnlyList<GachaTransitionMaster>? GachaTransitionMasters { get; init; }
    public IReadOnlyList<PaymentMaster>? PaymentMasters { get; init; }
    public IReadOnlyList<PaymentConditionMaster>? PaymentConditionMasters { get; init; }
    public IReadOnlyList<PaymentStoreMaster>? PaymentStoreMasters { get; init; }
    public IReadOnlyList<PaymentProductMaster>? PaymentProductMasters { get; init; }
    public IReadOnlyList<PaymentProductRewardItemMaster>? PaymentProductRewardItemMasters { get; init; }
    /// <summary>
    /// Has the same row type as GachaMasters but is filled separately, so either can be null while
    /// the other has rows. Code that needs the gacha rows must know which of the two its response
    /// fills.
    /// </summary>
    public IReadOnlyList<GachaMaster>? Gachas { get; init; }
    public IReadOnlyList<ShopMaster>? ShopMasters { get; init; }
    public IReadOnlyList<ShopItemMaster>? ShopItemMasters { get; init; }
    public IReadOnlyList<ShopRandomItemMaster>? ShopRandomItemMasters { get; init; }
    public IReadOnlyList<ShopRewardItemMaster>? ShopRewardItemMasters { get; init; }
    public IReadOnlyList<ShopRandomRewardItemMaster>? ShopRandomRewardItemMasters { get; init; }
    public IReadOnlyList<ShopCurrencyMaster>? ShopCurrencyMasters { get; init; }
    public IReadOnlyList<PerkTableMaster>? PerkTableMasters { get; init; }
    public IReadOnlyList<StoryCategoryMaster>? StoryCategoryMasters { get; init; }
    public IReadOnlyList<StoryMaster>? StoryMasters { get; init; }
    public IReadOnlyList<StorySceneMaster>? StorySceneMasters { get; init; }
    public IReadOnlyList<StorySceneEffectMaster>? StorySceneEffectMasters { get; init; }
    public IReadOnlyList<StoryIntermediateMaster>? StoryIntermediateMasters { get; init; }
}
