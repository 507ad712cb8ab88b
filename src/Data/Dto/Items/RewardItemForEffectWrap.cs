/*
 * Translates a drawn reward and its decided state into the rarity look to show, before or after a
 * promotion.
 */
namespace Tarvo.Data.DTO;

/// <summary>A drawn reward and its look in the gacha's presentation.</summary>
public sealed class RewardItemForEffectWrap
{
    public enum DecisionsStateEnum
    {
        Normal = 0,
        Rare = 1,
        Rainbow = 2,
        God = 3,
        Promotion = 4,
        PromotionR = 5,
        PromotionSR = 6,
    }

    /// <summary>
    /// Numbered differently from DecisionsStateEnum: Rare is 1 there but 2 here. Convert through
    /// visualRareType and never by a cast.
    /// </summary>
    public enum VisualRareType
    {
        Seal = 0,
        Normal = 1,
        Rare = 2,
        Rainbow = 3,
        God = 4,
    }

    public required RewardItem2DTO RewardItem { get; set; }
    public DecisionsStateEnum DecisionsState { get; set; }

    /// <summary>Returns the look before or after the promotion. A promoted unit always ends up divine.</summary>
    public VisualRareType visualRareType(bool promotion)
    {
        // Checked first, so a seal or an item gets the Seal look whatever its state. It depends on
        // the attached master rows and not on the codes, so they must be set before this call.
        if (RewardItem.MainIcon is { SealMaster: not null } or { ItemMaster: not null })
            return VisualRareType.Seal;
        // The guard makes the order matter. With promotion true, the three promotion states stop
        // at God; with false they fall through, so PromotionR gives Rare, PromotionSR gives
        // Rainbow, and plain Promotion reaches the default, Normal. The other states ignore the
        // argument.
        return DecisionsState switch
        {
            DecisionsStateEnum.God => VisualRareType.God,
            DecisionsStateEnum.Rare => VisualRareType.Rare,
            DecisionsStateEnum.Rainbow => VisualRareType.Rainbow,
            DecisionsStateEnum.Promotion or DecisionsStateEnum.PromotionR or DecisionsStateEnum.PromotionSR when promotion =>
                VisualRareType.God,
            DecisionsStateEnum.PromotionR => VisualRareType.Rare,
            DecisionsStateEnum.PromotionSR => VisualRareType.Rainbow,
            _ => VisualRareType.Normal,
        };
    }
}
