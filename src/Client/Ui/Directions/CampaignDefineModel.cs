using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Model;

/// <summary>The look of running campaigns in lists of rewards.</summary>
public sealed class CampaignDefineModel
{
    /// <summary>The colour of amounts that a campaign has raised.</summary>
    public SKColor CampaignTargetItemNumTextColor => Palette.Coral;
}
