using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

public sealed record TemplateColor(string Name, SKColor Color);
