global using SkiaSharp;
global using static Tarvo.Art.Palette;
global using static Tarvo.Art.Widgets;
