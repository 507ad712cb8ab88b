using SkiaSharp;

namespace Tarvo.View.Shared;

/// <summary>The ribbon that says why a reward was given.</summary>
public sealed record LabelData(RewardItem2DTO.DropKind Kind, string Ribbon, SKColor Hue);
