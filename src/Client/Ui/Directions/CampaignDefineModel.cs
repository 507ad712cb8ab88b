using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Model;

/// <summary>How a running campaign shows in lists of rewards.</summary>
public sealed class CampaignDefineModel
{
    /// <summary>Of amounts that a campaign has raised.</summary>
    public SKColor CampaignTargetItemNumTextColor => Palette.Coral;
}
