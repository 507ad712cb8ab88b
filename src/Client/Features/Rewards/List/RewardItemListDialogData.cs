/*
 * Carries the rewards of one grant to the dialog that lists them. The lists start empty and the
 * gem and player parts start as new objects, so a caller sets only what was granted, and
 * RewardSummary can read the rest without null checks.
 */
using Mirel.MVRP.Data;
using SkiaSharp;

namespace Tarvo.Data;

/// <summary>All rewards that were granted at once.</summary>
public class RewardItemListDialogData : DialogData
{
    public GemDTO RewardGem { get; set; } = new();
    public PlayerDTO RewardPlayer { get; set; } = new();
    public IReadOnlyList<IconFrameDTO> IconFrames { get; set; } = [];
    public IReadOnlyList<StoryDTO> Stories { get; set; } = [];
    public IReadOnlyList<StampDTO> Stamps { get; set; } = [];
    public IReadOnlyList<LogoDTO> Logos { get; set; } = [];
    public IReadOnlyList<HomeBackgroundDTO> HomeBackgrounds { get; set; } = [];
    public IReadOnlyList<ProfileBackgroundDTO> ProfileBackgrounds { get; set; } = [];
    public IReadOnlyList<RewardItem2DTO> RewardItems { get; set; } = [];

    /// <summary>Kinds of items that a campaign marks with its colour.</summary>
    public IReadOnlySet<int>? CampaignTargetItemKindSet { get; set; }
    /// <summary>
    /// Used only for kinds in CampaignTargetItemKindSet; while that is null, it has no effect.
    /// </summary>
    public SKColorF CampaignColor { get; set; }
    public bool IsHideStaminaIcon { get; set; }
}
