/*
 * Pairs a colour with the name by which TemplateColors finds it.
 */
using SkiaSharp;

namespace Tarvo.Data.Container;

public sealed record TemplateColor(string Name, SKColor Color);
